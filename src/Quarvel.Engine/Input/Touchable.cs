using System.Numerics;

namespace Quarvel.Engine;

/// A shape that lets the finger feel an object in the field. Where two overlap, the younger one is felt.
public sealed class Touchable : Component
{
    internal static List<Touchable> Running => Own.Value;

    private static readonly PerRun<List<Touchable>> Own = new(() => []);

    /// From the object's own place, in its own units.
    public Vector2 Center { get; set; }

    /// Of a box, as long as there is no radius.
    public Vector2 Size { get; set; } = Vector2.One;

    public float Radius { get; set; }

    public bool Covers(Vector2 world)
    {
        if (Transform.IsFlat()) return false;
        var local = Transform.ToLocal(new(world, 0));
        var off = Vector2.Abs(new Vector2(local.X, local.Y) - Center);
        return Radius > 0 ? off.Length() <= Radius : off.X <= Size.X / 2 && off.Y <= Size.Y / 2;
    }

    protected override void OnEnabled() => Running.Add(this);
    protected override void OnDisabled() => Running.Remove(this);
}
