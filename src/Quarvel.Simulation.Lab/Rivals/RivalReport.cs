namespace Quarvel.Simulation.Lab;

/// Every two cards meet behind a guard each: who is good against whom, beside what the sheet says of it.
public static class RivalReport
{
    private const int Meetings = 3, Most = 12;

    public static void Print()
    {
        var cards = new SheetConfigManager().GetCardConfigDatas().Where(card => card is { Isenableingame: true, Manacost: > 0 }).ToArray();
        var gains = cards.AsParallel().AsOrdered().Select(card => cards.Select(other => Weigh(card, other)).ToArray()).ToArray();
        // Some are good against everybody, some are everybody's prey: only what is beyond that tells one pair from another.
        var strengths = gains.Select(row => row.Average()).ToArray();
        var weaknesses = cards.Select((_, other) => gains.Average(row => row[other])).ToArray();
        for (var i = 0; i < cards.Length; i++)
        {
            var rivals = cards
                .Select((other, j) => (Card: other, Gain: gains[i][j], Special: gains[i][j] - strengths[i] - weaknesses[j] + strengths.Average()))
                .Where(rival => rival.Card != cards[i]).OrderByDescending(rival => rival.Special).ToList();
            Console.WriteLine($"\n{cards[i].Id} {cards[i].Name}");
            Tell("says it beats", rivals.Where(rival => cards[i].Efficientagainst.Contains(rival.Card.Id)));
            Tell("beats", rivals.Take(Most));
            Tell("says it loses to", rivals.Where(rival => cards[i].Inefficientagainst.Contains(rival.Card.Id)));
            Tell("loses to", rivals.AsEnumerable().Reverse().Take(Most));
        }

        static void Tell(string what, IEnumerable<(CardConfigData Card, float Gain, float Special)> rivals) =>
            Console.WriteLine($"  {what,-17} {string.Join(", ", rivals.Select(rival => $"{rival.Card.Name} {rival.Card.Id} {rival.Gain:0.0} ({rival.Special:+0.0;-0.0})"))}");
    }

    /// In lamp-fire, from either side of the field.
    private static float Weigh(CardConfigData card, CardConfigData other) =>
        card.TROOPTYPE == TroopType.Spell && other.TROOPTYPE == TroopType.Spell ? 0
        : Enumerable.Range(1, Meetings).Average(seed => (Duel.Play(card, other, seed) - Duel.Play(other, card, seed)) / 2);
}
