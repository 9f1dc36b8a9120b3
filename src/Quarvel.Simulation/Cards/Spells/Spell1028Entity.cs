/*
 * Rolls in a straight line along Y, driven by its own Update rather than by an act. After a start
 * delay it moves in small steps and tests for contact after each; OnCheckCollision hits a target
 * once and remembers it in damagedTargets. At the field's edge, or when the travel time is up,
 * OnDestroy spawns the remains and sets the hp to 0.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// A cheese that rolls straight ahead, over or past everybody, and leaves a wedge where it stops.
public class Spell1028Entity : BaseSkillEntity
{
    private const int precisionValue = 5;
    private const int Remains = 10282;
    private const float StartDelay = 0.5f;
    private const float HitDelay = 0.1f;

    private readonly List<int> damagedTargets = [];
    private Vector2 moveDir;
    private float moveSpeedValue;
    private float damageRadius;
    private float currentTravelTime;
    private float maxTravelTime;
    private float delayBeforeStart = StartDelay;
    private bool isDestroyed;

    public override void Init(BattleSimulator simulator)
    {
        base.Init(simulator);
        moveDir = TeamId == 0 ? Vector2.UnitY : -Vector2.UnitY;
        moveSpeedValue = OwnValue(SkillValueType.ProjectileSpeed);
        maxTravelTime = OwnValue(SkillValueType.Duration);
        damageRadius = GetCollisionRange();
    }

    public override float GetSelfDestructionDelay() => OwnValue(SkillValueType.LifeTime);

    public override float GetViewRange() => damageRadius;

    public override int GetTargetCount() => 100;

    public override void Update(float dt)
    {
        if (isDestroyed)
            return;
        base.Update(dt);
        delayBeforeStart -= dt;
        if (delayBeforeStart > 0)
            return;
        // Five short steps in place of one keep a fast roll from jumping over a target: at speed
        // 10 and a dt of 0.05 each step is 0.1 long, not 0.5.
        for (var step = 0; step < precisionValue; step++)
        {
            if (Math.Abs(Position.Y) >= BattleConfigs.OFFSET_Y)
            {
                OnDestroy();
                // Without the return, the time check below could call OnDestroy again and spawn a
                // second wedge.
                return;
            }
            Position = Field.Clamp(Position + moveDir * (dt / precisionValue * moveSpeedValue));
            var enemies = PickEnemyTargetsInRange(damageRadius, true);
            for (var i = enemies.Count - 1; i >= 0; i--)
                OnCheckCollision(enemies[i]);
        }
        if (currentTravelTime >= maxTravelTime)
            OnDestroy();
        else
            currentTravelTime += dt;
    }

    private void OnCheckCollision(BaseGameEntity target)
    {
        // The 0.7 limit delays contact along the path: with a radius of 1 an enemy 0.9 ahead is
        // passed over but not remembered, so later steps test him again.
        if (!CanAttack(target) || damagedTargets.Contains(target.EntityId)
            || Math.Abs(target.Position.Y - Position.Y) > 0.7f * damageRadius)
            return;
        damagedTargets.Add(target.EntityId);
        if (target.TroopType is TroopType.Castle or TroopType.Tower)
        {
            var value = target.TroopType == TroopType.Tower ? EntityStat.castleDamage.workValue : EntityStat.damage.workValue;
            target.OnTakenDamage(new DamageData(EntityId, value, 0));
            return;
        }
        // Halfway between forward and sideways: rolling toward positive Y with the target at a
        // greater X gives about (0.71, 0.71). A target exactly in line goes to negative X.
        var aside = Vector2.Normalize(moveDir + (target.Position.X > Position.X ? Vector2.UnitX : -Vector2.UnitX));
        target.TakeEffect(new KnockbackEffect(
            target, this, 3 * damageRadius, aside, OwnValue(SkillValueType.KnockBackDistance), OwnValue(SkillValueType.KnockBackDuration)));
        target.OnTakenDamage(new DamageData(EntityId, EntityStat.damage.workValue, HitDelay));
    }

    private void OnDestroy()
    {
        isDestroyed = true;
        new SpawnEntityBlock().SpawnSummon(_battleSimulator, Remains, cardLevel, 1, TeamId, Position, true);
        SetHp(0);
    }
}
