namespace Quarvel.Tests.Matches;

public class TrophyTests
{
    private readonly TestAccount account = new();

    [Theory]
    [InlineData(BattleResult.Win, 500, 0, 530)]
    [InlineData(BattleResult.Draw, 500, 0, 500)]
    [InlineData(BattleResult.Win, 500, 200, 534)]
    [InlineData(BattleResult.Lose, 80, 0, 80)]
    public void Trophies_follow_the_result_and_the_opponents_strength(BattleResult result, int before, float stronger, int after)
    {
        account.Record.Battles.Trophies = before;
        account.Do(player => player.EndBattle("table", Result(result, stronger)));
        account.Do(player => player.EndBattle("table", Result(result, stronger)));
        Assert.Equal(after, account.Record.Battles.Trophies);
    }

    [Fact]
    public void Only_three_victories_in_lessons_count_and_they_open_the_second_arena()
    {
        for (var i = 0; i < 5; i++)
            account.Ask(new(OperationsCode.GameOverTutorial) { [ParameterCode.Result] = 2, [ParameterCode.TutVer] = 4 });
        Assert.Equal((3, 90), (account.Record.Battles.TutorialWins, account.Record.Battles.Trophies));
    }

    private static Message Result(BattleResult result, float stronger) => new(EventCode.GameOver)
    {
        [ParameterCode.SnapShot] = new[] { 0 },
        [ParameterCode.Result] = result,
        [ParameterCode.TableId] = new MatchKind(0, true, false).ToString(),
        [ParameterCode.Quest] = "{}",
        [ParameterCode.UserScore] = stronger,
        [ParameterCode.TotalPlayTime] = 60,
        [ParameterCode.Quantity] = 0,
        [ParameterCode.BattleCount] = "[1,1]",
        [ParameterCode.RetreatCount] = "[0,0]",
        [ParameterCode.Cards] = "{}",
    };
}
