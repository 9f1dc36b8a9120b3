namespace Quarvel.Client.App;

/// What the lobby and the end screens want to know of the last battle.
public sealed class EndBattleInfo
{
    public bool isWin;
    public bool isIncreseTrophy;
    public bool isIncreseGold;
    public int winTrophyValue;
    public int loseTrophyValue;
    public WinRewardData? winRewardData;

    public static EndBattleInfo Last
    {
        get => Engine.Run.Get<EndBattleInfo>();
        set => Engine.Run.Get<EndBattleInfo>() = value;
    }
}
