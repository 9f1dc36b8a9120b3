/*
 * Shrinks a button while the pointer is over it and punches its scale on a click. Both start from
 * normalScale, which Rest restores after killing any punch still running.
 */
using System.Numerics;

namespace Quarvel.Client.Kit;

/// A button gives way under the finger and bounces back.
public sealed class GameButtonFXPunch : Component, IPointerHover
{
    public float punchValue = 0.1f;
    public float punchDuration = 0.2f;
    public Vector3 hoverScale = new(0.95f);

    private Vector3? normalScale;
    private Button? _button;
    private bool mouse_over;

    public void OnPointerEnter(Touch touch)
    {
        // A closed button does not react; an object without a Button still does.
        if (_button is { IsOpen: false }) return;
        Rest();
        mouse_over = true;
        Transform.LocalScale = normalScale!.Value * hoverScale;
    }

    public void OnPointerExit(Touch touch)
    {
        if (!mouse_over) return;
        mouse_over = false;
        Rest();
    }

    public void DoSomething()
    {
        Rest();
        // Makes the exit that follows the click return early; otherwise its Rest would cut the
        // punch short.
        mouse_over = false;
        Transform.PunchScale(new(punchValue), punchDuration).InRealTime().Named(this);
    }

    protected override void OnEnabled()
    {
        // Taken at the first enabling only, so that later ones cannot adopt a changed scale.
        normalScale ??= Transform.LocalScale;
        _button ??= Get<Button>();
        if (_button is not null) _button.Clicked += DoSomething;
    }

    protected override void OnDisabled()
    {
        if (_button is not null) _button.Clicked -= DoSomething;
        mouse_over = false;
        Rest();
    }

    /// A punch that still runs would leave its own scale behind.
    private void Rest()
    {
        Tweens.Kill(this);
        Transform.LocalScale = normalScale!.Value;
    }
}
