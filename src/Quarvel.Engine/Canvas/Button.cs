using System.Collections;

namespace Quarvel.Engine;

public class Button : Control, IPointerClick
{
    private Routine? _hold;

    /// Listeners come in the order in which they were added.
    public event Action? Clicked;

    /// A finger rested on it for `HoldSeconds`. No click follows; the listener may lift something by that touch.
    public event Action<Touch>? Held;

    public float HoldSeconds { get; set; } = 0.5f;

    /// As if the player had pressed it, unless it is locked.
    public void Click()
    {
        if (IsRunning && IsOpen) Clicked?.Invoke();
    }

    public override void OnPointerDown(Touch touch)
    {
        base.OnPointerDown(touch);
        if (Held is not null) _hold = Run(Hold(touch));
    }

    public override void OnPointerUp(Touch touch)
    {
        base.OnPointerUp(touch);
        _hold?.Stop();
    }

    void IPointerClick.OnPointerClick(Touch touch) => Click();

    private IEnumerator Hold(Touch touch)
    {
        yield return Wait.RealSeconds(HoldSeconds);
        if (!IsPressed) yield break;
        touch.Use();
        Held?.Invoke(touch);
    }
}
