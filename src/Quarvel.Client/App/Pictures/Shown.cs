using Quarvel.Art.Film;
using Quarvel.Art.Light;

namespace Quarvel.Client.App;

/// Takes drawn pictures to the screen.
public static class Shown
{
    /// `again`: Makes the same atlas once more, for pages that rested.
    public static FigureSheet ToSheet(this Atlas atlas, Func<Atlas>? again = null, bool isLarge = true)
    {
        var last = new WeakReference<Atlas>(atlas);
        var pages = atlas.Pages.Select((page, number) => new Texture(page.Width, page.Height, page.Pixels, again is null ? null : () => Again().Pages[number].Pixels, isLarge)).ToArray();
        foreach (var page in pages) page.Prepare();
        var frames = atlas.Regions.Select(region => new Sprite(pages[region.Page], new(region.X, region.Y, region.Width, region.Height),
            new(region.AnchorX / region.Width, 1 - region.AnchorY / region.Height), region.Scale));
        var clips = atlas.Clips.ToDictionary(clip => clip.Key, clip => new FigureClip(clip.Value.Frames, clip.Value.Seconds, clip.Value.Loops, clip.Value.Breath, clip.Value.Sway));
        return new([.. frames], clips);

        // All pages are often wanted at once.
        Atlas Again()
        {
            lock (last)
            {
                if (!last.TryGetTarget(out var made)) last.SetTarget(made = again!());
                return made;
            }
        }
    }

    public static Sprite ToSprite(this Picture picture) => picture.ToSprite(new Texture(picture.Width, picture.Height, picture.Pixels));

    /// `again`: Makes the same picture once more.
    public static Sprite ToSprite(this Picture picture, Func<Picture> again)
    {
        var drawn = picture.Pixels;
        return picture.ToSprite(new Texture(picture.Width, picture.Height, () => Interlocked.Exchange(ref drawn, null) ?? again().Pixels));
    }

    /// The picture's anchor becomes the pivot.
    private static Sprite ToSprite(this Picture picture, Texture texture) =>
        new(texture, new(0, 0, picture.Width, picture.Height), new(picture.AnchorX / picture.Width, 1 - picture.AnchorY / picture.Height), picture.Scale);
}
