namespace Quarvel.Engine;

public class Button : Control, IPointerClick
{
    /// <summary>Listeners come in the order in which they were added.</summary>
    public event Action? Clicked;

    /// <summary>As if the player had pressed it, unless it is locked.</summary>
    public void Click()
    {
        if (IsRunning && IsOpen) Clicked?.Invoke();
    }

    void IPointerClick.OnPointerClick(Touch touch) => Click();
}
