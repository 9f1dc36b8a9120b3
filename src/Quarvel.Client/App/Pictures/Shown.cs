using Quarvel.Art.Film;
using Quarvel.Art.Light;

namespace Quarvel.Client.App;

/// Takes drawn pictures to the screen.
public static class Shown
{
    public static FigureSheet ToSheet(this Atlas atlas)
    {
        var pages = atlas.Pages.Select(page => new Texture(page.Width, page.Height, page.Pixels)).ToArray();
        foreach (var page in pages) page.Prepare();
        var frames = atlas.Regions.Select(region => new Sprite(pages[region.Page], new(region.X, region.Y, region.Width, region.Height),
            new(region.AnchorX / region.Width, 1 - region.AnchorY / region.Height), region.Scale));
        var clips = atlas.Clips.ToDictionary(clip => clip.Key, clip => new FigureClip(clip.Value.Frames, clip.Value.Seconds, clip.Value.Loops, clip.Value.Breath, clip.Value.Sway));
        return new([.. frames], clips);
    }

    /// One that isn't drawn yet shows as soon as it is.
    public static void Wear(this FigurePlayer player, string look)
    {
        player.Sheet = null;
        Resources.LoadInBackground<FigureSheet>(look).OnDone(sheet => player.Sheet ??= sheet);
    }

    /// The picture's anchor becomes the pivot.
    public static Sprite ToSprite(this Picture picture) =>
        new(new Texture(picture.Width, picture.Height, picture.Pixels), new(0, 0, picture.Width, picture.Height),
            new(picture.AnchorX / picture.Width, 1 - picture.AnchorY / picture.Height), picture.Scale);
}
