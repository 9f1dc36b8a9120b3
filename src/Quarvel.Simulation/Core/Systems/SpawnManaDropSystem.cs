/*
 * Spawns mana drops one at a time, up to a configured limit, with uids from 250 to 255. Update
 * counts the delay down only while there is room, then picks a random place and the first free
 * uid. _manaDropUids holds the living drops; ManaDropDestroyed events take them out again, which
 * makes room for the next.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// Lets mana drops appear across the middle of the long field.
public class SpawnManaDropSystem : ISubSystem
{
    private const int ManaDropId = 10002;
    private const int FirstUid = 250;
    private const int LastUid = 255;
    private const float HalfWidth = BattleConfigs.OFFSET_X - 0.2f;
    private const float HalfHeight = 0.2f;

    private readonly BattleSimulator _battleSimulator;
    private readonly IRandomService _randomService;
    private readonly List<int> _manaDropUids = [];
    private readonly int maxManaDrop;
    private readonly float delayBetween2TimeSpawn;
    private float spawnDelay;

    public SpawnManaDropSystem(BattleSimulator battleSimulator, IRandomService randomService)
    {
        _battleSimulator = battleSimulator;
        _randomService = randomService;
        var config = battleSimulator.ConfigManager;
        delayBetween2TimeSpawn = config.GetSkillSpellValue(ManaDropId, SkillValueType.CooldownTime, 1);
        // The first drop has a delay of its own; later ones wait delayBetween2TimeSpawn.
        spawnDelay = config.GetSkillSpellValue(ManaDropId, SkillValueType.InitCooldownTime, 1);
        maxManaDrop = (int)config.GetSkillSpellValue(ManaDropId, SkillValueType.Count, 1);
        battleSimulator.eventBus.Subscribe<ManaDropDestroyed>(OnManaDropDestroyed);
    }

    public void OnManaDropDestroyed(ManaDropDestroyed e) => _manaDropUids.Remove(e.uid);

    public void Update(float dt)
    {
        // At the limit the delay stands still, so after a loss the rest of it must still run out.
        if (_manaDropUids.Count >= maxManaDrop)
            return;
        if (spawnDelay > 0)
        {
            spawnDelay -= dt;
            return;
        }
        // Set before the attempt, so a spawn that fails also waits the full delay before the next
        // try.
        spawnDelay = delayBetween2TimeSpawn;
        // Both numbers are drawn before a uid is sought, so each attempt takes two from the random
        // service, even if no uid is free.
        var x = _randomService.GetFloat(-HalfWidth, HalfWidth, true);
        var y = _randomService.GetFloat(-HalfHeight, HalfHeight, true);
        for (var uid = FirstUid; uid <= LastUid; uid++)
        {
            if (_battleSimulator.GetEntity(uid) is not null)
                continue;
            var drop = _battleSimulator.SpawnTroop(
                uid & 1, ManaDropId, uid, new Vector2(x, y), _battleSimulator.FrameCount,
                needValidate: false, isConsumeMana: false, isSpawnWithFormation: false);
            if (drop is not null)
                _manaDropUids.Add(uid);
            return;
        }
    }
}
