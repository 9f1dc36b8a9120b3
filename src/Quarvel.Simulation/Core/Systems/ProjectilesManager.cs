/*
 * Owns the bullets in flight: SpawnProjectile adds them, and Update moves them all and then
 * removes those that have become inactive.
 */
using System.Numerics;

namespace Quarvel.Simulation;

public class ProjectilesManager : ISubSystem
{
    private readonly List<ProjectileEntity> projtiles = [];

    public int Count => projtiles.Count;

    public void SpawnProjectile(
        BattleSimulator battleSimulator, TroopEntity sourceEntity, Vector2 startPosition, float speed, float travelTime,
        Vector2 dir, float projectileSize, bool canThroughTargets) =>
        projtiles.Add(new ProjectileEntity(
            battleSimulator, sourceEntity, startPosition, travelTime, speed, projectileSize, dir, canThroughTargets));

    public void Update(float dt)
    {
        // Going backwards, this pass does not reach a bullet that is added during it; that one
        // first moves in the next frame.
        for (var i = projtiles.Count - 1; i >= 0; i--)
            projtiles[i].Update(dt);
        // Backwards again, so that RemoveAt does not make the loop skip an entry.
        for (var i = projtiles.Count - 1; i >= 0; i--)
            if (!projtiles[i].isActivate)
                projtiles.RemoveAt(i);
    }
}
