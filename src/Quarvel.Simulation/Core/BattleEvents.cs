namespace Quarvel.Simulation;

// What units and systems tell each other on the simulator's event bus.

public readonly record struct SpawnTroopEvent(int id, int teamId, TroopType troopType, Rarity troopRarity, int manaCost);

public readonly record struct DestroyTroopEvent(int teamId, int id);

public readonly record struct RetreatEvent(int teamId);

public readonly record struct TroopDealDamageEvent(DamageData damageData);

public readonly record struct GameOverEvent(BattleStatisticData statisticData);

/// The battle time counts in frames, whatever its name says.
public readonly record struct BattleStatisticData(int winTeamId, int battleTimeInSeconds);

public readonly record struct HeroDeployToBattleField(int teamId, int heroUId);

public readonly record struct HeroBackToCastleEvent(int teamId, bool isDead);

public readonly record struct ManaDropDestroyed(int uid);
