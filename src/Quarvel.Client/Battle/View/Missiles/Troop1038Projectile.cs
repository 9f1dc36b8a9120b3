/*
 * A marble that flies like a plain StraightProjectileMediator but starts a second flight when it
 * hits. While it is under way, UpdateProjectilePos watches the thrower's entity for the uid of the
 * next target. PlayBehitOnTarget then sends a new plain projectile to that target, or to a random
 * point nearby if no positive uid came. Being plain, the second one does not bounce again.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// The juggler's marble bounces once, to whom the simulation chose or somewhere near.
public sealed class Troop1038Projectile(ProjectileMediatorData projData, bool createProjEntity) : StraightProjectileMediator(projData, createProjEntity)
{
    private const int Juggler = 1038;
    private const float FurthestBounce = 1.5f, ShortestBounce = 0.2f;

    private readonly GameEntity? _troop1038Entity = projData.casterMediator?.SelfEntity;
    private readonly int _sourceUid = projData.casterMediator?.SelfEntity is { hasEntityUID: true } juggler ? juggler.entityUID.entityUID : 0;
    private int _extraTargetUid;

    protected override void UpdateProjectilePos(float dt)
    {
        base.UpdateProjectilePos(dt);
        // The first value other than 0 is kept. The uid is compared with the one from the launch,
        // so an entity that meanwhile carries another uid is not read.
        if (_extraTargetUid == 0 && _troop1038Entity is { isEnabled: true, hasEntityUID: true, hasEntityData: true } juggler && juggler.entityUID.entityUID == _sourceUid) _extraTargetUid = juggler.entityData.value.customValue;
    }

    protected override void PlayBehitOnTarget()
    {
        CreateNextProjectile();
        base.PlayBehitOnTarget();
    }

    private void CreateNextProjectile()
    {
        var speed = Math.Max(1, GameSingleton.Instance.CardManager.GetCardConfigData(Juggler)?.Projectilespeed ?? 0);
        var (next, end) = ((GameEntity?)null, targetPos);
        if (_extraTargetUid > 0)
        {
            next = Contexts.sharedInstance.game.GetEntityWithEntityUID(_extraTargetUid);
            // A chosen target that is gone means no bounce at all, not a random one.
            if (next is not { isEnabled: true, hasView: true }) return;
            end = next.view.instance.BodyPosition;
        }
        else
        {
            var (sin, cos) = MathF.SinCos(Random.Shared.NextSingle() * MathF.Tau);
            // The square root spreads the points evenly over the disc instead of crowding them at
            // its middle.
            end += new Vector3(cos, sin, 0) * (FurthestBounce * MathF.Sqrt(Random.Shared.NextSingle()));
        }
        // A random bounce is timed as if it went the full 1.5: speed 5 gives 0.3 seconds, speed 10
        // gives 0.15, raised to 0.2.
        var seconds = Math.Max(ShortestBounce, (next is null ? FurthestBounce : Vector3.Distance(end, targetPos)) / speed);
        _ = new StraightProjectileMediator(new(projData.casterMediator!, next, seconds, targetPos, end) { projectileBlock = Block }, true);
    }
}
