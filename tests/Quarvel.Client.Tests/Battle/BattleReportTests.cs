using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;
using static Quarvel.Client.Platform.GameAnalyticsEvent;

namespace Quarvel.Client.Tests;

public sealed class BattleReportTests : IDisposable
{
    private const int Hero = 1, Crowd = 1000;

    private readonly GameRun run = new();
    private readonly List<GameAnalyticsData> reports = GameRun.Listen<GameAnalyticsData>();

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_lesson_reports_what_was_played_on_this_device()
    {
        Player.Me.trophy = 100;
        EndBattleInfo.Last.winTrophyValue = 30;
        Begin(isLesson: true);
        var units = run.Game.CardManager.GetCardConfigData(Crowd, false)!.Count;
        foreach (var card in Enumerable.Repeat(Crowd, 2 * units + 1).Append(10000).Append(10001)) GameplayAnalyticsTracking.Instance.UpdateDataOffline_CardUse(card, 1, true);

        End(GameState.Win);

        Assert.Equal(("bot", "Win", "100", "130"), (Value(progress_match_end, "match_type"), Value(progress_match_end, "match_result"), Value(progress_match_end, "user_old_cup"), Value(progress_match_end, "user_cup")));
        Assert.Equal((Crowd.ToString(), "2"), (Value(battle_match_detail, "nested_card_id"), Value(battle_match_detail, "nested_count_use_card")));
        Assert.Equal("End", Value(progress_tutorial_battle, "type"));
        Assert.Equal(run.Config.ConstantsConfig.Usernewsversion, UserNewsLocalData.Now.GetUserNewsVersionLocal());
        Assert.Empty(run.Errors);
    }

    [Theory]
    [InlineData(0, "1_1007", "4_1")]
    [InlineData(1, "1000", "0")]
    public void A_ranked_battle_reports_the_cards_of_the_own_team(int team, string cards, string uses)
    {
        Begin(isLesson: false, team);
        MessageBus.Publish(new PlayerUseCardAnalyticData([Hero, 1007], [Crowd], [4, 1], [1]));

        End(GameState.Draw);

        Assert.Equal((cards, uses), (Value(battle_match_detail, "nested_card_id"), Value(battle_match_detail, "nested_count_use_card")));
        Assert.Equal(Value(progress_match_end, "user_old_cup"), Value(progress_match_end, "user_cup"));
        Assert.DoesNotContain(reports, report => report.gameAnalyticsEvent == progress_tutorial_battle);
        Assert.Empty(run.Errors);
    }

    private void Begin(bool isLesson, int team = 0)
    {
        run.Game.TutorialManager.TutorialOver = !isLesson;
        BattleSetup.Coming = new() { Team = team, IsAgainstBot = isLesson };
        Scenes.Register("Battle", () =>
        {
            SceneObject.Create("World").Add<BattleWorldController>();
            SceneObject.Create("Reports").Add<GameplayAnalyticsTracking>();
        });
        Scenes.Load("Battle");
        run.Frames(3);
    }

    private void End(GameState state)
    {
        Contexts.sharedInstance.game.ReplaceGameState(state);
        run.Frames(2);
    }

    private string Value(GameAnalyticsEvent what, string name) =>
        reports.Single(report => report.gameAnalyticsEvent == what).gameAnalyticsParams.OfType<GameAnalyticsParamsMixed>().Single(value => value.paramName == name).paramValue;
}
