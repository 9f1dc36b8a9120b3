using System.Numerics;

namespace Quarvel.Engine;

public enum TextAlign { Left, Center, Right }

public enum VerticalAlign { Top, Middle, Bottom }

/// <summary>How a text looks. Lengths are in canvas units.</summary>
public sealed record TextStyle
{
    public static readonly TextStyle Plain = new();

    /// <summary>Null for <see cref="Font.Default"/>.</summary>
    public Font? Font { get; init; }

    /// What sprite tags mean; null for <see cref="SpriteSet.Default"/>.
    public SpriteSet? Sprites { get; init; }

    public float Size { get; init; } = 28;

    /// <summary>A text that is too long for its rectangle shrinks down to this; 0 keeps its size.</summary>
    public float SmallestSize { get; init; }

    public TextAlign Align { get; init; } = TextAlign.Center;
    public VerticalAlign Vertical { get; init; } = VerticalAlign.Middle;

    /// <summary>Breaks lines at the edge of the rectangle.</summary>
    public bool Wraps { get; init; } = true;

    /// <summary>From line to line, 1 being the font's own distance.</summary>
    public float LineSpacing { get; init; } = 1;

    /// <summary>How thick a line runs around the letters.</summary>
    public float Outline { get; init; }

    public Color OutlineColor { get; init; } = Color.Black;

    /// <summary>Where the letters' shadow falls; none at zero.</summary>
    public Vector2 Shadow { get; init; }

    public Color ShadowColor { get; init; } = Color.Black;

    /// <summary>Colours the letters from the first one at their top to the second at their foot.</summary>
    public (Color Top, Color Foot)? Gradient { get; init; }
}
