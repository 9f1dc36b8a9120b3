using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// What this room adds to the hubs that everybody uses.
public static class BattleExtras
{
    extension(GameSingleton game)
    {
        public ClientInOutManager ClientInOutManager => Run.Get<ClientInOutManager>();
        public MapDatabaseManager MapDatabaseManager => Run.Get<MapDatabaseManager>();
    }
}
