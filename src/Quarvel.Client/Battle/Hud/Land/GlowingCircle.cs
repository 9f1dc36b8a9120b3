using System.Numerics;

namespace Quarvel.Client.Battle;

/// The reach of an own tower, on the ground.
public sealed class GlowingCircle : Component
{
    private const float UNITSCALE_GLOWING_EDGE = 0.375f;

    public Vector2 center { get; private set; }
    public float currentRadius { get; private set; }

    public void Init(float range)
    {
        (center, currentRadius) = (Transform.Position.AsVector2(), range);
        SetScale(range);
    }

    public void SetScale(float range)
    {
        var scale = range * UNITSCALE_GLOWING_EDGE;
        Transform.LocalScale = new(scale, scale * BattleConfigs.Cir2EllipseScaleValue, 0);
    }

    public void ReturnPool() => Pool.Recycle(Owner);
}
