/*
 * Turns one attack into a fan of seeds around the line to the target. CreateProjectile asks
 * GameVector for the end points, using the bullet count, angle and range from the helpers below,
 * and sends one projectile without a fixed target to each. The seeds fly their full range and stop
 * early on touching an enemy, so the distance to the target does not shorten the flight.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

/// The sower throws a whole handful: each seed flies on until it touches somebody.
public sealed class Troop1009ViewController : BaseRangerTroopViewController
{
    private const float RadiansToDegrees = 180 / MathF.PI, Scatter = 0.1f, LeastExtraRange = 0.5f, ExtraRange = 0.2f;

    private static readonly CharacterAttributeBlock Seed = new()
    {
        characterAttributeType = CharacterAttributeType.ProjectileBlock, objectPath = "Prefabs/Missiles/Seeds", characterPart = CharacterPartType.BehitPos,
    };

    protected override void CreateProjectile(Vector3 startPosition, Vector2 targetPosition, float travelTime, float projectileSpeed)
    {
        if (characterMediator is not { } sower || projectileSpeed <= 0) return;
        var here = Position.AsVector2();
        var way = targetPosition - here;
        var ends = GameVector.GetListEndPos(here, GetFireAngle(), MathF.Atan2(way.Y, way.X) * RadiansToDegrees, GetNumberOfBullet(), GetMaxRange());
        // The direction to the first end serves all seeds, which start up to 0.1 further along it
        // so that they don't leave as one.
        var direction = new Vector3(GameVector.GetNormalizedDirectionVector(here, ends[0]), 0);
        // Some fall at once.
        poolService.Spawn("Prefabs/Hits/Crumbs", null, startPosition);
        foreach (var end in ends)
        {
            // Time is full range over speed, which is why a speed of 0 was turned away above.
            var shot = new ProjectileMediatorData(sower, null, GetMaxRange() / projectileSpeed, startPosition + direction * (Random.Shared.NextSingle() * Scatter), new(end, 0))
            {
                stopWhenCollideTarget = true, enemyTeamID = 1 - entity!.entityData.value.teamId, projectileSize = SkillValue(SkillValueType.ProjectileSize),
            };
            sower.CreateProjectile(Seed, new(Seed, shot));
        }
    }

    /// <summary>
    /// At least one is asked for, since CreateProjectile reads the first end.
    /// </summary>
    private int GetNumberOfBullet() => Math.Max(1, (int)SkillValue(SkillValueType.Count, BattleConfigs.FullLevel));
    private float GetFireAngle() => (int)SkillValue(SkillValueType.Angle, BattleConfigs.FullLevel);

    private float GetMaxRange()
    {
        var range = cardConfig?.Attackrange ?? 0;
        // Range 2 becomes 2.5, because a fifth of it is less than 0.5; range 5 becomes 6.
        return range + Math.Max(LeastExtraRange, ExtraRange * range);
    }
}
