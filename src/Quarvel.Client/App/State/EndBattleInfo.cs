using Quarvel.Rules;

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

    /// The player's troops that did most damage, the hardest first.
    public int[] hardestHitters = [];

    /// The player has it already, but it still flies to his purse at home.
    public int GoldUnderWay => isIncreseGold ? winRewardData?.gold ?? 0 : 0;

    /// How it ended, if the player did not see it: home tells him.
    public BattleResult? unseenResult;

    public static EndBattleInfo Last
    {
        get => Engine.Run.Get<EndBattleInfo>();
        set => Engine.Run.Get<EndBattleInfo>() = value;
    }
}
