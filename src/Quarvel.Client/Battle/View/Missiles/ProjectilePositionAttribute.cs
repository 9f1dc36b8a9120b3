using System.Numerics;

namespace Quarvel.Client.Battle;

/// Turns parts of a missile's picture along its line.
public sealed class ProjectilePositionAttribute : Component, IProjectileAddtionAttribute
{
    // Pieces of the template
    public Transform[] parts = [];

    public void Init(Vector3 startPos, Vector3 targetPos)
    {
        var way = targetPos - startPos;
        foreach (var part in parts) part.LocalAngles = new(0, 0, MathF.Atan2(way.Y, way.X) * (180 / MathF.PI));
    }
}
