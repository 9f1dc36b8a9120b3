namespace Quarvel.Simulation;

/// Extra priority for a group of cards.
public sealed class AIBoostData
{
    public int boostedGroupId { get; set; }
    public AIPlayStyle boostedPlayStyle { get; set; }
    public AISpawnPosEnum boostedSpawnPos { get; set; }
    public float boostPriority { get; set; }
}

/// A bot as its file describes it: its cards, what it prefers, and the tree that decides when it acts.
public sealed class AISavedData
{
    public bool hasBuildingLimit { get; set; }
    public int buildingLimit { get; set; } = 5;
    public int bonusForBridgeInvationOption { get; set; } = 40;
    public int minBridgeStrategyPercent { get; set; } = 70;
    public int maxBridgeStrategyPercent { get; set; } = 95;
    public List<AIBoostData> boostDatas { get; set; } = [];
    public List<AICardConfig> deck { get; set; } = [];
    public AINodeStructure aiTreeStructure { get; set; } = new(AINodeType.RepeatNode);

    /// The built-in bot of that id, a new one on every call.
    public static AISavedData Load(AIBotId bot) => SheetReader.Read<AISavedData>(File.ReadAllText(GameFiles.Bot(bot)));
}
