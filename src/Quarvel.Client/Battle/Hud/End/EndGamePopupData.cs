using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// How a battle ended, and what it brought.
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

    /// Trophies of the next arena.
    public int trophyThreshold;

    // Playground battles
    public int drumStickBefore, drumStickAfter;

    public bool isTestData;
}
