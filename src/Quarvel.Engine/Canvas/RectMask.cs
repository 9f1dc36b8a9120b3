using System.Numerics;

namespace Quarvel.Engine;

/// Shows what lies below it only inside its rectangle, and lets it be touched only there.
public sealed class RectMask : Component
{
    /// How far from its left, lower, right and upper edge things begin to fade out.
    public Vector4 Softness { get; set; }
}
