namespace Quarvel.Engine;

/// From where a picture is filled when only a part of it shows.
public enum Fill { Whole, FromLeft, FromRight, FromBottom, FromTop, Clockwise, CounterClockwise }

internal static class Fills
{
    /// What shows of the unit square.
    public static Box Part(this Fill fill, float shown) => fill switch
    {
        Fill.FromLeft => new(0, 0, shown, 1),
        Fill.FromRight => new(1 - shown, 0, shown, 1),
        Fill.FromBottom => new(0, 0, 1, shown),
        Fill.FromTop => new(0, 1 - shown, 1, shown),
        _ => new(0, 0, 1, 1),
    };
}
