using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// <summary>What the run remembers from battle to battle.</summary>
public static class BattleRecords
{
    extension(CacheTool)
    {
        public static GameplayModeLocalData gameplayModeLocalData => Run.Get<GameplayModeLocalData>();
        public static HeroCooldownLocalData heroCooldownLocalData => Run.Get<HeroCooldownLocalData>();
    }
}
