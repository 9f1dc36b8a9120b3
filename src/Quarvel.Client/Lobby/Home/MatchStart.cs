using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Lobby;

/// Asks the server for an opponent.
internal static class MatchStart
{
    /// False when the player has to sign in first.
    public static bool Search(GameplayMode mode, GameplayScoreMode score)
    {
        if (!CacheTool.isLoggedIn)
        {
            Toast.Warn("TITLE_LOGIN_FIRST");
            return false;
        }
        CacheTool.runningOffline = false;
        CacheTool.gameplayModeLocalData.SetGameMode(GameMode.PlayWithStranger);
        CacheTool.gameplayModeLocalData.SetGameplayMode(mode);
        CacheTool.gameplayModeLocalData.SetGameplayScoreMode(score);
        if (!GameSingleton.Instance.MapDatabaseManager.ValidateData())
        {
            LogMessage.LogError("Data is missing!");
            return false;
        }
        MessageBus.Publish(new FindMatchEvent(mode, score, CacheTool.gameplayCacheData.GetMatchMakingTime()));
        return true;
    }
}
