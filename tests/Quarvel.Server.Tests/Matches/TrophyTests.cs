/*
 * Checks how finished battles and lessons change an account's trophies, directly on a TestAccount
 * and without a server. Result builds the GameOver message that a battle would report, EndBattle
 * takes it in, and the tests then read the account's record.
 */
namespace Quarvel.Tests.Matches;

public class TrophyTests
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so no case sees another's trophies.
    /// </summary>
    private readonly TestAccount account = new();

    [Theory]
    [InlineData(BattleResult.Win, 500, 0)]
    [InlineData(BattleResult.Draw, 500, 0)]
    [InlineData(BattleResult.Win, 500, 200)]
    [InlineData(BattleResult.Lose, 80, 0)]
    public void Trophies_follow_the_result_and_the_opponents_strength(BattleResult result, int before, float stronger)
    {
        account.Record.Battles.Trophies = before;
        account.Do(player => player.EndBattle("table", Result(result, stronger)));
        // The same table is reported twice and must count once: the expected value below holds a
        // single change. That change comes from the rules themselves, so new figures there don't
        // break the test.
        account.Do(player => player.EndBattle("table", Result(result, stronger)));
        Assert.Equal(before + TestAccount.Data.Rules.Trophies.GetChange(result, stronger, before), account.Record.Battles.Trophies);
    }

    [Fact]
    public void Only_three_victories_in_lessons_count_and_they_open_the_second_arena()
    {
        for (var i = 0; i < 5; i++)
            account.Ask(new(OperationsCode.GameOverTutorial) { [ParameterCode.Result] = 2, [ParameterCode.TutVer] = 4 });
        // Five lessons are won but three count, at 30 trophies each: 3 * 30 = 90.
        Assert.Equal((3, 90), (account.Record.Battles.TutorialWins, account.Record.Battles.Trophies));
    }

    [Fact]
    public void Newcomers_have_two_gifts_then_whole_halls_bring_better_opponents_and_defeats_weaker_ones()
    {
        var battles = account.Record.Battles;
        (battles.Trophies, battles.Arena) = (90, 2);
        // The entries run from left to right on one account, so their order matters. A victory
        // with 0.3 of the hall leaves the form at 2, one with 0.95 lifts it to 3, and the defeat
        // brings it back to 2.
        Assert.Equal([0, 2, 2, 3, 2], new[]
        {
            After(BattleResult.Win, 1), After(BattleResult.Win, 1), After(BattleResult.Win, 0.3f), After(BattleResult.Win, 0.95f), After(BattleResult.Lose, 0),
        });

        int After(BattleResult result, float hall)
        {
            // Each battle needs a table name of its own, since a repeated one is not counted. The
            // sum of battles played grows with each and provides it.
            account.Do(player => player.EndBattle("table " + battles.Played.Sum(), Result(result, 0, hall)));
            return Opponents.GetForm(battles.Arena, battles.Trophies, battles.Step, battles.LastResults).Wins;
        }
    }

    /// <summary>
    /// The defaults describe an even battle with a whole hall. The opponent's extra strength
    /// travels as UserScore and the share of the hall as Param_1.
    /// </summary>
    internal static Message Result(BattleResult result, float stronger = 0, float hall = 1, int seconds = 120, string opponent = "") => new(EventCode.GameOver)
    {
        [ParameterCode.SnapShot] = new[] { 0 },
        [ParameterCode.Result] = result,
        [ParameterCode.TableId] = new MatchKind(0, true, false).ToString(),
        [ParameterCode.UserId] = opponent,
        [ParameterCode.Quest] = "{}",
        [ParameterCode.UserScore] = stronger,
        [ParameterCode.Param_1] = hall,
        [ParameterCode.TotalPlayTime] = seconds,
        [ParameterCode.Quantity] = 0,
        [ParameterCode.BattleCount] = "[1,1]",
        [ParameterCode.RetreatCount] = "[0,0]",
        [ParameterCode.Cards] = "{}",
    };
}
