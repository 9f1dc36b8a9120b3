namespace Quarvel.Simulation;

public class CardData
{
    public int cardId { get; set; }
    public int cardLevel { get; set; }

    public CardData()
    {
    }

    public CardData(int cardId) => this.cardId = cardId;

    public CardData(int cardId, int cardLevel)
    {
        this.cardId = cardId;
        this.cardLevel = cardLevel;
    }
}
