namespace Quarvel.Simulation;

/// What a player's client learns from one snapshot.
public class SnapShotData
{
    public int FrameId { get; set; }
    public List<BaseGameEntity> Entities { get; } = [];
    /// Only the whole number of mana is filled.
    public List<PlayerResources> PlayerResources { get; } = [new(), new()];
    public Dictionary<int, BaseGameEntity> DicUIdToEntity { get; } = [];
    public bool[] isRetreating { get; } = new bool[2];
    /// Four card indices; −1 for a card that is not yet playable.
    public List<int> cardIndexesInHand_team0 { get; } = new(DataPacker.numOfCardInHand);
    public List<int> cardIndexesInHand_team1 { get; } = new(DataPacker.numOfCardInHand);
    /// Hero and hero skill of team 0, then of team 1.
    public int[] cooldownData { get; } = new int[4];
    public bool[] initCooldownData { get; } = new bool[4];

    // The client's own notes while it plays the snapshot.
    public float Time { get; set; }
    public bool IsInterpolated { get; set; }
    public bool lastSnap { get; set; }
    public DataType dataType { get; set; }
    public int processCount { get; set; }
    /// Whoever watches was away: what it shows for the first time has been there for a while.
    public bool followsAbsence { get; set; }
}
