/*
 * Moves a missile along a quadratic curve from its start over a raised middle point to the target.
 * The middle is fixed at launch, while the end follows the target.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

/// Flies in an arc.
public sealed class ParabolProjectileMediator : BaseProjectileMediator
{
    private readonly Vector3 midPos;

    public ParabolProjectileMediator(ProjectileMediatorData projData, bool createProjEntity) : base(projData, createProjEntity)
    {
        midPos = (startPos + GetTargetPos() with { Z = startPos.Z }) / 2 + new Vector3(0, Block.value2, 0);
        PointAlong(midPos - startPos);
    }

    protected override void UpdateProjectilePos(float dt)
    {
        var aim = GetTargetPos() with { Z = startPos.Z };
        // From (0, 0) to (4, 0) with value2 = 2 the middle is (2, 2), and at half time the missile
        // is at (2, 1).
        var position = Vector3.Lerp(Vector3.Lerp(startPos, midPos, Progress), Vector3.Lerp(midPos, aim, Progress), Progress);
        if (projectile is null) return;
        // Needs the old position, so it must run before the new one is set.
        PointAlong(position - projectile.Transform.Position);
        projectile.Transform.Position = position;
    }
}
