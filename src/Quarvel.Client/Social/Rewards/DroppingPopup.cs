using System.Numerics;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// Drops in, lands a little squashed, and leaves upwards.
public abstract class DroppingPopup : AnimatedPopup
{
    private const float Height = 40, DropSeconds = 0.18f, SettleSeconds = 0.12f, LeaveSeconds = 0.14f;

    /// All that moves; the header stays where it is.
    internal SceneObject board = null!;

    protected DroppingPopup()
    {
        (popinPunchValue, popoutScaleValue) = (Vector3.Zero, Vector3.One);
        (popoutDuration, delayClosePopup) = (LeaveSeconds, LeaveSeconds);
    }

    public override void PlayEffectPopIn()
    {
        base.PlayEffectPopIn();
        Tweens.Kill(board);
        var place = board.RectTransform;
        (place.AnchoredPosition, place.LocalScale) = (new(0, Height), Vector3.One);
        place.MoveAnchoredYTo(0, DropSeconds).Eased(Ease.InQuad).For(board).InRealTime()
            .OnComplete(() => place.PunchScale(new(0.012f, -0.03f, 0), SettleSeconds, 1).For(board).InRealTime());
    }

    public override void ClosePopup()
    {
        if (IsOpen && !IsClosing && Owner.Active) board.RectTransform.MoveAnchoredYTo(3 * Height, LeaveSeconds).Eased(Ease.InQuad).For(board).InRealTime();
        base.ClosePopup();
    }

    /// The page of such a popup: a board of 720 by 1280 in the window's middle, and the purse above it.
    internal static SceneObject Build<T>(out T popup, out SceneObject place, bool hasPurse = true) where T : DroppingPopup, new()
    {
        var page = Ui.FullScreen(out popup);
        var board = popup.board = page.With(SceneObject.Rect("Board"));
        board.RectTransform.Stretch();
        place = board.With(SceneObject.Rect("Place"));
        place.RectTransform.Sized(720, 1280);
        if (hasPurse) page.Purse();
        return page;
    }
}

internal static class RewardParts
{
    /// The lobby's header once more, above the dark: whatever is won flies there.
    public static void Purse(this SceneObject page)
    {
        if (Templates.Build("Prefabs/Lobby/Purse") is { } purse) page.With(purse);
    }

    /// A title on cloth at the left edge of the window, that high above its lower edge, and the way out at the right one.
    public static Button? Head(this SceneObject place, string key, string tone, float y, Action? leave)
    {
        place.Part("Title", 358, y - 10, 700, 20).Ribbon(480, tone).uiTextMesh!.Says(key);
        if (leave is null) return null;
        var way = place.CloseSign();
        way.RectTransform.At(0, 0, 672, y - 20);
        way.RectTransform.Pivot = new(0.5f);
        way.Clicked += leave;
        return way;
    }

    /// An amount on a dark plate, as all prizes have it.
    public static Label Amount(this SceneObject parent, float x, float y, float height, float width = 0)
    {
        var plate = parent.Piece("Amount", "Badge_Night", x, y, width > 0 ? width : height * 2, height);
        plate.BlocksTouches = false;
        var size = plate.Owner.Parent!.RectTransform.SizeDelta;
        return plate.Owner.Parent!.Text("Text", size.X / 2, size.Y / 2, size.X - height * 0.3f, height, Letters.OnSign with { Size = height * 0.7f });
    }
}
