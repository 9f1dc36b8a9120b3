using Quarvel.Art.Light;

namespace Quarvel.Art.Film;

/// Where a picture lies on its page; the anchor is seen from its own upper left corner.
/// `Scale`: Pixels to one unit: draw it at 1 / Scale.
public readonly record struct Region(int Page, int X, int Y, int Width, int Height, float AnchorX, float AnchorY, float Scale);

/// Pictures that belong together, on as few pages as possible, and their movements by name.
public sealed record Atlas(IReadOnlyList<Picture> Pages, IReadOnlyList<Region> Regions, IReadOnlyDictionary<string, Clip> Clips)
{
    public static readonly Atlas Nothing = new([], [], new Dictionary<string, Clip>());

    public long Bytes => Pages.Sum(page => (long)page.Pixels.Length);

    internal Atlas DyedForGood(Team team) => this with { Pages = [.. Pages.Select(page => page.DyedForGood(team))] };

    /// The only picture.
    public Picture Alone => Pages[0] with { AnchorX = Regions[0].AnchorX, AnchorY = Regions[0].AnchorY, Scale = Regions[0].Scale };

    public static Atlas Of(Picture picture) =>
        new([picture], [new Region(0, 0, 0, picture.Width, picture.Height, picture.AnchorX, picture.AnchorY, picture.Scale)], new Dictionary<string, Clip> { [""] = new([0]) });
}
