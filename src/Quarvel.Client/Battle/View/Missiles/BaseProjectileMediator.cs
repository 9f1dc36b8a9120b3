using System.Numerics;

namespace Quarvel.Client.Battle;

/// Has a fixed line and wants to know it.
public interface IProjectileAddtionAttribute
{
    void Init(Vector3 startPos, Vector3 targetPos);
}

/// A missile that the client lets fly; the simulation decides what it does.
public abstract class BaseProjectileMediator
{
    private const float ShortestFlight = 0.01f;

    protected readonly ProjectileMediatorData projData;
    protected readonly SceneObject? projectile;
    protected readonly Vector3 startPos;
    protected readonly GameEntity? targetEntity;
    protected Vector3 targetPos;
    protected float projCountdown;

    private readonly float reversedProjDur;

    protected BaseProjectileMediator(ProjectileMediatorData projData, bool createProjEntity)
    {
        this.projData = projData;
        (targetPos, targetEntity, startPos) = (projData.targetPos, projData.targetEntity, projData.startPos);
        // A shot without a way to go still lands.
        projCountdown = Math.Max(ShortestFlight, projData.projDuration);
        reversedProjDur = 1 / projCountdown;
        projectile = Pool.Spawn(Block.objectPath, null, startPos);
        projectile?.Get<IProjectileAddtionAttribute>()?.Init(startPos, targetPos);
        if (createProjEntity) Contexts.sharedInstance.game.CreateEntity().AddProjectile(this);
    }

    /// Still on its way.
    public virtual bool IsActive => projCountdown > 0;

    protected CharacterAttributeBlock Block => projData.projectileBlock!;

    /// From 0 to 1.
    protected float Progress => Math.Min(1, 1 - projCountdown * reversedProjDur);

    public void OnUpdate(float dt)
    {
        projCountdown -= dt;
        UpdateProjectilePos(dt);
        if (projCountdown > 0) return;
        PlayBehitOnTarget();
        if (projectile is null) return;
        if (Block.value3 > 0) Pool.Recycle(projectile, Block.value3);
        else Pool.Recycle(projectile);
    }

    protected abstract void UpdateProjectilePos(float dt);

    /// Follows the target; if that is gone, the shot goes where it was last.
    protected virtual Vector3 GetTargetPos()
    {
        if (targetEntity is { isEnabled: true, hasTroopView: true, hasView: true }) targetPos = targetEntity.troopView.instance.GetCharacterPartPosition(CharacterPartType.BehitPos, startPos - targetEntity.view.instance.BodyPosition);
        else if (projData.targetMediator is { } target) targetPos = target.GetCharacterPartPos(Block.characterPart);
        return targetPos;
    }

    protected virtual void PlayBehitOnTarget()
    {
        if (projData.beHitEffectBlocks is not null) SpawnHits(targetPos);
        else if (projData.targetMediator is { } target) projData.casterMediator?.PlayBehitOnTarget(targetPos, target, true);
    }

    protected void SpawnHits(Vector3 at)
    {
        foreach (var block in projData.beHitEffectBlocks ?? []) Pool.Spawn(block.objectPath, null, at);
    }

    /// Missiles are painted looking to the right; to the left they fly mirrored, not on their backs.
    protected void PointAlong(Vector3 way)
    {
        if (projectile is null || way == default) return;
        projectile.Transform.LocalAngles = new(0, 0, MathF.Atan2(way.Y, way.X) * (180 / MathF.PI));
        projectile.Transform.LocalScale = new(1, projData.targetPos.X < startPos.X ? -1 : 1, 1);
    }
}
