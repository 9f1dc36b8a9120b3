/*
 * Builds the page on which the season's end is played and hands its pieces to SeasonResultPopup,
 * which moves them from then on. Places are given on a screen of 720 by 1280, and the popup
 * reckons in the same measures. HangingSign serves both the old and the new season: its owner
 * stands at the wheel, and Length moves the badge below it and stretches the rope to match.
 */
using Quarvel.Art.Interface;
using Quarvel.Client.Battle;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

[Template("Prefabs/Popups/Season/SeasonResultPopup")]
internal static class SeasonResultTemplate
{
    private static SceneObject Build()
    {
        var page = Ui.FullScreen<SeasonResultPopup>(out var popup);
        page.Backdrop(SeasonResultPopup.Stage).Placeholder = Color.Hex("#5B4A78");
        var confetti = popup.firework = page.With(SceneObject.Rect("Confetti")).Add<ParticleEffect>();
        (confetti.Recipe, confetti.SortingLayer) = (EndGameTemplate.Confetti(), SortingLayer.Top);
        confetti.RectTransform.At(0.5f, 1);

        var screen = page.With(SceneObject.Rect("Screen"));
        screen.RectTransform.Sized(720, 1280);
        var glow = screen.Picture("Glow", "GUI/Kit/Glow", 360, 640, new(900, 1000));
        glow.Color = Color.Hex("#FFD98A").Faded(0.7f);
        popup.glow = glow.Owner;
        popup.championPack = screen.Picture("Cabinet", "GUI/Home/Champion_1", 360, SeasonResultPopup.Floor);
        // Scaling works around the pivot, here close to the lower edge, so the cabinet grows
        // upwards while its foot stays on the floor.
        popup.championPack.RectTransform.Pivot = new(0.5f, 44 / 780f);
        popup.drummer = StageFigure.Build(screen, 226, 270, 2.5f);
        popup.hero = StageFigure.Build(screen, 486, 260, 2.7f);
        popup.sweeper = StageFigure.Build(screen, 112, 262, 2);
        popup.gooseGirl = StageFigure.Build(screen, 612, 262, 2);

        popup.lastSeason = HangingSign.Build(screen, "LastSeason", SeasonResultPopup.LeftWheel);
        popup.newSeason = HangingSign.Build(screen, "NewSeason", SeasonResultPopup.RightWheel);
        popup.rod = screen.Picture("Rod", "GUI/Home/Rod", 360, HangingSign.Wheel).RectTransform;
        popup.arrow = screen.Picture("Arrow", "GUI/Home/Onward", 360, 900).Owner;
        var collect = screen.Sign("CollectButton", Meaning.Main, 360, 132, 440, Ui.LargeSign);
        collect.Clicked += popup.Collect;
        popup.buttonCollect = collect.Owner;
        return page;
    }
}

/// An arena's sign with its trophies, on a rope that runs over a wheel.
internal sealed class HangingSign : Component
{
    public const float Wheel = 1196;

    private const float Half = 95;

    private RectTransform _rope = null!, _sign = null!;

    public Image Badge { get; private set; } = null!;
    public Label Trophies { get; private set; } = null!;
    public SceneObject Rope => _rope.Owner;

    /// From the wheel to the middle of the sign.
    public float Length
    {
        // The length is not stored but read from the badge's place, so a pull can start from
        // wherever the sign hangs.
        get => -_sign.AnchoredPosition.Y;
        set
        {
            _sign.AnchoredPosition = new(0, -value);
            // The badge reaches 95 up from its middle, and the rope runs 6 past that edge: a
            // length of 246 gives a rope of 157. Lengths under 89 would make it negative, so it
            // stops at 0.
            _rope.SizeDelta = new(6, Math.Max(value - Half + 6, 0));
        }
    }

    public static HangingSign Build(SceneObject screen, string name, float x)
    {
        var hanging = screen.Part(name, x, Wheel, 0, 0).Add<HangingSign>();
        // The pivot at the upper end keeps the rope on the wheel while its height changes.
        var rope = hanging.Owner.Part("Rope", 0, 0, 6, 0).Add<Image>();
        (rope.Color, rope.BlocksTouches, rope.RectTransform.Pivot) = (Color.Hex("#C9A36A"), false, new(0.5f, 1));
        hanging._rope = rope.RectTransform;
        hanging.Badge = hanging.Owner.Picture("Badge", "GUI/ArenaBadges/badge_arena_1", 0, 0, new(2 * Half, 2 * Half));
        hanging._sign = hanging.Badge.RectTransform;
        // A child of the badge, so it travels along without a step of its own in Length.
        hanging.Trophies = hanging.Badge.Owner.Tag("Trophies", Half, -24, 172, 52, "Trophy");
        return hanging;
    }
}
