namespace Quarvel.Protocol;

/// What a won battle gives; −1 stands for no pack.
public sealed class WinRewardData
{
    public int packId { get; set; }
    public int arena_From1 { get; set; }
    public int gold { get; set; }
    public int chikenWings { get; set; }

    public WinRewardData()
    {
    }

    public WinRewardData(int packId, int arena_From1, int gold)
    {
        this.packId = packId;
        this.arena_From1 = arena_From1;
        this.gold = gold;
    }
}
