using System.Numerics;
using System.Runtime.Intrinsics;

namespace Quarvel.Engine;

/// What a quad covers of the picture, in pixels: left, top, and right and bottom below zero, so that one comparison finds an overlap.
internal readonly record struct Cover(Vector128<float> Edges)
{
    public static readonly Cover Nothing = new(Vector128.Create(float.MaxValue));

    public Cover(Vector2 min, Vector2 max) : this(Vector128.Create(min.X, min.Y, -max.X, -max.Y)) { }

    public bool IsEmpty => !Overlaps(this);

    public bool Overlaps(Cover other) => Vector128.LessThanAll(Edges, -Vector128.Shuffle(other.Edges, Vector128.Create(2, 3, 0, 1)));

    public Cover Within(Cover other) => new(Vector128.Max(Edges, other.Edges));

    public Cover With(Cover other) => new(Vector128.Min(Edges, other.Edges));
}
