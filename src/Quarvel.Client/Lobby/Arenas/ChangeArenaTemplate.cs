/*
 * Builds the postcard popup's object tree and hands its pieces to ChangeArenaPopup. Build lays out
 * the page with rays, card, confetti, words, goose and skip area, while BuildBack and BuildFront
 * fill the card's two sides. The popup animates these pieces by their fields, so positions here
 * and the constants there must fit together.
 */
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

[Template("Prefabs/Popups/ChangeArenaPopup")]
internal static class ChangeArenaTemplate
{
    private const float Wide = 640, Tall = 430;

    private static readonly Color Pen = Color.Hex("#1D3F8F");

    /// <summary>
    /// Has to fill all the piece fields of the popup, which are declared with null! and used
    /// without a check.
    /// </summary>
    private static SceneObject Build()
    {
        var page = Ui.FullScreen<ChangeArenaPopup>(out var popup);
        var rays = page.Picture("Rays", "GUI/Kit/Glow", 0, 0, new(1300, 1300));
        rays.RectTransform.At(0.5f, 0.5f, 0, 120);
        rays.Color = Color.Hex("#FFE9A8").Faded(0.8f);
        popup.rays = rays.Owner;

        var card = popup.card = page.With(SceneObject.Rect("Card"));
        card.RectTransform.Sized(Wide, Tall);
        card.Face("Postcard");
        // Both sides are centred on the card at (320, 215) with its full size, so that swapping
        // them during the flip moves nothing.
        BuildBack(popup.back = card.Part("Back", Wide / 2, Tall / 2, Wide, Tall), popup);
        BuildFront(popup.front = card.Part("Front", Wide / 2, Tall / 2, Wide, Tall), popup);

        popup.confetti = page.With(SceneObject.Rect("Confetti")).Add<ParticleEffect>();
        popup.confetti.Recipe = EndGameTemplate.Confetti();
        popup.confetti.RectTransform.At(0.5f, 1);
        var words = popup.words = page.With(SceneObject.Rect("Words"));
        words.RectTransform.Sized(720, 1280);
        popup.messageText = words.Text("Message", 360, 330, 600, 110, Letters.OverPictures with { Size = 32 }).Block();
        // The button takes the same way out as the back key, so a promoted player gets to the
        // roadmap from here too.
        words.Sign("ContinueButton", Meaning.Main, 400, 190, 400, 106, "TITLE_CONTINUE").Clicked += popup.OnBackPressed;

        var goose = page.With(SceneObject.Rect("Goose"));
        goose.RectTransform.Sized(10, 10);
        goose.Transform.LocalScale = new(2.4f);
        popup.goose = goose.Add<FigureImage>();
        // The goose flies across the whole page and must not catch touches meant for the skip area
        // or the button.
        popup.goose.BlocksTouches = false;
        popup.goose.Player.Wear(GamePictures.Figure("Goose", true));

        // Stretches over the page and turns a touch anywhere into Skip. It is added last, after
        // the button, and so has to be switched off before that can be pressed; both Skip and the
        // end of Arrive do so.
        popup.skip = page.With(SceneObject.Rect("Skip"));
        popup.skip.RectTransform.Stretch();
        popup.skip.TouchArea();
        popup.skip.Add<Button>().Clicked += popup.Skip;
        return page;
    }

    /// What the new neighbours write, and to whom.
    private static void BuildBack(SceneObject back, ChangeArenaPopup popup)
    {
        popup.letter = back.Text("Letter", 168, 190, 264, 300, Letters.OnPaper with { Size = 30, Align = TextAlign.Left }, Pen).Block();
        // Divides the card between the letter, which reaches from 36 to 300, and the address,
        // which begins at 353.
        Line(322, Tall / 2, 3, 350);
        foreach (var y in new[] { 190, 140, 90 }) Line(478, y, 250, 3);
        popup.address = back.Text("Address", 478, 212, 250, 40, Letters.OnPaper with { Size = 30, Align = TextAlign.Left, Wraps = false }, Pen).AsWritten().Block();
        popup.stamp = back.Picture("Stamp", "GUI/ArenaBadges/badge_arena_1", 548, 336, new(120, 120));
        back.Picture("Postmark", "GUI/Kit/Postmark", 456, 336, new(130, 78));

        void Line(float x, float y, float width, float height)
        {
            var line = back.Part("Line", x, y, width, height).Add<Image>();
            (line.Color, line.BlocksTouches) = (Color.Hex("#B99B74"), false);
        }
    }

    private static void BuildFront(SceneObject front, ChangeArenaPopup popup)
    {
        // The sprites named here hold only until RefreshUi puts in those of the player's arena.
        popup.view = front.Picture("View", "GUI/Sights/view_1", 320, 215, new(600, 386));
        popup.sight = front.Picture("Sight", "GUI/Sights/arena_1", 320, 76);
        // It grows from the middle of its square.
        popup.sight.RectTransform.Pivot = new(0.5f, 68 / 640f);
        popup.arenaNameText = front.Text("Name", 260, 60, 480, 90, Letters.OverPictures with { Size = 66, Outline = 6, Align = TextAlign.Left, Wraps = false }, Color.Hex("#FFE07A")).Block();
        popup.arenaSIconImage = front.Picture("Sign", "GUI/ArenaBadges/badge_arena_1", 580, 40, new(190, 190));
        // A child of the sign, so the number is scaled along with it when it is stamped.
        popup.arenaNumber = popup.arenaSIconImage.Owner.Badge("Number", 95, 20, "Slate").Block();
    }
}
