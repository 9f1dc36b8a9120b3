using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// Who leads each side, and what that does for its cards.
public static class BattleHeroes
{
    private const int Aurel = 5, Dear = 5;

    /// A bot's is known once it has chosen its deck.
    public static int Of(bool isAlly) => isAlly ? GameSingleton.Instance.CardManager.CurrentDeck.HeroId : BattleSetup.Now.Opponent.heroID;

    /// Aurel makes the dear cards of his people a level better, not himself.
    public static bool MakeBetter(CardConfigData? card, bool isAlly) => card is { Manacost: >= Dear, TROOPTYPE: not TroopType.Hero } && Of(isAlly) == Aurel;
}
