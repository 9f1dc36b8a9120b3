using Quarvel.Engine;
using Quarvel.Protocol;

namespace Quarvel.Client.Tests;

public class LobbyNewsTests
{
    private static readonly Dictionary<LobbyTabCode, string[]> Shown = new()
    {
        [LobbyTabCode.BattleTab] = ["4,321", "98", "7", "214", "Harbour", "4/6"],
        [LobbyTabCode.CardManagerTab] = ["4,321", "7", "Kessa", "1/", "5/"],
        [LobbyTabCode.Social] = ["4,321", "Season 6", "214", "Level 7", "Tilda"],
    };

    [Fact]
    public void A_drawer_that_tells_of_a_free_spin_leads_to_the_clock_once()
    {
        using var run = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy);
        run.Game.TutorialManager.TutorialOver = true;
        run.Load(SceneName.LobbyScene);
        LuckySpinLocalData.Now.SetFreeTurnAmount(1);
        LuckySpinLocalData.Now.SetNextTimeGetFreeSpin(GameTime.UtcNow);
        var (news, ways) = (GameLoop.Find<ButtonShopTabNotifiIcon>()!, GameRun.Listen<RequestScrollToLuckySpin>());
        Assert.True(news.notificationObject.ActiveSelf);
        run.Play("press Shop/Touch\nwait 2\ncheck LuckyClock\npress Shop/Touch\nwait 1");
        Assert.Single(ways);
        Assert.False(news.notificationObject.ActiveSelf);
    }

    /// News come in any order while the player leafs through his lobby.
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(8)]
    public void Whatever_comes_first_all_pages_show_what_the_server_holds(int seed)
    {
        using var run = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy);
        run.Game.TutorialManager.TutorialOver = true;
        (Player.Account, Player.Me) = (new("me"), new("Ann", 190));
        Player.Me.arenaData!.Init(2);
        RoadmapLocalData.Now.Init(190, 4);
        run.Load(SceneName.LobbyScene);
        run.Seconds(2);
        var line = new OwnLine(server => new PurseConnector(server), server => new LoginConnector(server), server => new RoadmapConnector(server), server => new InventoryConnector(server),
            server => new CasualModeConnector(server), server => new SeasonConnector(server), server => new LeaderboardConnector(server));
        Action[] news =
        [
            () => line.Tell(EventCode.UserBalance, new() { [ParameterCode.Gold] = 4321, [ParameterCode.Gem] = 98 }),
            () => line.Tell(EventCode.Trophy, new() { [ParameterCode.Trophy] = 214 }),
            () => line.Tell(EventCode.Arena, new() { [ParameterCode.Arena] = 3 }),
            () => line.Tell(EventCode.LevelUp, new() { [ParameterCode.Level] = 6, [ParameterCode.Exp] = 10, [ParameterCode.LevelNew] = 7, [ParameterCode.ExpNew] = 20 }),
            () => line.Answer(OperationsCode.UserInventory, new()
            {
                [ParameterCode.Cards] = new[] { RecordJson.Write(new InventoryCard[] { new(1, 8, 1), new(1041, 8, 5) }) },
                [ParameterCode.Desks] = RecordJson.Write(new Desk[] { new() { DeskId = 0, HeroId = 1, Datas = [1007, 1041, 1025, 1000, 1023, 1030] } }),
            }),
            () => line.Answer(OperationsCode.CasualModeInformation, new() { [ParameterCode.Data] = RecordJson.Write(new UserCasualModeData { RewardProgress = 4, StartTimeQuest = DateTime.UtcNow.Date.Ticks }) }),
            () => line.Answer(OperationsCode.SeasonData, new() { [ParameterCode.Seasons] = RecordJson.Write(new SeasonData { Id = 6, seasonPhase = 1 }) }),
            () => line.Answer(OperationsCode.Leaderboard, new() { [ParameterCode.Rank] = 300, [ParameterCode.Leaderboard] = new[] { RecordJson.Write(Best()) } }),
        ];

        var chance = new Random(seed);
        foreach (var tell in news.OrderBy(_ => chance.Next()).ToArray())
        {
            MessageBus.Publish(new OpenTabInLobbyTrigger(Page()));
            run.Frames(chance.Next(12));
            tell();
        }

        // The page that is open has heard of all, and so have the others.
        var first = GameLoop.Find<LobbyController>()!.currentTabCode;
        foreach (var page in Shown.Keys.OrderBy(page => page != first))
        {
            MessageBus.Publish(new OpenTabInLobbyTrigger(page));
            run.Seconds(2);
            MessageBus.Publish(new ClearAllPopups());
            run.Seconds(1);
            run.Play(string.Join('\n', Shown[page].Select(text => $"check \"{text}\"")));
        }
        Assert.Empty(run.Errors);

        LobbyTabCode Page() => Shown.Keys.ElementAt(chance.Next(Shown.Count));
    }

    private static LeaderBoardDataItem[] Best() => [.. Enumerable.Range(0, 100).Select(i => new LeaderBoardDataItem { Name = i == 4 ? "Tilda" : "Bruno", UserId = $"{i}", Trophy = 3000 - i, Level = 12 })];
}
