using System.Numerics;

namespace Quarvel.Client.Battle;

/// The land of an own building. It ends in a true circle, unlike what people see and strike.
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
        Transform.LocalScale = new(scale, scale, 0);
    }

    public void ReturnPool() => Pool.Recycle(Owner);
}
