using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// Goods on one pan, a purse on the other. Level means that it can be paid.
public sealed class MarketScales : Component
{
    public const float Height = 360;

    private const float Half = 150, Beam = 324, PanHeight = 270, Floor = 36, Tilt = 12, Swing = 9, SwingSeconds = 0.9f;

    private Image _beam = null!;
    private SceneObject _purse = null!;

    /// Things stand on it at its middle, (114, 36).
    public SceneObject Goods { get; private set; } = null!;

    internal MarketScales Make()
    {
        var middle = RectTransform.SizeDelta.X / 2;
        Owner.Picture("Post", "GUI/Scales/Post", middle, Beam + 6 - 170);
        Goods = Owner.Picture("Goods", "GUI/Scales/Pan", middle, 0).Owner;
        _purse = Owner.Picture("Purse", "GUI/Scales/Pan", middle, 0).Owner;
        _purse.Icon("GUI/Shop/Gold_0", 114, Floor + 56, 128);
        _beam = Owner.Picture("Beam", "GUI/Scales/Beam", middle, Beam);
        return this;
    }

    public void Weigh(bool isEnough)
    {
        _beam.Sprite = Resources.Load<Sprite>(isEnough ? "GUI/Scales/Beam" : "GUI/Scales/BeamShort");
        var rest = isEnough ? 0 : Tilt;
        Tweens.Kill(this);
        Tweens.Value(0f, 1f, SwingSeconds, t => Lean(rest + Swing * (1 - t) * MathF.Cos(t * 6 * MathF.PI))).For(this);
    }

    private void Lean(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var middle = RectTransform.SizeDelta.X / 2;
        _beam.Transform.LocalAngles = new(0, 0, degrees);
        Goods.RectTransform.AnchoredPosition = new(middle - Half * cos, Beam - Half * sin + 6 - PanHeight / 2);
        _purse.RectTransform.AnchoredPosition = new(middle + Half * cos, Beam + Half * sin + 6 - PanHeight / 2);
    }

    protected override void OnDisabled() => Tweens.Kill(this);
}
