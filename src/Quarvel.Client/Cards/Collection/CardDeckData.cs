/*
 * Holds one deck, and copies it so that a change to the copy's cards leaves the deck as it was.
 */
namespace Quarvel.Client.Cards;

/// A hero and the cards that follow it, in slot order.
public sealed class CardDeckData
{
    public int Id { get; set; }
    public int HeroId { get; set; }
    public bool useHeroCardIngame { get; set; }
    public bool useHeroSkillIngame { get; set; }
    public List<int> CardList { get; set; } = [];

    public CardDeckData() { }

    public CardDeckData(int id, List<int> cardList, int heroId) => (Id, CardList, HeroId) = (id, cardList, heroId);

    public CardDeckData Copy()
    {
        var copy = (CardDeckData)MemberwiseClone();
        // MemberwiseClone copies only the reference, so without a list of its own the copy would
        // share its cards with this deck.
        copy.CardList = [.. CardList];
        return copy;
    }
}
