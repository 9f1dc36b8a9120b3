/*
 * Schedules the hit 0.1 seconds after the action moment, unless the target is present but not
 * targetable; the inherited dealDamage checks the attacker again when it is due.
 */
namespace Quarvel.Simulation;

public class MeleeAttackModule(TroopEntity troopEntity, BattleSimulator battleSimulator)
    : AttackModule(troopEntity, battleSimulator)
{
    private const float BlowAfterActionMoment = 0.1f;

    public override void OnAttack(int targetUid)
    {
        if (_battleSimulator.GetEntity(targetUid) is { } target && !target.IsTargetable(false))
            return;
        _battleSimulator.AddCallback(troopEntity, troopEntity.GetActionmoment() + BlowAfterActionMoment, dealDamage, targetUid);
    }
}
