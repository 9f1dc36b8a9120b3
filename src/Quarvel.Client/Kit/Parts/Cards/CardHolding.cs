namespace Quarvel.Client.Kit;

/// What a player has of a card. Without a level it has not been found yet.
/// `Copies`, `Needed`: Towards the next level; without a need no copies are shown.
public readonly record struct CardHolding(int Card, int Level = 0, int Copies = 0, int Needed = 0)
{
    public bool IsNew { get; init; }
    public bool CanGrow => Level > 0 && Copies >= Needed;

    /// The name of the arena where it can be found, as long as that is closed.
    public string? OpensAt { get; init; }
}
