/*
 * Shows a title on a strip of cloth whose width moves in steps, because each width is loaded as
 * its own picture. Make builds cloth and label and hands out the text block to write to. Arrange
 * later measures the text and has Cut load another picture when the width differs. Dye goes
 * through Cut too, but keeps the width.
 */
using static System.FormattableString;

namespace Quarvel.Client.Kit;

/// Takes the length of cloth that its title needs.
public sealed class Ribbon : Layout
{
    private const float Height = 68, Step = 60, Left = 30, Right = 44;

    private Label _title = null!;
    private Image _cloth = null!;
    private float _most, _wide;
    private string _tone = "";

    public SetTextBlock Make(float most, string tone)
    {
        (_most, _tone) = (most, tone);
        _cloth = Owner.Face($"Ribbon_{tone}_300x{Height}");
        _cloth.BlocksTouches = false;
        var text = Owner.With(SceneObject.Rect("Title"));
        text.RectTransform.Stretch(Left, 2, Right, 0);
        _title = text.Add<Label>();
        (_title.Style, _title.Color) = (Letters.OnCloth, Letters.Chalk);
        Cut(300);
        return _title.Block();
    }

    public override void Arrange()
    {
        _cloth.Enabled = _title.Text != "";
        var needed = _title.Measure(10000).X + Left + Right;
        // A text 200 wide needs 274, which is 4.57 steps; it gets 5, so the cloth is 300 wide if
        // the limit allows it.
        var wide = Math.Min(_most, MathF.Ceiling(needed / Step) * Step);
        if (wide != _wide) Cut(wide);
    }

    public void Dye(string tone)
    {
        _tone = tone;
        Cut(_wide);
    }

    /// Its seam would stretch with it: each length is a picture of its own.
    private void Cut(float wide)
    {
        _wide = wide;
        _cloth.Sprite = Resources.Load<Sprite>(Invariant($"GUI/Kit/Ribbon_{_tone}_{wide}x{Height}"));
        RectTransform.Sized(wide, Height);
    }
}
