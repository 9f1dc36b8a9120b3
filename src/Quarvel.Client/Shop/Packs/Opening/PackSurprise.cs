/*
 * Lets a small figure fly out of the opened pack. Expect hides it and dresses it for the pack's
 * type, Leap sends it up in a bow, and Fall drops and fades it until it is hidden again. Expect
 * must come before Leap, which does nothing without a sheet.
 */
using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

/// The first thing out of a pack is never for the player: it flies up and hits the moon on the nose.
public sealed class PackSurprise : Component
{
    private const float Seconds = 0.55f, Size = 4.4f;

    private static readonly Vector2 Mouth = new(360, NightLane.Y(Alley.Ground - 170)), Nose = new(432, NightLane.Y(262));

    private FigureImage _image = null!;

    public void Expect(CardPackType type)
    {
        // A flight left from the last pack would otherwise go on moving and hiding the new figure.
        Tweens.Kill(this);
        _image.Owner.SetActive(false);
        _image.Player.Wear(GamePictures.Surprise(type));
    }

    public void Leap()
    {
        // Nobody waits for a joke.
        if (_image.Player.Sheet is null) return;
        _image.Owner.SetActive(true);
        _image.Player.Play("Open");
        // Fall left it at zero.
        _image.Alpha = 1;
        Tweens.Value(0f, 1, Seconds, part =>
        {
            // The sine is zero at both ends and bends the way by 130 in the middle: there x is 396
            // - 130 = 266.
            RectTransform.AnchoredPosition = Vector2.Lerp(Mouth, Nose, part) - new Vector2(130 * MathF.Sin(part * MathF.PI), 0);
            // Grows from 1.76 to the full 4.4 at part 0.625, then shrinks to about 3.3 at the
            // nose.
            Transform.LocalScale = new(Size * (0.4f + MathF.Sin(part * MathF.PI * 0.8f) * 0.6f));
        }).Eased(Ease.OutQuad).For(this).OnComplete(Fall);
    }

    protected override void OnCreated()
    {
        _image = Owner.Part("Thing", 0, 0, 0, 0).Add<FigureImage>();
        _image.BlocksTouches = false;
        _image.Owner.SetActive(false);
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    private void Fall()
    {
        RectTransform.MoveAnchoredTo(Nose + new Vector2(-150, -260), 0.5f).Eased(Ease.InQuad).Named(this);
        _image.FadeTo(0, 0.5f).Eased(Ease.InQuad).Named(this).OnComplete(() => _image.Owner.SetActive(false));
    }
}
