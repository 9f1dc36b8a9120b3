/*
 * Plays 300 bot battles in parallel when it is constructed, with the seeds 1 to 300, and files the
 * quest deeds of both teams by whether the team won. Draw picks one of the fitting samples at
 * random, and may pick it again.
 */
using Quarvel.Simulation;
using Quarvel.Simulation.Lab;

namespace Quarvel.Server.Lab.Economy;

/// What battles add to quests. Bots play some hundred; nobody could wait for them all.
internal sealed class BattleSamples
{
    private const int Battles = 300;

    private readonly ILookup<bool, string> deeds;

    public BattleSamples() => deeds = ParallelEnumerable.Range(1, Battles).SelectMany(seed =>
    {
        var battle = new BotBattle(GameplayMode.BridgeOfDeath, seed, [AIBotId.AggressiveBot]);
        var winner = battle.Play().Winner;
        // Each battle gives two samples; without a winner among the two teams, both count as lost.
        return new[] { 0, 1 }.Select(team => (HasWon: winner == team, Deeds: RecordJson.Write(Account.Data.Rules.Quests.GetDeeds(battle.Statistics, team, winner == team))));
    }).ToLookup(sample => sample.HasWon, sample => sample.Deeds);

    public string Draw(Random random, bool hasWon) => deeds[hasWon].ElementAt(random.Next(deeds[hasWon].Count()));
}
