/*
 * Hangs the retreat, pause and chat buttons and the display of the connection into a header and a
 * footer that the caller passes in. The buttons follow one pattern: a picture, a component on the
 * same object, a press wired to a handler, and the sound. GameplayTemplate looks for the
 * RetreatButtonController under the header afterwards, so Build has to run before that. BuildChat
 * also serves the end screen, with another parent and place.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using static Quarvel.Client.Battle.HudParts;

namespace Quarvel.Client.Battle;

/// The small buttons around the field, and the state of the line.
internal static class ControlsTemplate
{
    /// So far the signs hang down from the header.
    public const float BelowHeader = 110;

    private const float RightEdge = 673;

    public static void Build(SceneObject header, SceneObject footer)
    {
        BuildRetreat(header);
        BuildPause(header);
        BuildChat(footer, RightEdge, 294);
        BuildLine(header);
    }

    private static void BuildRetreat(SceneObject header)
    {
        // The glow is added before the button so that it lies behind it.
        var glow = header.Picture("RetreatGlow", "GUI/Hud/Light", RightEdge, 46, new(190, 190));
        var face = header.Picture("RetreatButton", "GUI/Hud/Retreat", RightEdge, 46, new(74, 68));
        // Half the size is the middle of the button in its own coordinates: 74 by 68 gives 37 and
        // 34. Titles, cooldown and seconds are placed from there.
        var (x, y) = (face.RectTransform.SizeDelta.X / 2, face.RectTransform.SizeDelta.Y / 2);
        var view = face.Owner.Add<RetreatButtonView>();
        face.Press().Clicked += view.OnClick;
        face.Owner.Add<GameButtonSound>();
        (view.imageButton, view.spriteRetreat, view.spriteCancelRetreat) = (face, face.Sprite, Resources.Load<Sprite>("GUI/Hud/CancelRetreat"));
        view.retreatFX = glow.Owner;
        // The inner glow is the object handed to Make, not the picture above, and it must carry an
        // Image.
        view.retreatFX.Add<TweenPlayer>().Make = glow => glow.Get<Image>()!.FadeTo(0.3f, 0.4f).Looped(backAndForth: true);
        face.Owner.Teaches(TutorialObjectId.ButtonRetreat);
        view.titleHome = face.Owner.Text("Home", x - 2, -6, 80, 26, OverStreet with { Size = 18, SmallestSize = 12, Wraps = false }).Owner;
        view.titleHome.Get<Label>()!.Text = Ui.Local("TITLE_CALL_HOME");
        view.titleCancel = face.Owner.Text("Cancel", x, -6, 120, 26, OverStreet with { Size = 18 }).Owner;
        view.titleCancel.Get<Label>()!.Text = Ui.Local("TITLE_Cancel");
        // The button's own picture again, grey and darkened, covers it from the top. The seconds
        // are added after it, or the cover would lie over them.
        view.imageCooldown = face.Owner.Picture("Cooldown", "GUI/Hud/Retreat", x, y);
        (view.imageCooldown.Fill, view.imageCooldown.Grey, view.imageCooldown.Color) = (Fill.FromTop, 1, new(0.55f, 0.55f, 0.6f));
        view.textCooldown = face.Owner.Text("Seconds", x, y, 80, 50, OverStreet with { Size = 34 });
        face.Owner.Add<RetreatButtonController>().retreatButtonView = view;
        face.Owner.Add<HomeHint>();
    }

    private static void BuildPause(SceneObject header)
    {
        var face = header.Picture("PauseButton", "GUI/Hud/Pause", RightEdge, -52);
        face.Press().Clicked += face.Owner.Add<PauseButtonController>().ShowPausePopup;
        face.Owner.Add<GameButtonSound>();
    }

    public static void BuildChat(SceneObject parent, float x, float y)
    {
        var face = parent.Picture("ChatButton", "GUI/Hud/Chat", x, y);
        var chat = face.Owner.Add<ButtonOpenChatPopup>();
        chat.buttonImage = face;
        face.Press().Clicked += chat.OnClick_OpenEmojiTab;
        face.Owner.Add<GameButtonSound>();
    }

    private static void BuildLine(SceneObject header)
    {
        var line = header.Part("Line", 250, 140, 200, 30).Add<UIPingIngameIndicator>();
        // Negative coordinates put the text to the left of the 200 by 30 box and below it.
        line.pingText = line.Owner.Text("Ping", -106, -28, 70, 24, OverStreet with { Size = 17 });
        line.lagIndicator = line.Owner.Picture("Lag", "GUI/Icons/Clock", 150, 15, new(40, 40)).Owner;
        line.lagIndicator.SetActive(false);
        line.Owner.Add<GameplayFPSCounter>().fPSCounter = line.Owner.Add<FPSCounter>();
    }
}
