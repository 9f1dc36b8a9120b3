namespace Quarvel.Simulation;

/// Decides when the hit of an attack lands.
public abstract class AttackModule
{
    protected readonly TroopEntity troopEntity;
    protected readonly BattleSimulator _battleSimulator;
    // Made once: an attack allocates nothing.
    protected readonly Action<float, int> dealDamage;

    protected AttackModule(TroopEntity troopEntity, BattleSimulator battleSimulator)
    {
        this.troopEntity = troopEntity;
        _battleSimulator = battleSimulator;
        dealDamage = ActionOnDealDamage;
    }

    public abstract void OnAttack(int targetUid);

    /// The hit is lost when the attacker died or stopped attacking meanwhile.
    public virtual void ActionOnDealDamage(float elapsedTimeFromStartOfFrame, int targetUid)
    {
        if (troopEntity.State == CharacterState.Attack && troopEntity.IsAlive())
            troopEntity.OnDealdam(elapsedTimeFromStartOfFrame, targetUid);
    }
}
