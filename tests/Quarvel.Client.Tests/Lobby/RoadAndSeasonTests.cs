using Quarvel.Engine;
using Quarvel.Protocol;

namespace Quarvel.Client.Tests;

public sealed class RoadAndSeasonTests : IDisposable
{
    private readonly GameRun _run = new();

    public void Dispose() => _run.Dispose();

    [Fact]
    public void The_road_opens_once_for_each_new_step()
    {
        var steps = _run.Config.roadmapRewardSearchHelper.GetListRewardData();
        var road = new RoadmapLocalData();
        Assert.False(road.IsReachedNewRewardCheckPoint());
        road.Init(steps[0].Trophy - 1, 0);
        road.OnUserMaxTrophyChanged(steps[1].Trophy);

        Player.Me.trophy = steps[0].Trophy - 5;
        Assert.False(road.IsReachedNewRewardCheckPoint());
        Player.Me.trophy = steps[0].Trophy;
        Assert.True(road.IsReachedNewRewardCheckPoint());
        Assert.False(road.IsReachedNewRewardCheckPoint());

        Assert.Equal(
            [RewardStatus.CanCollect, RewardStatus.CanCollectQueue, RewardStatus.CannotCollectYet],
            steps.Take(3).Select(step => road.CheckRewardStatus(step.Id, step.Trophy)));
        road.gotRewardCheckPoint++;
        Assert.Equal(RewardStatus.Collected, road.CheckRewardStatus(steps[0].Id, steps[0].Trophy));
    }

    [Fact]
    public void Arenas_lie_behind_the_steps_of_those_before()
    {
        var steps = _run.Config.roadmapRewardSearchHelper.GetListRewardData();
        Player.Me.arenaData = new() { currentArena = 3 };
        var road = new RoadmapLocalData
        {
            listArenaTabData = [new() { arena = 1, listRewardData = steps[..3] }, new() { arena = 2, listRewardData = steps[3..7] }],
        };
        Assert.Equal(4802, road.CalculateMoveToArena());
        Assert.Equal(1, road.GetCanCollectRewardArena());
        Assert.Equal(0, road.CalculateMoveToArenaBeforeReward());
    }

    [Fact]
    public void A_season_that_ends_during_a_battle_waits_for_its_end()
    {
        var seasons = SeasonLocalData.Now;
        foreach (var id in new[] { 3, 7, 5, -1 }) seasons.SetSeasonData(new() { Id = id, cacheData = id == 5 ? """[{"Name":"Ada"},{"Name":"Bea"}]""" : "damaged" });
        Assert.Equal(7, seasons.GetCurrentSeasonID());
        var past = Assert.Single(seasons.GetHOFData());
        Assert.Equal((5, 2), (past.seasonIndex, past.dataItems[1].index));

        seasons.SetSeasonStatus(3);
        BattleSetup.Begin();
        seasons.SetSeasonStatus(1);
        Assert.NotEmpty(seasons.currentSeasonDatas);
        BattleSetup.End();
        seasons.CheckSeasonStatus(true);
        Assert.Empty(seasons.currentSeasonDatas);
        Assert.False(seasons.NeedCheckSeasonReward);
    }

    [Fact]
    public void A_seasons_result_disturbs_neither_packs_nor_battles_and_comes_in_the_end()
    {
        _run.Game.TutorialManager.TutorialOver = true;
        var line = new OwnLine(server => new SeasonConnector(server));
        GoHomeToPack("first");
        Assert.False(IsShown());
        _run.Load(SceneName.Gameplay);
        _run.Seconds(2);
        Assert.False(IsShown());

        GoHomeToPack("second");
        Assert.False(IsShown());
        GameLoop.Find<OpenCardPackPopup>()!.ClosePopup();
        _run.Seconds(1);
        Assert.True(IsShown());

        void GoHomeToPack(string uid)
        {
            OpenedPack.Take(new(new() { cardDatas = [new(CardType.CardUnit, 3, 1007)] }, uid));
            line.Asked.Clear();
            _run.Load(SceneName.LobbyScene);
            _run.Frames(2);
            Assert.Single(line.Asked, request => request.Operation == OperationsCode.SeasonRewardData);
            line.Answer(OperationsCode.SeasonRewardData, new() { [ParameterCode.Trophy] = 900, [ParameterCode.SeasonRewardStatus] = true });
            _run.Seconds(2);
            Assert.True(Activity.Now.IsOpeningPack);
        }

        static bool IsShown() => GameLoop.Find<SeasonResultPopup>() is not null;
    }
}
