/*
 * Builds the screen after a battle: one EndGamePopup with three panels in the same place, for the
 * result, the progress and the card pack. Two other templates fill the last two panels; the result
 * is made here, first its parts and then an Animator with an entrance for each outcome. The
 * animator addresses parts by object name, so the names given in BuildResult and in
 * ControlsTemplate.BuildChat must match the strings in Choreograph.
 */
using Quarvel.Art.Interface;
using Quarvel.Client.Kit;
using Quarvel.Client.Social;

namespace Quarvel.Client.Battle;

[Template("Prefabs/Popups/Gameplay/EndGamePopup")]
internal static class EndGameTemplate
{
    private const float Middle = 360;

    /// <summary>
    /// Confetti picks these by index, so a new order here changes its colours over time.
    /// </summary>
    private static readonly Color[] Paper = [Color.Hex("#2978F0"), Color.Hex("#EB333D"), Color.Hex("#F7A823"), Color.Hex("#FFF1D6")];

    public static SceneObject Build()
    {
        var screen = SceneObject.Rect("EndGame");
        var popup = screen.Add<EndGamePopup>();
        popup.endGamePhaseResult = BuildResult(screen);
        popup.endGamePhaseProgress = ProgressPhaseTemplate.Build(BuildPanel(screen, "Progress"));
        popup.endGamePhaseCardPack = PackPhaseTemplate.Build(BuildPanel(screen, "CardPack"));
        return screen;
    }

    private static SceneObject BuildPanel(SceneObject screen, string name)
    {
        var panel = screen.With(SceneObject.Rect(name));
        panel.RectTransform.Sized(720, 1280);
        return panel;
    }

    private static EndGamePhaseResult BuildResult(SceneObject screen)
    {
        var panel = BuildPanel(screen, "Result");
        var result = panel.Add<EndGamePhaseResult>();
        // The valley is larger than its 720 by 1280 panel, by 120 on the left and right and by 145
        // above and below, so a screen of other proportions still shows no bare edge within that
        // margin.
        result.background = panel.Picture("Valley", "GUI/LobbyBackground/Victory", Middle, 640, new(960, 1570));
        (result.background.BlocksTouches, result.background.IsOpaque) = (true, true);

        result.figures = [BuildFigure(panel, "Hero", 356, 556, 2.45f), BuildFigure(panel, "Left", 116, 568, 1.9f), BuildFigure(panel, "Right", 598, 584, 1.9f)];
        result.banner = panel.Picture("Banner", "GUI/Hud/BannerWin", Middle, 1108);
        result.title = result.banner.Owner.Text("Title", result.banner.RectTransform.SizeDelta.X / 2, 84, 500, 110, Letters.OnSign with { Size = 76, SmallestSize = 30 });

        var names = panel.Part("Names", Middle, 934, 672, 90);
        result.player0Infor = BuildPlayer(names, "Player", "GUI/Hud/BlueName", 184);
        result.player1Infor = BuildPlayer(names, "Opponent", "GUI/Hud/RedName", 504);
        result.buttonAddFriend = names.Sign("AddFriendButton", Meaning.Confirm, 504, -28, 264, 62, "TITLE_AddFriend", "Friends").Owner.Add<AddFriendButton>();
        result.buttonAddFriend.location = AddFriendLocation.EndGame;

        var home = panel.Sign("HomeButton", Meaning.Neutral, 124, 118, 200, Ui.LargeSign, "TITLE_HOME");
        home.Clicked += result.OnClick_ContinueButton;
        result.buttonHome = home.Owner;
        // This sign spans 132 to 588 and overlaps both Home (24 to 224) and Play Again (240 to
        // 696). Those two fit side by side, but neither fits next to this one.
        var next = panel.Sign("OnwardButton", Meaning.Main, Middle, 118, 456, Ui.LargeSign, "TITLE_CONTINUE");
        next.Clicked += result.OnClick_ContinueButton;
        result.buttonContinue = next.Owner;
        var again = panel.Sign("PlayAgainButton", Meaning.Main, 468, 118, 456, Ui.LargeSign, "TITLE_PLAY_AGAIN");
        // The popup is looked up at the press, so the panel must still hang below an EndGamePopup
        // then.
        again.Clicked += () => result.GetInParents<EndGamePopup>()!.OnClick_PlayAgain();
        result.buttonPlayAgain = again.Owner;

        // Whoever won may still say so.
        ControlsTemplate.BuildChat(panel, 664, 790);

        result.confetti = panel.Part("Confetti", Middle, 1340, 10, 10).Add<ParticleEffect>();
        (result.confetti.Recipe, result.confetti.SortingLayer) = (Confetti(), SortingLayer.Top);

        // The touch area is as large as the valley and so covers the signs too; while it is
        // active, a tap anywhere is meant for skipping.
        var skip = result.buttonTapToSkipPhase = panel.Part("Skip", Middle, 640, 960, 1570);
        skip.TouchArea();
        skip.Add<Button>().Clicked += result.OnClick_SkipPhase;
        result.animator = panel.Add<Animator>();
        // Choreograph adds to result.animator, which therefore has to be set first.
        foreach (var state in new[] { "Win", "Lose", "Draw" }) Choreograph(result, state);
        return result;
    }

    /// The hero is there with the valley. Then the banner falls, everybody else hops in, and a moment later comes what it brought.
    private static void Choreograph(EndGamePhaseResult result, string state)
    {
        // Each pair is a time and a value. After a win the hero jumps to 70 at 0.3 and lands at
        // 0.45; otherwise its values are all 0 and it stands still. ShowGains is called at 1.25,
        // after the last hop ends at 1 and before the signs start to grow at 1.8.
        var entrance = result.animator.Add(state)
            .MoveY("Hero", new(0.15f, 0), new(0.3f, state == "Win" ? 70 : 0, Ease.OutQuad), new(0.45f, 0, Ease.InQuad))
            .MoveY("Banner", new(0, 420), new(0.5f, 0, Ease.OutBounce))
            .Scale("Names", new(0.4f, 0), new(0.65f, 1, Ease.OutBack))
            .Scale("Left", new(0.35f, 0), new(0.65f, 1, Ease.OutBack))
            .Scale("Right", new(0.45f, 0), new(0.75f, 1, Ease.OutBack))
            .Scale("ChatButton", new(0.8f, 0), new(1, 1, Ease.OutBack))
            .Call(1.25f, result.ShowGains)
            .Scale("HomeButton", new(1.8f, 0), new(2, 1, Ease.OutBack))
            .Scale("OnwardButton", new(1.8f, 0), new(2, 1, Ease.OutBack))
            .Scale("PlayAgainButton", new(1.85f, 0), new(2.1f, 1, Ease.OutBack));
        // Win gets a second state, Win_Skip, that is taken from the end of the entrance, so
        // changes to the steps above carry over to it.
        result.animator.Add(state + "_Skip").EndOf(entrance);
    }

    private static FigureImage BuildFigure(SceneObject panel, string name, float x, float y, float size)
    {
        // The place and the figure are two objects because the entrance scales the place from 0 to
        // 1. On a single object that would overwrite the figure's own size, such as 1.9.
        var place = panel.Part(name, x, y, 10, 10);
        var figure = place.Part("Figure", 5, 5, 10, 10).Add<FigureImage>();
        figure.Transform.LocalScale = new(size);
        figure.BlocksTouches = false;
        return figure;
    }

    private static PlayerIntroUI BuildPlayer(SceneObject board, string name, string plate, float x)
    {
        var sign = board.Picture(name, plate, x - 8, 84).Owner;
        var middle = sign.RectTransform.SizeDelta / 2;
        var infor = sign.Add<PlayerIntroUI>();
        infor.playerAvatar = sign.Picture("Face", "", 54, middle.Y + 3, new(78, 78));
        infor.playerName = sign.Text("Name", middle.X + 42, middle.Y + 17, 190, 40, Letters.OnSign with { Size = 30, Align = TextAlign.Left });
        // A player's name is shown as it was typed; tags in it must not change the text.
        infor.playerName.ReadsTags = false;
        infor.playerFlag = sign.Picture("Flag", "", 126, middle.Y - 18, new(42, 29));
        infor.playerFlag.PreservesAspect = true;
        return infor;
    }

    /// <summary>
    /// If the sprite can't be loaded, the recipe gets an empty list of sprites rather than one with
    /// a null in it.
    /// </summary>
    internal static ParticleRecipe Confetti() => new(Resources.Load<Sprite>("GUI/Hud/Scrap") is { } scrap ? [scrap] : [])
    {
        Duration = 5, Rate = 45, Life = (4, 6), Speed = (0.6f, 1.6f), Size = (0.14f, 0.24f), Stretch = 0.6f,
        Shape = ParticleShape.Box, Radius = new(4, 0.2f), Direction = 270, Spread = 60, Gravity = new(0, -1.6f), Drag = 0.5f,
        Angle = (0, 360), Spin = (-300, 300), ColorOverLife = [Paper[2], Paper[0], Paper[1], Paper[3]],
    };
}
