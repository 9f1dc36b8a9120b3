using System.Numerics;

namespace Quarvel.Engine;

/// <summary>Knows how much room its content wants.</summary>
public interface IHasContent
{
    Vector2 ContentSize { get; }
}
