namespace Quarvel.Client.Battle;

/// The counter at the bottom of the screen, with the hand on it.
public sealed class GameplayFooterController : Component
{
    public GameplayCardDeck gameplayCardDeck = null!;
}
