/*
 * Builds the popup's tree of pieces and hands them to the popup's public fields, which SetStage
 * and the show use without asking for null. Clicks are wired here as well: the whole screen
 * hurries the cards, one sign claims the bonus and the other goes home. The two particle recipes
 * at the end are played by OnFlipUp when a good card turns.
 */
using Quarvel.Art.Interface;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

[Template("Prefabs/Popups/OpenCardPackPopup")]
internal static class OpenCardPackTemplate
{
    public const float PackHeight = 270;

    /// <summary>
    /// Matches the longest row of cardParten. With fewer places a full pack would lose cards; with
    /// more, ten entries would reach past the end of that table.
    /// </summary>
    private const int Places = 9;

    private static SceneObject Build()
    {
        var screen = Ui.FullScreen<OpenCardPackPopup>(out var popup);
        screen.TouchArea();
        screen.Add<Button>().Clicked += popup.AutoFlipupCard;
        screen.Backdrop("GUI/LobbyBackground/Alley").Placeholder = Color.Hex("#1B2A4C");
        var stage = screen.With(SceneObject.Rect("Stage"));
        // Places on the stage are counted in these 720 by 1280 units, so 360 is the middle across.
        stage.RectTransform.Sized(720, 1280);
        popup.lane = stage.With(SceneObject.Rect("Lane")).Add<NightLane>();
        popup.lane.RectTransform.Sized(720, 1280);
        popup.lane.Make();
        popup.felt = stage.Picture("Felt", "GUI/Alley/Felt", 360, NightLane.Y(Alley.Ground));
        var wash = popup.lane.Wash;
        // The cards start without a place of their own; PutOnLine gives them one through InitData.
        for (var i = 0; i < Places; i++) popup._cardVisuals.Add(wash.Part("Card", 360, 640, 0, 0).Add<CardFlipdownVisual>().Make());
        popup.announcement = stage.Part("Announcement", 360, NightLane.Y(NightLane.Stage + 290), 0, 0).Add<CardAnnouncement>().Make();

        popup.bonusGroup = stage.Part("Bonus", 360, 240, 720, 120);
        popup.bonusBack = popup.bonusGroup.Picture("Back", "GUI/Alley/Back_Common", 252, 68);
        popup.bonusBack.Transform.LocalAngles = new(0, 0, -13);
        popup.bonusBack.Transform.LocalScale = new(0.86f);
        // Offer finds this piece by the name Gain and writes the quantity into its label, so the
        // name must stay the same in both.
        popup.bonusGroup.Picture("Gain", "GUI/Alley/Patch", 300, -16).Owner.Text("Text", 49, 22, 80, 36, Letters.OnSign with { Size = 25 }, Letters.Chalk);
        var flag = popup.bonusGroup.Piece("New", "New", 314, 128, 84, 32).Owner.Parent!;
        // The same tilt as the card's back, so that the flag lies straight on it; its text hangs
        // below the flag and turns along.
        flag.Transform.LocalAngles = new(0, 0, -13);
        flag.Text("Text", 38, 16, 64, 30, Letters.OnSign with { Size = 20 }).Says("TITLE_CARD_NEW");
        popup.bonusGroup.Sign("BonusButton", Meaning.Neutral, 531, 60, 318, 92, "TITLE_ONE_MORE", "MagicLantern").Clicked += popup.ClaimBonus;
        // A card peeps out behind it.
        popup.packVisual = stage.Pack("Pack", 360, NightLane.Y(Alley.Ground), PackHeight);
        popup.packVisualFX = stage.Part("Surprise", 0, 0, 0, 0).Add<PackSurprise>();
        // 1340 is 60 beyond the stage's height, so the scraps come in from outside.
        popup.confetti = stage.Part("Confetti", 360, 1340, 10, 10).Add<ParticleEffect>();
        (popup.confetti.Recipe, popup.confetti.PlaysWhenEnabled, popup.confetti.SortingLayer) = (Confetti(), false, SortingLayer.Top);
        // Just a first place: OnFlipUp moves the stitches to the card's heart and sets colour and
        // size before they play.
        popup.stitches = stage.Part("Stitches", 360, 640, 10, 10).Add<ParticleEffect>();
        (popup.stitches.Recipe, popup.stitches.PlaysWhenEnabled, popup.stitches.SortingLayer) = (Stitches(), false, SortingLayer.Top);
        var confirm = stage.Sign("TakeHomeButton", Meaning.Main, 360, 82, 528, Ui.LargeSign, "TITLE_TAKE_HOME");
        confirm.Clicked += popup.TakeHome;
        popup.btnConfirm = confirm.Owner;
        popup.lagIndicator = stage.Spinner();
        popup.lagIndicator.RectTransform.AnchoredPosition = new(0, -20);
        popup.whiteFlashFX = screen.With(SceneObject.Rect("Flash")).Add<Image>();
        popup.whiteFlashFX.RectTransform.Stretch();
        // The flash covers the whole screen and would otherwise catch the taps that hurry the
        // cards.
        popup.whiteFlashFX.BlocksTouches = false;
        return screen;
    }

    /// Threads that fly off a good card when it turns, in its colour.
    private static ParticleRecipe Stitches() => new(Resources.Load<Sprite>("GUI/Hud/Scrap") is { } scrap ? [scrap] : [])
    {
        // One burst of 16, gone after 0.8 seconds at the latest. Without the sprite the recipe
        // gets an empty list.
        Duration = 0.1f, Bursts = [(0, 16)], Life = (0.4f, 0.8f), Speed = (2.4f, 4.2f), Size = (0.1f, 0.18f), Stretch = 0.35f,
        Shape = ParticleShape.Ring, Radius = new(0.7f, 0.9f), Drag = 0.8f, Gravity = new(0, -3), FacesFlight = true,
    };

    /// Scraps of cloth in the colours of both towns.
    private static ParticleRecipe Confetti() => new(Resources.Load<Sprite>("GUI/Hud/Scrap") is { } scrap ? [scrap] : [])
    {
        // 62 a second for 1.8 seconds make about 112 scraps, and the last is gone after 5.8
        // seconds.
        Duration = 1.8f, Rate = 62, Life = (2.6f, 4), Speed = (1.5f, 4), Size = (0.14f, 0.24f), Stretch = 0.6f,
        Shape = ParticleShape.Box, Radius = new(3.6f, 0.2f), Direction = 270, Spread = 50, Gravity = new(0, -2), Drag = 0.5f,
        Angle = (0, 360), Spin = (-300, 300), ColorOverLife = [Color.Hex("#F7A823"), Color.Hex("#2978F0"), Color.Hex("#EB333D"), Color.Hex("#FFF1D6")],
    };
}
