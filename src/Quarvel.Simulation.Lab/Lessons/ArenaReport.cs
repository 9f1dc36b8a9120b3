using Quarvel.Rules;

namespace Quarvel.Simulation.Lab;

/// What ranked battles are like from arena to arena, and what comes after some victories in a row.
public static class ArenaReport
{
    private const int LongestStreak = 5;

    /// False when a battle logged an error.
    public static bool Print(int players, int battles)
    {
        var sheets = new GameSheets();
        var config = new SheetConfigManager(sheets);
        var rules = new GameRules(sheets, config);
        var isSound = true;
        foreach (var learner in new[] { Learner.Slow, Learner.Beginner, Learner.Experienced })
        {
            var climbers = Enumerable.Range(1, players).Select(seed => new Climber(config, rules, learner, seed % 2, seed)).ToList();
            var lives = climbers.AsParallel().AsOrdered().Select(climber => climber.Climb(battles)).ToList();
            Console.WriteLine($"{learner,-12}{"there %",8}{"since",7}{"won %",7}{"seconds",9}{"own hall lost %",17}{"its hall lost %",17}   won % after 0 to {LongestStreak} victories in a row");
            foreach (var arena in lives.SelectMany(life => life).GroupBy(battle => battle.Arena).OrderBy(arena => arena.Key))
            {
                var firsts = lives.Select(life => life.FindIndex(battle => battle.Arena == arena.Key)).Where(first => first >= 0).ToList();
                var streaks = arena.ToLookup(battle => Math.Min(battle.Streak, LongestStreak), battle => battle.IsWon ? 100.0 : 0);
                Console.WriteLine($"  arena {arena.Key,-4}{100.0 * firsts.Count / players,8:0}{firsts.Average(),7:0}{arena.Average(battle => battle.IsWon ? 100 : 0),7:0}{arena.Average(battle => battle.Seconds),9:0}"
                    + $"{100 * (1 - arena.Average(battle => battle.OwnHall)),17:0}{100 * (1 - arena.Average(battle => battle.OtherHall)),17:0}   "
                    + string.Concat(Enumerable.Range(0, LongestStreak + 1).Select(streak => $"{streaks[streak].DefaultIfEmpty(double.NaN).Average(),5:0}")));
            }
            foreach (var error in climbers.SelectMany(climber => climber.Errors).Take(1))
            {
                Console.WriteLine(error);
                isSound = false;
            }
        }
        return isSound;
    }
}
