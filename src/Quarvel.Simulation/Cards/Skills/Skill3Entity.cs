/*
 * Throws one projectile from the hero toward the spot where the skill was placed. Init loads the
 * values at the hero's level, CustomAttackBehavior finds the start point and spawns the blade, and
 * GetDamageData gives the same damage whatever the target's type.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// A blade flies from the duellist through the chosen point and everybody on its way.
public class Skill3Entity : BaseSkillEntity
{
    private const float Reach = 12;

    private int skillLevel;
    private float damage;
    private float projectileSpeed;
    private float projectileSize;

    public override void Init(BattleSimulator simulator)
    {
        base.Init(simulator);
        skillLevel = GetHeroLevel();
        damage = OwnValue(SkillValueType.Damage);
        projectileSpeed = OwnValue(SkillValueType.ProjectileSpeed);
        projectileSize = OwnValue(SkillValueType.ProjectileSize);
    }

    public override int GetSkillLevel() => skillLevel;
    public override float GetSelfDestructionDelay() => OwnValue(SkillValueType.LifeTime);

    public override void CustomAttackBehavior()
    {
        if (FindThrower() is not { } thrower)
            return;
        var direction = GameVector.GetNormalizedDirectionVector(thrower.Position, Position);
        // The flight time is Reach / speed, so the blade covers 12 units at any speed: at 8 it
        // flies 1.5 seconds. The checks keep out a division by zero and a blade without a
        // direction.
        if (direction != Vector2.Zero && projectileSpeed > 0)
            _battleSimulator.SpawnProjectile(this, thrower.Position, true, direction, Reach / projectileSpeed, projectileSpeed, projectileSize);
    }

    /// <summary>
    /// A hero on the castle throws from the castle's position; otherwise he is looked up by uid,
    /// and null means no blade.
    /// </summary>
    private BaseGameEntity? FindThrower()
    {
        var castle = _battleSimulator.GetCastle(TeamId);
        return castle.isHeroStandOnCastle ? castle : _battleSimulator.GetEntity(castle.currentHeroUid);
    }

    public override DamageData GetDamageData(TroopType targetType, float delayDealDamage) => new(EntityId, damage, delayDealDamage);
}
