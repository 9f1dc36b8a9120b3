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

    extension(CacheTool)
    {
        public static GameplayCacheData gameplayCacheData => Run.Get<GameplayCacheData>();
        public static GameplayModeLocalData gameplayModeLocalData => Run.Get<GameplayModeLocalData>();
        public static HeroCooldownLocalData heroCooldownLocalData => Run.Get<HeroCooldownLocalData>();
    }
}
