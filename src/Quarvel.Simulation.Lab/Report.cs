namespace Quarvel.Simulation.Lab;

/// The table for whoever tunes the balance.
public static class Report
{
    public static void Print(List<BattleResult> results, GameplayMode mode)
    {
        var names = new SheetConfigManager().GetCardConfigDatas().ToDictionary(card => card.Id, card => card.Name);
        var decided = results.Where(result => result.Winner is not null).ToList();

        Console.WriteLine($"{mode}: {results.Count} battles, {results.Count - decided.Count} drawn, {results.Sum(result => result.Errors.Count)} errors");
        foreach (var error in results.SelectMany(result => result.Errors).GroupBy(error => error.Split('\n')[0]).OrderByDescending(group => group.Count()).Take(5))
            Console.WriteLine($"  {error.Count()} x {error.First()}");
        Console.WriteLine($"Team 0 wins {100.0 * decided.Count(result => result.Winner == 0) / Math.Max(1, decided.Count):0.0} %");
        Console.WriteLine("Length in minutes: " + string.Join("  ", results
            .GroupBy(result => (int)(result.Frames * BattleConfigs.FRAME_DELTATIME / 60)).OrderBy(group => group.Key)
            .Select(group => $"{group.Key}-{group.Key + 1}: {100.0 * group.Count() / results.Count:0} %")));
        PrintPace([.. results.Select(result => result.Pace)]);

        Console.WriteLine($"\n{"card",-24}{"won %",8}{"battles",9}{"minutes",9}{"damage",9}{"played %",10}");
        var sides = decided.SelectMany(result => new[] { 0, 1 }.Select(team => (Deck: result.Decks[team], Won: result.Winner == team, Played: result.Played[team], Result: result)));
        foreach (var card in sides.SelectMany(side => side.Deck.Select(id => (Id: id, side.Won, IsPlayed: side.Played.Contains(id), side.Result))).GroupBy(side => side.Id).OrderByDescending(card => card.Average(side => side.Won ? 1 : 0)))
            Console.WriteLine($"{card.Key + " " + names.GetValueOrDefault(card.Key),-24}{100 * card.Average(side => side.Won ? 1 : 0),8:0.0}{card.Count(),9}" +
                $"{card.Average(side => side.Result.Frames) * BattleConfigs.FRAME_DELTATIME / 60,9:0.0}{card.Average(side => side.Result.Damage.GetValueOrDefault(card.Key)),9:0}{100 * card.Average(side => side.IsPlayed ? 1 : 0),10:0}");
    }

    private static void PrintPace(List<Pace> paces)
    {
        var frames = (double)paces.Sum(pace => pace.Frames);
        var pauses = paces.SelectMany(pace => pace.LongestPause).ToList();
        Console.WriteLine($"Two fighters or fewer {100 * paces.Sum(pace => pace.Calm) / frames:0} % of the time, seven or more in the lamp {50 * paces.Sum(pace => pace.Hoarding) / frames:0} %, "
            + $"a card of each side every {2 * frames * BattleConfigs.FRAME_DELTATIME / paces.Sum(pace => pace.Cards):0.0} s");
        Console.WriteLine($"The lamp stays full for {pauses.Average():0.0} s on average and {pauses.Max():0} s at most; more than 20 s in {100.0 * pauses.Count(pause => pause > 20) / pauses.Count:0.00} % of all sides");
    }
}
