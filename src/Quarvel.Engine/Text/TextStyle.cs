using System.Numerics;

namespace Quarvel.Engine;

public enum TextAlign { Left, Center, Right }

public enum VerticalAlign { Top, Middle, Bottom }

/// How a text looks. Lengths are in canvas units.
public sealed record TextStyle
{
    public static readonly TextStyle Plain = new();

    /// Null for `Font.Default`.
    public Font? Font { get; init; }

    /// What sprite tags mean; null for `SpriteSet.Default`.
    public SpriteSet? Sprites { get; init; }

    public float Size { get; init; } = 28;

    /// A text that is too long for its rectangle shrinks down to this; 0 keeps its size.
    public float SmallestSize { get; init; }

    public TextAlign Align { get; init; } = TextAlign.Center;
    public VerticalAlign Vertical { get; init; } = VerticalAlign.Middle;

    /// Breaks lines at the edge of the rectangle.
    public bool Wraps { get; init; } = true;

    /// From line to line, 1 being the font's own distance.
    public float LineSpacing { get; init; } = 1;

    /// How thick a line runs around the letters.
    public float Outline { get; init; }

    public Color OutlineColor { get; init; } = Color.Black;

    /// Where the letters' shadow falls; none at zero.
    public Vector2 Shadow { get; init; }

    public Color ShadowColor { get; init; } = Color.Black;

    /// Colours the letters from the first one at their top to the second at their foot.
    public (Color Top, Color Foot)? Gradient { get; init; }
}
