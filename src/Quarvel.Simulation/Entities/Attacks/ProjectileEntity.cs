/*
 * Moves a bullet in small steps and damages enemies that it touches, each at most once. Update
 * takes up to five steps per frame and calls CheckCollision after each, which passes new targets
 * to OnDealDamage. The bullet ends at its first hit unless it can go through targets, or when its
 * travel time is over; isActivate never becomes true again.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// A free-flying bullet that hits whatever it crosses. It is no unit and not part of snapshots.
public class ProjectileEntity(
    BattleSimulator battleSimulator,
    TroopEntity sourceEntity,
    Vector2 startPosition,
    float travelTime,
    float projectileSpeed,
    float projectileSize,
    Vector2 direction,
    bool canThroughTargets)
{
    /// <summary>
    /// Several short steps keep a fast bullet from jumping over a target between two tests.
    /// </summary>
    private const int StepsPerFrame = 5;
    private const float StepTime = BattleConfigs.FRAME_DELTATIME / StepsPerFrame;

    private readonly int teamdId = sourceEntity.TeamId;
    private readonly List<int> targetsTakenDamage = [];
    /// <summary>
    /// Steps left, rounded up: a flight of 2.5 frames gives 13, taken as 5, 5 and 3.
    /// </summary>
    private int totalStep = (int)MathF.Ceiling(travelTime / BattleConfigs.FRAME_DELTATIME * StepsPerFrame);
    private float timeTracking;

    public bool isActivate { get; private set; } = true;
    public Vector2 position { get; private set; } = startPosition;

    public void Update(float dt)
    {
        if (!isActivate)
            return;
        var steps = Math.Min(totalStep, StepsPerFrame);
        for (var step = 0; step < steps && isActivate; step++)
        {
            position += direction * (StepTime * projectileSpeed);
            CheckCollision();
        }
        totalStep -= steps;
        // Compares the time before this frame. With 2.5 frames of flight, the fourth update sees 3
        // frames and ends the bullet.
        if (timeTracking > travelTime)
            isActivate = false;
        timeTracking += dt;
    }

    protected virtual void OnDealDamage(BaseGameEntity target)
    {
        targetsTakenDamage.Add(target.EntityId);
        // The damage is asked of the source at the moment of the hit, not at the launch.
        target.OnTakenDamage(sourceEntity.GetDamageData(target.TroopType, 0));
        if (!canThroughTargets)
            isActivate = false;
    }

    private void CheckCollision()
    {
        var targets = battleSimulator.PickTargetModule.GetListEntityInRange(
            position.Vector2InCirSystem(), 1 - teamdId, projectileSize, 9999, false);
        for (var i = targets.Count - 1; i >= 0 && isActivate; i--)
            if (!targetsTakenDamage.Contains(targets[i].EntityId))
                OnDealDamage(targets[i]);
    }
}
