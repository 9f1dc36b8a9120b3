namespace Quarvel.Simulation;

/// What a battle is made of. The sheets may be shared by many battles; decks and bots belong to this one alone.
public sealed record BattlePlan(BaseServerConfigManager Config, GameplayMode Mode, int MapId, DeckData Deck0, DeckData Deck1)
{
    public AIPlayer[] Bots { get; init; } = [];

    /// The same seed, sheets, decks and inputs give the same battle.
    public int Seed { get; init; } = Random.Shared.Next();

    public ILog Log { get; init; } = SilentLog.Instance;
}
