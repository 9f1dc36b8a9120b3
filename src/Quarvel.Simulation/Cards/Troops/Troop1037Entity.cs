/*
 * Damages the attackable enemies along a line in place of a single target. The attack schedules
 * DelayDealdamage 0.2 after the action moment, and the ray is aimed only then, from the positions
 * of that moment. OnDealdam is empty, which leaves the damage to the ray.
 */
namespace Quarvel.Simulation;

/// His ray hurts everybody on its line.
public class Troop1037Entity : BaseRangerTroopEntity
{
    private const float RayDelay = 0.2f;

    private float projectileDistance;
    private float projectileSize;
    private Action<float>? delayDealdamage;

    public override void OnDeployComplete()
    {
        base.OnDeployComplete();
        projectileDistance = SkillValue(SkillValueType.Distance);
        projectileSize = SkillValue(SkillValueType.ProjectileSize);
    }

    public override void CustomAttackBehavior() =>
        _battleSimulator.AddCallback(this, GetActionmoment() + RayDelay, delayDealdamage ??= DelayDealdamage);

    public override void OnDealdam(float elapsedTimeFromStartOfFrame, int targetUid)
    {
    }

    private void DelayDealdamage(float elapsedTimeFromStartOfFrame)
    {
        // Losing the target in the meantime cancels the whole ray, for others on the line as well.
        if (_battleSimulator.GetEntity(EnemyTargetuid) is not { } target || !target.IsTargetable(false))
            return;
        // The target gives only the direction; the length is projectileDistance, however near the
        // target stands.
        var end = Position + GameVector.GetNormalizedDirectionVector(Position, target.ActivePosition(Position)) * projectileDistance;
        var victims = _pickTargetModule.GetListEntities(Position, end, 1 - TeamId, projectileSize);
        for (var i = victims.Count - 1; i >= 0; i--)
            if (CanAttack(victims[i]))
                victims[i].OnTakenDamage(GetDamageData(victims[i].TroopType, 0));
    }
}
