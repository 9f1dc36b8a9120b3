namespace Quarvel.Simulation;

/// A card in a bot's hand: how much the bot wants to play it, and where.
public sealed class AICardConfig
{
    public int cardId { get; set; }
    public float priority { get; set; } = 10;
    public float defPriorityBonus { get; set; }
    public List<AISpawnPosData> preferOffensivePosList { get; set; } = [];
    public List<AISpawnPosData> preferDefensivePosList { get; set; } = [];

    public AICardConfig()
    {
    }

    public AICardConfig(int cardId, float priority)
    {
        this.cardId = cardId;
        this.priority = priority;
    }
}
