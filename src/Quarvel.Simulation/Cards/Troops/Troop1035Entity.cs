/*
 * Turns each shot into a summon at the place aimed at. CustomAttackBehavior remembers the target's
 * position and schedules TrySpawnChildrens for the landing, while the empty OnDealdam keeps the
 * hit from hurting.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// Her shots hurt nobody: where they land, somebody gets up.
public class Troop1035Entity : BaseRangerTroopEntity
{
    private const float ShortestFlight = 0.2f;

    private Summons summons = null!;
    private Vector2? cacheEnemyPos;

    public override void OnDeployComplete()
    {
        base.OnDeployComplete();
        summons = new Summons(this, _battleSimulator, CardId);
    }

    public override void OnDealdam(float elapsedTimeFromStartOfFrame, int targetUid)
    {
    }

    public override void CustomAttackBehavior()
    {
        base.CustomAttackBehavior();
        // If the target is gone, a position still held from an earlier shot serves instead; with
        // neither, nothing is scheduled.
        if (_battleSimulator.GetEntity(EnemyTargetuid) is { } target)
            cacheEnemyPos = target.ActivePosition(Position);
        if (cacheEnemyPos is not { } landing)
            return;
        var flight = SimulatorTools.Length(landing - Position) / EntityStat.configData.Projectilespeed;
        _battleSimulator.AddCallback(this, GetActionmoment() + Math.Max(ShortestFlight, flight), TrySpawnChildrens);
    }

    private void TrySpawnChildrens(float elapsedTimeFromStartOfFrame)
    {
        // Dying or leaving the attack state before the landing cancels the summon.
        if (State != CharacterState.Attack || !IsAlive() || cacheEnemyPos is not { } landing)
            return;
        summons.Spawn(landing);
        cacheEnemyPos = null;
    }
}
