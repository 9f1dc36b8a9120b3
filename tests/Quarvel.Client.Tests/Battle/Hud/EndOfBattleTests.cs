using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public class EndOfBattleTests
{
    [Theory]
    [InlineData("stranger", true, true)]
    [InlineData("stranger", false, false)]
    [InlineData("friend", true, false)]
    [InlineData(null, true, false)]
    public void A_stranger_can_become_a_friend_until_the_server_has_asked_him(string? opponent, bool isTutorialOver, bool isOffered)
    {
        using var run = new GameRun();
        run.Game.FriendManager.OnGetFriendListFromServer([new() { Name = "Bob", UserId = "friend" }]);
        BattleSetup.Coming = new() { Opponent = new("Cleo", 40) { userId = opponent } };
        PopupManager.Instance.ShowEndGamePopup(new() { state = GameState.Win, isTutorialOver = isTutorialOver, isTestData = true, myData = new("Ann", 40), opponentData = BattleSetup.Now.Opponent });
        run.Seconds(2);
        var button = GameLoop.Find<AddFriendButton>();
        Assert.Equal(isOffered, button is not null);
        if (button is null) return;
        MessageBus.Publish(new FriendEvent_OnGetResponse((byte)OperationsCode.AddFriend));
        Assert.False(button.Owner.Active);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_end_waits_for_a_late_reward_and_not_for_ever(bool comes)
    {
        using var run = new GameRun();
        EndBattleInfo.Last = new();
        PopupManager.Instance.ShowEndGamePopup(new() { state = GameState.Win, myData = new("Ann", 0), opponentData = new("Trainer Zen", 0) });
        var popup = GameLoop.Find<EndGamePopup>()!;
        popup.endGamePhaseResult.ShowGains();
        popup.ShowNextPhase();
        run.Seconds(5);
        Assert.Equal(EndGamePopupPhase.Progress, popup.currentPhase);
        if (comes) EndBattleInfo.Last.winRewardData = new((int)CardPackType.SilverPack, 1, 0);
        run.Seconds(6);
        Assert.Equal((comes, EndGamePopupPhase.CardPack), (popup.IsOpen, popup.currentPhase));
    }

    [Theory]
    [InlineData(false, SceneName.FirstScene)]
    [InlineData(true, SceneName.Gameplay)]
    public void Who_comes_back_after_minutes_still_reads_how_his_battle_ended(bool isOver, SceneName scene)
    {
        using var run = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy);
        BattleSetup.Coming = new() { IsOffline = true, Bot = new(AIBotId.DoNothingBot) };
        run.Load(SceneName.Gameplay);
        run.Seconds(5);
        GameLoop.Pause(true);
        if (isOver) TestServerSimulation.Instance.battleSimulator!.GetCastle(1).SetHp(0);
        run.Seconds(1);
        GameTime.Pass(TimeSpan.FromMinutes(6));
        GameLoop.Pause(false);
        Assert.Equal(scene, GameSceneLoader.Instance.currentScene);
    }

    [Fact]
    public void Whoever_is_short_of_keys_sees_it_before_he_taps()
    {
        using var run = new GameRun();
        PopupManager.Instance.ShowEndGamePopup(new() { state = GameState.Win, isTestData = true, winRewardData = new((int)CardPackType.SilverPack, 1, 0), myData = new("Ann", 40), opponentData = new("Bob", 40) });
        var popup = GameLoop.Find<EndGamePopup>()!;
        popup.endGamePhaseResult.ShowGains();
        popup.ShowNextPhase();
        var pack = popup.endGamePhaseCardPack;
        run.Seconds(2);
        Assert.Equal((false, true, false), (pack.openButton.IsOpen, pack.option1.Owner.Active, pack.option2.Owner.Active));
        pack.OnClick_OpenPackButton();
        MessageBus.Publish(new CardPackPopupInfoCloseEvent(true));
        Assert.True(pack.openButton.Owner.Active);

        run.Game.CardPackDataManager.GetDataFromServer(1, "");
        Assert.Equal((true, false), (pack.openButton.IsOpen, pack.option1.Owner.Active));
        pack.OnClick_OpenPackButton();
        Assert.False(pack.openButton.Owner.Active);
    }

    [Theory]
    [InlineData(GameState.Win, 15, "+15")]
    [InlineData(GameState.Win, 0, "Today’s gold is won. More tomorrow!")]
    [InlineData(GameState.Lose, null, null)]
    public void A_ranked_victory_names_its_gold(GameState state, int? gold, string? told)
    {
        using var run = new GameRun();
        PopupManager.Instance.ShowEndGamePopup(new()
        {
            state = state, isTutorialOver = true, isTestData = true, trophyBefore = 40, trophyAfter = state == GameState.Win ? 70 : 10, trophyThreshold = 100,
            winRewardData = gold is { } won ? new((int)CardPackType.SilverPack, 1, won) : null, myData = new("Ann", 70), opponentData = new("Bob", 40),
        });
        run.Seconds(3);
        var gains = GameLoop.Find<EndGamePopup>()!.endGamePhaseProgress;
        Assert.Equal(state == GameState.Win ? "+30" : "-30", gains.trophies.text.Text);
        Assert.Equal(told, gains.gold.Owner.Active ? gains.gold.text.Text : null);
    }

    [Theory]
    // The road has stops at 20, 50, 80.
    [InlineData(2, 70, "30 to Mill Lane", 0.7f)]
    [InlineData(1, 70, "A gift waits on the road!", 1)]
    public void The_trophy_bar_is_full_when_the_road_has_something_to_claim_or_ends(int claimed, int trophies, string text, float filled)
    {
        using var run = new GameRun();
        RoadmapLocalData.Now.Init(trophies, claimed);
        PopupManager.Instance.ShowEndGamePopup(new()
        {
            state = GameState.Win, isTutorialOver = true, isTestData = true, trophyBefore = trophies - 30, trophyAfter = trophies, trophyThreshold = 100,
            winRewardData = new(-1, 1, 0), myData = new("Ann", trophies), opponentData = new("Bob", 40),
        });
        run.Seconds(3);
        var bar = GameLoop.Find<ProgressTrophy>()!.bar;
        Assert.Equal(text, bar.textProgress!.text);
        Assert.Equal(filled, bar.fill!.Size.X / bar.maxFillValue, 0.001);
    }
}
