using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

/// <summary>How a battle ended, and what it brought.</summary>
public record struct EndGamePopupData
{
    public GameState state;
    public GameplayScoreMode gameplayScoreMode;
    public bool isTutorialOver;
    public bool isPlayWithFriend;
    public ServerPlayerBriefData myData, opponentData;
    public WinRewardData? winRewardData;

    // Ranked battles
    public int trophyBefore, trophyAfter;

    /// <summary>Trophies of the next arena.</summary>
    public int trophyThreshold;

    // Playground battles
    public int drumStickBefore, drumStickAfter;

    /// <summary>There are keys for the won pack.</summary>
    public bool isCurrentBattleEnoughKey;

    public bool isTestData;
}
