/*
 * Fires a spread of projectiles in place of a single shot. CustomAttackBehavior schedules
 * CreateBullet for the action moment, and that callback aims at where the target stands by then
 * and spawns one projectile for each end point of the fan. The virtual getters supply count,
 * angle, range, speed and size, and GetDamageData splits the damage by the same count.
 */
namespace Quarvel.Simulation;

/// Throws a fan of seeds; close by, all of them hit.
public class Troop1009Entity : TroopEntity
{
    private const float RadiansToDegrees = 57.295776f;

    private Action<float>? createBullet;

    public virtual float GetBulletSize() => SkillValue(SkillValueType.ProjectileSize);

    public virtual int GetNumberOfBullet() => Math.Max(1, (int)SkillValue(SkillValueType.Count));

    public virtual float GetFireAngle() => SkillValue(SkillValueType.Angle);

    /// <summary>
    /// Seeds fly past the attack range by a fifth of it, but by 0.5 at least: a range of 2 gives
    /// 2.5, a range of 5 gives 6.
    /// </summary>
    public virtual float GetMaxRange()
    {
        var range = EntityStat.configData.Attackrange;
        return range + Math.Max(0.5f, 0.2f * range);
    }

    public virtual float GetProjectileSpeed() => EntityStat.configData.Projectilespeed;

    public override void CustomAttackBehavior() => _battleSimulator.AddCallback(this, GetActionmoment(), createBullet ??= CreateBullet);

    private void CreateBullet(float elapsedTimeFromStartOfFrame)
    {
        if (_battleSimulator.GetEntity(EnemyTargetuid) is not { } target)
            return;
        var toTarget = target.ActivePosition(Position) - Position;
        var aim = MathF.Atan2(toTarget.Y, toTarget.X) * RadiansToDegrees;
        var (range, speed, size) = (GetMaxRange(), GetProjectileSpeed(), GetBulletSize());
        foreach (var end in GameVector.GetListEndPos(Position, GetFireAngle(), aim, GetNumberOfBullet(), range))
        {
            var direction = GameVector.GetNormalizedDirectionVector(Position, end);
            _battleSimulator.SpawnProjectile(this, Position, false, direction, range / speed, speed, size);
        }
    }

    /// <summary>
    /// The count is at least 1, so the division holds; a target takes the full damage only if it is
    /// hit by the whole fan.
    /// </summary>
    public override DamageData GetDamageData(TroopType targetType, float delayDealDamage) =>
        new(EntityId, EntityStat.GetDamageValue(targetType) / GetNumberOfBullet(), delayDealDamage);
}
