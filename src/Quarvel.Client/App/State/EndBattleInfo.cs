namespace Quarvel.Client.App;

/// <summary>What the lobby and the end screens want to know of the last battle.</summary>
public sealed class EndBattleInfo
{
    public bool isWin;
    public bool isIncreseTrophy;
    public bool isIncreseGold;
    public int winTrophyValue;
    public int loseTrophyValue;
    public WinRewardData? winRewardData;
}
