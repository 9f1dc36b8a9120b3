namespace Quarvel.Art.Film;

/// A named movement: which pictures of an atlas follow each other, and how long they take.
/// `Breath`: How much the picture is stretched upwards from its anchor and back again, as a share of its height.
/// `Sway`: How many degrees it reels to each side around its anchor.
public sealed record Clip(int[] Frames, float Seconds = 1, bool Loops = false, float Breath = 0, float Sway = 0)
{
    public static readonly Clip Empty = new([]);
}
