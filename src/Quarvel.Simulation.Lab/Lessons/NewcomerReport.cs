using Quarvel.Rules;

namespace Quarvel.Simulation.Lab;

/// How often newcomers win their first ranked battles, and against whom.
public static class NewcomerReport
{
    private const int Battles = 10;

    /// False when a battle logged an error.
    public static bool Print(int players)
    {
        var sheets = new GameSheets();
        var config = new SheetConfigManager(sheets);
        var rules = new GameRules(sheets, config);
        var isSound = true;
        Console.WriteLine($"{"won %",-18}{string.Concat(Enumerable.Range(1, Battles).Select(number => $"{number,5}"))}   trophies before the last");
        foreach (var learner in new[] { Learner.Slow, Learner.Beginner, Learner.Hasty, Learner.Experienced })
            foreach (var hero in new[] { 0, 1 })
            {
                var newcomers = Enumerable.Range(1, players).Select(seed => new Climber(config, rules, learner, hero, seed)).ToList();
                var played = newcomers.AsParallel().AsOrdered().Select(newcomer => newcomer.Begin(Battles)).ToList();
                Console.WriteLine($"{learner,-16}{hero,2}{string.Concat(Enumerable.Range(0, Battles).Select(number => $"{100.0 * played.Count(battles => battles[number].IsWon) / players,5:0}"))}{played.Average(battles => battles[^1].Trophies),10:0}");
                Tell("seconds", battle => battle.Seconds);
                Tell("first card", battle => battle.FirstCard);
                Tell("its cards", battle => battle.Cards);
                Tell("own hall lost %", battle => 100 * (1 - battle.OwnHall));
                Tell("its hall lost %", battle => 100 * (1 - battle.OtherHall));
                foreach (var bot in played.SelectMany(battles => battles).GroupBy(battle => battle.Bot).OrderByDescending(bot => bot.Count()))
                    Console.WriteLine($"    {bot.Key,-24}{100.0 * bot.Count() / players / Battles,4:0} % of the battles, won {100.0 * bot.Count(battle => battle.IsWon) / bot.Count(),3:0} %, {bot.Average(battle => battle.Seconds):0} s");
                foreach (var error in newcomers.SelectMany(newcomer => newcomer.Errors).Take(1))
                {
                    Console.WriteLine(error);
                    isSound = false;
                }

                void Tell(string what, Func<RankedBattle, float> value) =>
                    Console.WriteLine($"  {what,-16}{string.Concat(Enumerable.Range(0, Battles).Select(number => $"{played.Average(battles => value(battles[number])),5:0}"))}");
            }
        return isSound;
    }
}
