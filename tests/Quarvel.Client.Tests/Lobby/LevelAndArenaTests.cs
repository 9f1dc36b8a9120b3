using Quarvel.Engine;

namespace Quarvel.Client.Tests;

public sealed class LevelAndArenaTests : IDisposable
{
    private readonly GameRun _run = new(PolicyLocalData.Now.SetUserAcceptPolicy);

    public LevelAndArenaTests()
    {
        _run.Game.TutorialManager.TutorialOver = true;
        Player.Me = new("Ann", 0);
        Player.Me.arenaData!.Init(2);
        Player.Me.SetCurrentLevel(new(1, 0));
        _run.Load(SceneName.LobbyScene);
        _run.Frames(3);
    }

    public void Dispose() => _run.Dispose();

    [Fact]
    public void Three_levels_at_once_are_celebrated_one_after_the_other()
    {
        var seen = GameRun.Listen<OnUserLevelChanged>();
        Player.Me.SetBeforeCalculateLevel(new(3, 10));
        Player.Me.SetAfterCalculateLevel(new(6, 20));
        MessageBus.Publish(new OnUserLevelUp());

        foreach (var (level, exp) in new[] { (4, Needed(4)), (5, Needed(5)), (6, 20) })
        {
            // The first tap only brings the end of the show.
            _run.Play("press ContinueButton");
            Assert.Equal($"{level}", Shown().up.level.text);
            Assert.Equal($"{exp:N0}/{Needed(level):N0}", Shown().up.bar.textProgress!.text);
            _run.Play("press ContinueButton\nwait 1");
        }
        Assert.Equal(3, seen.Count);
        Assert.Null(GameLoop.Find<UserLevelPopup>());

        int Needed(int level) => _run.Config.GetCastleLevelConfigData(level)!.Expfornextlv;
        static UserLevelPopup Shown() => GameLoop.Find<UserLevelPopup>()!;
    }

    [Theory]
    [InlineData(3, "PROMOTE_MESSAGE_3")]
    [InlineData(1, "DEMOTE_MESSAGE")]
    public void A_new_arena_sends_one_postcard(int arena, string message)
    {
        Player.Me.arenaData!.OnUserArenaChanged(arena);
        _run.Load(SceneName.LobbyScene);
        _run.Seconds(3);

        Assert.Equal(Ui.Local(message), GameLoop.Find<ChangeArenaPopup>()!.messageText.text);
        _run.Play("press ContinueButton\nwait 1");
        Assert.Null(GameLoop.Find<ChangeArenaPopup>());

        _run.Load(SceneName.LobbyScene);
        _run.Seconds(1);
        Assert.Null(GameLoop.Find<ChangeArenaPopup>());
    }

    [Fact]
    public void The_road_leads_from_a_new_arena_back_to_the_gifts_that_wait()
    {
        RoadmapLocalData.Now.Init(90, 0);
        Player.Me.arenaData!.OnUserArenaChanged(3);
        _run.Load(SceneName.LobbyScene);
        _run.Seconds(3);

        _run.Play("press ContinueButton\nwait 3\ncheck no CollectButton\nwait 4\ncheck CollectButton");
    }

    [Fact]
    public void A_postcard_that_is_cleared_away_leads_nowhere()
    {
        Player.Me.trophy = 60;
        RoadmapLocalData.Now.OnUserMaxTrophyChanged(60);
        Player.Me.arenaData!.OnUserArenaChanged(3);
        _run.Load(SceneName.LobbyScene);
        _run.Seconds(3);
        Assert.NotNull(GameLoop.Find<ChangeArenaPopup>());

        MessageBus.Publish(new ClearAllPopups());
        _run.Seconds(1);
        Assert.Null(GameLoop.Find<RoadmapPopup>());
        // The new stop of the road counts as seen.
        _run.Load(SceneName.LobbyScene);
        _run.Seconds(1);
        Assert.Null(GameLoop.Find<RoadmapPopup>());
    }

    [Fact]
    public void The_pumpkin_grows_ripens_and_rests()
    {
        var garden = CasualModeLocalData.Now;
        var asked = GameRun.Listen<RequestUpdateCasualModeInformation>();
        PopupManager.Instance.ShowCasualModePopup();

        Assert.Equal(GiantQuestState.InProgress, Tell(5, 0));
        Assert.Equal(GiantQuestState.CanCollect, Tell(6, 0));
        garden.giantQuestStartTime = DateTime.UtcNow.AddHours(-23);
        Assert.Equal(GiantQuestState.Cooldown, Tell(6, 1));
        _run.Seconds(2);
        Assert.Empty(asked);

        // The next seed is due: the server is asked at once, and again after six seconds.
        garden.giantQuestStartTime = DateTime.UtcNow.AddHours(-25);
        Tell(6, 1);
        _run.Seconds(7);
        Assert.Equal(2, asked.Count);

        GiantQuestState Tell(int wins, int state)
        {
            (garden.currentChickenWing, garden.rewardState) = (wins, state);
            MessageBus.Publish(new OnGetCasualModeInformationResponse());
            return garden.giantQuestState;
        }
    }
}
