using System.Numerics;
using System.Text.Json.Serialization;

namespace Quarvel.Simulation;

/// Extra priority for a place beside or against a certain card, or a group of cards.
public sealed class AIDeployComboBonus
{
    public int cardId { get; set; }
    public float priorityComboBonus { get; set; }
}

/// A place where a bot likes to put a card.
public sealed class AISpawnPosData
{
    public AISpawnPosEnum pos { get; set; }
    public int posWeight { get; set; }

    public bool airUnit { get; set; } = true;
    public bool groundUnit { get; set; } = true;
    public bool building { get; set; } = true;

    /// Below 0 the card's own priority counts.
    public float priority { get; set; } = -1;

    public Vector2 offset { get; set; }

    /// When there are any, one of them is drawn in place of the offset.
    public List<Vector2>? offsetList { get; set; }

    public List<AIDeployComboBonus> comboBonuses { get; set; } = [];

    /// Derived from the bonuses when a battle starts.
    [JsonIgnore]
    public Dictionary<int, float>? cardIdToPriorityComboBonus { get; set; }

    public AISpawnPosData()
    {
    }

    public AISpawnPosData(AISpawnPosEnum pos, int posWeight)
    {
        this.pos = pos;
        this.posWeight = posWeight;
    }

    /// Fills what the file leaves open, once the card and the groups are known.
    public void Init(BaseServerConfigManager configManager, float cardPriority)
    {
        if (priority < 0)
            priority = cardPriority;
        var bonuses = new Dictionary<int, float>();
        foreach (var bonus in comboBonuses)
        {
            int[] cardIds = bonus.cardId < AIPositionScoreSearchHelper.FirstGroupId
                ? [bonus.cardId]
                : configManager.GetAITargetGroupConfig(bonus.cardId)?.Cardids ?? [];
            foreach (var cardId in cardIds)
                bonuses[cardId] = Math.Max(bonus.priorityComboBonus, bonuses.GetValueOrDefault(cardId, float.MinValue));
        }
        cardIdToPriorityComboBonus = bonuses;
    }

    public float GetCardIdToPriorityComboBonus(int cardId) => cardIdToPriorityComboBonus?.GetValueOrDefault(cardId) ?? 0;
}
