/*
 * Turns an attack's action moment into a projectile and a delayed hit. It takes the oldest aim
 * from `targetPosition`, finds the enemy, and works out one travel time that both the hit and the
 * projectile get, so that they arrive together. The enemy and its place are left in fields for
 * `CreateBehit` and `CreateProjectile`, so these must be set before either is called.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Throws something; the hit lands when that arrives.
public class BaseRangerTroopViewController : BaseTroopViewController
{
    protected GameEntity? enemy;
    protected Vector3 enemyPos;

    public override void OnActionMoment()
    {
        base.OnActionMoment();
        // One aim is used up per action moment. Without one there is no hit, though the base call
        // has already played the attack sound.
        if (!targetPosition.TryDequeue(out enemyPos))
        {
            LogMessage.Log("Troop >>> nonetarget 2!");
            return;
        }
        var enemyId = entity!.entityData.value.enemyId;
        enemy = contexts.game.GetEntityWithEntityUID(enemyId);
        var speed = cardConfig?.Projectilespeed ?? 0;
        // A distance of 6 at speed 12 takes 0.5 seconds. No speed or no card means a hit without
        // delay, and no division by zero.
        var travel = speed > 0 ? Vector3.Distance(GetProjectileStartPosition(), enemyPos) / speed : 0;
        CreateBehit(travel);
        CreateProjectile(GetProjectileStartPosition(), enemyPos.AsVector2(), travel, speed);
    }

    protected virtual void CreateBehit(float projectileTravelTime)
    {
        // Copied, because the next attack may overwrite the fields before this timer runs out.
        var (target, hitPlace) = (enemy, enemyPos);
        contexts.game.CreateEntity().AddBeHit([enemy?.entityUID.entityUID ?? 0], projectileTravelTime);
        contexts.game.CreateEntity().AddTimerAction(projectileTravelTime, () =>
        {
            PlaySFX(TroopSoundId.HitTarget);
            // The target may have gone during the flight, so it is checked only now; the sound
            // plays regardless.
            if (cardConfig is not { Damageradius: > 0 and var radius } || target is not { isEnabled: true, hasTransform: true, hasTroopView: true }) return;
            EffectCasterSystem.Existing?.Cast(VFXId.aoeIndicator, target.troopView.instance.GetCharacterPartPosition(CharacterPartType.OnGround, new(hitPlace.X - target.transform.Place.X, 0, 0)))?.Transform.LocalScale = new(radius, radius, 1);
        });
    }

    protected virtual Vector3 GetProjectileStartPosition() => GetCharacterMediator()?.GetCharacterPartPos(CharacterPartType.AttackPos) ?? Position;

    protected virtual void CreateProjectile(Vector3 startPosition, Vector2 targetPosition, float travelTime, float projectileSpeed)
    {
        if (GetSourceAttackMediator() is { IsActive: true } thrower) thrower.CreateProjectileInGame(enemy, travelTime, startPosition, new(targetPosition, 0));
    }
}
