using System.Numerics;

namespace Quarvel.Engine;

/// Knows how much room its content wants.
public interface IHasContent
{
    Vector2 ContentSize { get; }
}
