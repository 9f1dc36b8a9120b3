/*
 * Gives a unit its search for enemies, its attack and its answer to damage. View and collision
 * tests work in circle coordinates, while IsInAttackRange compares shapes in field coordinates.
 * Attack notes the frame and then calls two hooks that are empty here, for subclasses to fill.
 * OnTakenDamage publishes the hit, lets damageManager act on it, lowers the hp and ends in
 * Retaliate, which can turn a unit without a target on its attacker.
 */
using System.Numerics;

namespace Quarvel.Simulation;

public partial class BaseGameEntity
{
    /// The point of this unit that counts for range tests from the reference point. Only castles have more than one.
    public virtual Vector2 ActivePositionInCirSystem(Vector2 refPosInCirSystem) => PositionInCirSystem;

    /// The same in field coordinates.
    public virtual Vector2 ActivePosition(Vector2 refPos) => Position;

    public virtual PickTargetModule PickTargetModuleForDealDamage => _pickTargetModule;

    public float GetCollisionRange() => EntityStat.configData.Collisionradius;

    /// <summary>
    /// Measured from the centre: radius 0.5 and view range 5 give 5.5.
    /// </summary>
    public virtual float GetViewRange() => EntityStat.configData.Collisionradius + EntityStat.configData.Viewrange;

    public virtual float GetBuildRange() => EntityStat.configData.Buildablerange;

    /// How many candidates a range query of this unit looks at.
    public virtual int GetTargetCount() => 100;

    public float SquareDistanceSelfToOtherEntity(BaseGameEntity other) => Vector2.DistanceSquared(Position, other.Position);

    public virtual bool HasEnemyInViewRange() => _pickTargetModule.HasEnemyInRange(this, GetViewRange(), false);

    /// The units of these lists are good for this tick only: the lists are used again in the next.
    public virtual List<BaseGameEntity> PickEnemyTargetsInRange(float range, bool trueSight) =>
        PickNearEnemiesInRange(ActivePositionInCirSystem(Vector2.Zero), range, true);

    public virtual List<BaseGameEntity> PickNearEnemiesInRange(Vector2 center, float range, bool trueSight) =>
        _pickTargetModule.GetListEntityInRange(center, 1 - TeamId, range, GetTargetCount(), trueSight);

    /// The nearest enemy that this unit can attack; of two equally near ones the one that has been in the battle longer.
    public virtual BaseGameEntity? PickNearestEnemyInRange(Vector2 center, float range, bool trueSight) =>
        _pickTargetModule.PickNearestEnemy(this, center, range, trueSight);

    /// <summary>
    /// Each side's active point is chosen as seen from the other, so a unit with several points,
    /// such as a castle, is not measured from its centre alone. A missing target is out of view.
    /// </summary>
    public bool IsInViewRange(BaseGameEntity? target) =>
        target is not null && _pickTargetModule.CheckTargetInCenterRange(
            ActivePositionInCirSystem(target.PositionInCirSystem),
            GetViewRange(),
            target.ActivePositionInCirSystem(PositionInCirSystem),
            target.GetCollisionRange());

    public bool IsInCollisionRange(Vector2 targetPosition, float targetCollisionRadius) =>
        _pickTargetModule.CheckTargetInCenterRange(
            ActivePositionInCirSystem(targetPosition), GetCollisionRange(), targetPosition, targetCollisionRadius);

    public virtual bool IsInAttackRange(BaseGameEntity target, bool stretching) =>
        CollideTool.CheckCollide_WorldCoordinate(
            Position, stretching ? stretchingAtkAreaShape : attackAreaShape, target.Position, target.colliderShape);

    /// <summary>
    /// The two masks must share a bit: an attacker with 5 can hit a unit with 4, but not one with
    /// 2. Distance is not tested here, so callers check the range themselves.
    /// </summary>
    public virtual bool CanAttack(BaseGameEntity? entity) =>
        entity is not null
        && (EntityStat.canAttackCharateristic & entity.EntityStat.selfCharacteristic) > 0
        && entity.IsTargetable(false);

    public virtual void ChangeStateToAttack() => _fsmController.OnAttack();

    public virtual void ChangeStateToEngage() => _fsmController.OnEngage();

    public virtual void OnChaseEnemy() => _fsmController.OnChaseEnemy();

    public virtual void OnTriggerEngage()
    {
    }

    public virtual void OnTriggerAttackState()
    {
    }

    public virtual void Attack()
    {
        // Set before the hooks, so that they can read the frame of this attack.
        StartAttackFrame = _battleSimulator.FrameCount;
        CustomAttackBehavior();
        LateCustomAttackBehavior();
    }

    public virtual void CustomAttackBehavior()
    {
    }

    public virtual void LateCustomAttackBehavior()
    {
    }

    /// Seconds from the start of an attack to its hit.
    public virtual float GetActionmoment() =>
        (EntityStat.artConfigData?.Actionmoment ?? 0) / GetAttckActionSpeed() * EntityStat.delayAttackDuration.BuffProportion;

    /// <summary>
    /// How many times faster than its artwork the attack plays, never below 1, so GetActionmoment
    /// can divide by it. Attackspeed 2 with a duration of 1 gives 2 and halves an action moment of
    /// 0.4 to 0.2; Attackspeed 0.5 still gives 1. Missing artwork or a duration of 0 also gives 1.
    /// </summary>
    public virtual float GetAttckActionSpeed()
    {
        var attackDuration = EntityStat.artConfigData?.Attackduration ?? 0;
        return attackDuration > 0 ? Math.Max(EntityStat.configData.Attackspeed / attackDuration, 1) : 1;
    }

    public virtual void OnTakenDamage(DamageData damageData)
    {
        // Published before the trigger below, which receives the data by reference and may change
        // the value that AddHp takes.
        _battleSimulator.eventBus.Publish(new TroopDealDamageEvent(damageData));
        // Set before AddHp, so that whatever runs on the loss of hp finds the sender of this hit.
        entityIdLastHit = damageData.FromUid;
        damageManager.Trigger(TriggerCondition.TakeDamage, ref damageData);
        // Keeps the latest moment within the frame: hits at 0.01, 0.03 and 0.02 leave 0.03. Hits
        // on a unit without hp do not move it.
        if (EntityStat.hp.workValue > 0 && damageData.elapsedTimeFromStartOfFrame > delayUpdateHpFromStartFrame)
            delayUpdateHpFromStartFrame = damageData.elapsedTimeFromStartOfFrame;
        AddHp(-damageData.Value);
        Retaliate(damageData.FromUid);
    }

    /// <summary>
    /// Called after AddHp, so it reads the state as the loss left it. A unit that has a target
    /// keeps it, and the listed states do not strike back.
    /// </summary>
    private void Retaliate(int attackerUid)
    {
        if (EnemyTargetuid > 0
            || State is CharacterState.Deploy or CharacterState.UnderControlled or CharacterState.Retreat or CharacterState.Dead)
            return;
        var attacker = _battleSimulator.GetEntity(attackerUid);
        // The attacker may be gone, since a missile lands without its archer. It must also stand
        // in the plain attack range, because this path starts the attack without a chase.
        if (attacker is null || !CanAttack(attacker) || !IsInAttackRange(attacker, false))
            return;
        // The target is set before the change of state, so that the attack state finds it.
        EnemyTargetuid = attackerUid;
        isLockingTarget = true;
        ChangeStateToAttack();
    }
}
