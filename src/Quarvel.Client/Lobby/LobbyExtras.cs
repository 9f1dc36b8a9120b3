using Quarvel.Client.App;

namespace Quarvel.Client.Lobby;

/// What this room adds to the hubs that everybody uses.
public static class LobbyExtras
{
    extension(GameSingleton game)
    {
        public LeaderBoardManger LeaderBoardManger => Run.Get<LeaderBoardManger>();
    }
}
