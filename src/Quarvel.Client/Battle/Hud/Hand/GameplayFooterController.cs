namespace Quarvel.Client.Battle;

/// <summary>The counter at the bottom of the screen, with the hand on it.</summary>
public sealed class GameplayFooterController : Component
{
    public GameplayCardDeck gameplayCardDeck = null!;
}
