/*
 * Moves a missile in a line towards its target, which may still move, and can end the flight early
 * at the first enemy touched. The base calls UpdateProjectilePos on each update and handles the
 * landing.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

public class StraightProjectileMediator : BaseProjectileMediator
{
    public StraightProjectileMediator(ProjectileMediatorData projData, bool createProjEntity) : base(projData, createProjEntity) => PointAlong(GetTargetPos() - startPos);

    protected override void UpdateProjectilePos(float dt)
    {
        var position = Vector3.Lerp(startPos, GetTargetPos(), Progress);
        if (projectile is not null) projectile.Transform.Position = position;
        if (projData.stopWhenCollideTarget) UpdateCollideState(position);
    }

    private void UpdateCollideState(Vector3 position)
    {
        // Collision is tested against the first snapshot in the queue; with an empty queue the
        // missile flies on.
        if (Contexts.sharedInstance.game.snapshotQueue.value is not [var snapshot, ..]
            || !GameTools.HasEntityInRange(snapshot.Entities, projData.enemyTeamID, position.AsVector2(), projData.projectileSize)) return;
        // The base checks the countdown right after this step, so zero ends the flight and
        // recycles the missile in the same update.
        projCountdown = 0;
        LogMessage.Log("Client projectile collide!");
        SpawnHits(position);
    }

    /// One that stops at whom it touches has shown its hit there, or has none to show.
    protected override void PlayBehitOnTarget()
    {
        if (!projData.stopWhenCollideTarget) base.PlayBehitOnTarget();
    }
}
