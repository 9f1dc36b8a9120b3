/*
 * Builds the two screens a player waits on: the search for an opponent and the preparing of the
 * battlefield. Both start from WaitingScreen.Build, which returns the full screen and hands out a
 * fixed panel and the tip on it. Each template then puts its own popup component on the screen,
 * passes it the tip, and adds its pictures to the panel.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

[Template("Prefabs/Popups/Gameplay/SearchPopup")]
internal static class SearchTemplate
{
    public static SceneObject Build()
    {
        var screen = WaitingScreen.Build("Search", out var panel, out var tip);
        var search = screen.Add<SearchPopup>();
        search.tipText = tip;
        var glass = panel.Picture("Glass", "GUI/Icons/Search", 360, 700, new(220, 220));
        // The target is worked out when the tween is made: 90 units right of where the glass
        // stands then. It takes 0.9 seconds each way and swings without end.
        glass.Owner.Add<TweenPlayer>().Make = thing => thing.Transform.MoveLocalXTo(thing.Transform.LocalPosition.X + 90, 0.9f).Eased(Ease.InOutSine).Looped(backAndForth: true);
        search.cancelButton = panel.Sign("CancelSearchButton", Meaning.Danger, 360, 200, 320, 90);
        // The popup is already on the screen by now, so its method can be attached directly.
        search.cancelButton.Clicked += search.OnCancelButtonClicked;
        search.cancelText = search.cancelButton.Caption();
        return screen;
    }
}

[Template("Prefabs/Popups/Gameplay/PrepareBattlefieldPopup")]
internal static class PrepareTemplate
{
    internal static readonly int[] Troupe = [1007, 1000, 1001, 2001];

    public static SceneObject Build()
    {
        var screen = WaitingScreen.Build("Prepare", out var panel, out var tip);
        var prepare = screen.Add<PrepareBattlefieldPopup>();
        prepare.tipText = tip;
        foreach (var (card, i) in Troupe.Select((card, i) => (card, i)))
        {
            // Steps of 150 from 135 give 135, 285, 435 and 585, which centre on 360, the middle of
            // the panel. A fifth card would land at 735, outside the 720 wide panel, so a longer
            // troupe needs new numbers.
            var troop = panel.Part($"Troop{i}", 135 + i * 150, 620, 10, 10);
            var figure = troop.Add<FigureImage>();
            (figure.BlocksTouches, troop.Transform.LocalScale) = (false, new(1.6f));
            // The figure is dressed with the card's stage first and then set to idle, so there is
            // something to move.
            figure.Player.Wear(GamePictures.Stage(card));
            figure.Player.Play("Idle");
            prepare.troops.Add(troop);
        }
        return screen;
    }
}

internal static class WaitingScreen
{
    /// A darkened valley with a piece of advice.
    public static SceneObject Build(string name, out SceneObject panel, out TipText tip)
    {
        var screen = SceneObject.Rect(name);
        screen.RectTransform.Stretch();
        panel = screen.With(SceneObject.Rect("Panel"));
        // The screen stretches with the display but the panel keeps this size, so callers can
        // place things in fixed numbers, with 360 as the middle.
        panel.RectTransform.Sized(720, 1280);
        // Whatever page it covers shines through the dark.
        tip = panel.Panel("Tip", 360, 400, 640, 150).Add<TipText>();
        tip.setTextBlock = tip.Owner.Text("Text", 320, 75, 560, 110, Letters.OnPaper with { Size = 30 }, Letters.Ink);
        return screen;
    }
}
