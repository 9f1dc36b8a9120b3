using System.Numerics;

namespace Quarvel.Client.Kit;

/// Light that runs over something shiny, when it is asked to or every so many seconds.
public sealed class Gleam : Component
{
    private RectTransform _light = null!;
    private float _every;

    internal Gleam Make(float every)
    {
        _every = every;
        Owner.Add<RectMask>();
        var size = RectTransform.SizeDelta;
        var light = Owner.Picture("Light", "GUI/Kit/Glow", -60, size.Y / 2, new(70, size.Y * 1.9f));
        light.Color = Color.Hex("#FFF6C8").Faded(0.75f);
        light.Transform.LocalAngles = new Vector3(0, 0, -18);
        _light = light.RectTransform;
        return this;
    }

    public void Shine()
    {
        Tweens.Kill(this);
        var size = RectTransform.SizeDelta;
        _light.AnchoredPosition = new(-60, size.Y / 2);
        _light.MoveAnchoredXTo(size.X + 60, 0.45f + size.X / 800).Eased(Ease.InOutSine).Named(this);
    }

    protected override void OnEnabled()
    {
        if (_every > 0) CallAfter(_every, Again);
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    private void Again()
    {
        Shine();
        CallAfter(_every, Again);
    }
}
