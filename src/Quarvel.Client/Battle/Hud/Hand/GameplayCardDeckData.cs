using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// The deck of this battle, as the snapshots count its cards.
public sealed class GameplayCardDeckData
{
    public const int HeroIndex = 1;

    private const int HeroSkillIndex = 2, FirstCardIndex = 3;

    private Dictionary<int, int>? cardIndexToCardId;

    public CardDeckData cardDeckData = new();

    /// The snapshot that the hand shows.
    public int lastUpdateDeckInHandFrame = -1;

    public int GetCardId(int cardIndex) => (cardIndexToCardId ??= Count())[cardIndex];

    private Dictionary<int, int> Count()
    {
        var cards = new Dictionary<int, int> { [HeroIndex] = cardDeckData.HeroId, [HeroSkillIndex] = cardDeckData.HeroId + GameplayGeneralVariables.HERO_SKILL_ID_OFFSET };
        for (var i = 0; i < cardDeckData.CardList.Count; i++) cards[i + FirstCardIndex] = cardDeckData.CardList[i];
        return cards;
    }
}
