using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Net;

namespace Quarvel.Client.Lobby;

/// Asks the server for an opponent.
internal static class MatchStart
{
    /// False when the player has to sign in first.
    public static bool Search(GameplayMode mode, GameplayScoreMode score)
    {
        if (!ServerLine.Now.IsLoggedIn)
        {
            Toast.Warn("TITLE_LOGIN_FIRST");
            return false;
        }
        if (!GameSingleton.Instance.MapDatabaseManager.ValidateData())
        {
            LogMessage.LogError("Data is missing!");
            return false;
        }
        MessageBus.Publish(new FindMatchEvent(mode, score, GameplayCacheData.Now.GetMatchMakingTime()));
        return true;
    }
}
