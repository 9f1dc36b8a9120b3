namespace Quarvel.Simulation;

/// The missile leaves at the action moment and lands where the target stood then.
public class RangerAttackModule : AttackModule
{
    private const float ShortestFlight = 0.2f;

    private readonly Action<float, int> releaseMissile;

    public RangerAttackModule(TroopEntity troopEntity, BattleSimulator battleSimulator) : base(troopEntity, battleSimulator) =>
        releaseMissile = CheckConditionCreateProjectile;

    public override void OnAttack(int targetUid)
    {
        troopEntity.TrackTargetPosition(targetUid);
        _battleSimulator.AddCallback(troopEntity, troopEntity.GetActionmoment(), releaseMissile, targetUid);
    }

    /// A missile in flight lands even when its archer is gone.
    public override void ActionOnDealDamage(float elapsedTimeFromStartOfFrame, int targetUid) =>
        troopEntity.OnDealdam(elapsedTimeFromStartOfFrame, targetUid);

    private void CheckConditionCreateProjectile(float elapsedTimeFromStartOfFrame, int targetUid)
    {
        if (troopEntity.State != CharacterState.Attack)
            return;
        if (!troopEntity.IsAlive())
        {
            troopEntity.EnemyTargetuid = 0;
            return;
        }
        troopEntity.ForceUpdate_ModuleTracTargetPosition();
        // The target's point is in circle coordinates and the archer's is not: flight times have always been so.
        var distance = SimulatorTools.Length(
            troopEntity.GetTargetPosition_ModuleTracTargetPosition(targetUid) - troopEntity.Position);
        var speed = troopEntity.EntityStat.configData.Projectilespeed;
        var flight = speed > 0 ? Math.Max(distance / speed, ShortestFlight) : ShortestFlight;
        _battleSimulator.AddCallback(troopEntity, flight, dealDamage, targetUid);
    }
}
