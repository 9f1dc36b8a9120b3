using Quarvel.Art.Film;
using Quarvel.Art.Light;

namespace Quarvel.Client.App;

/// Takes drawn pictures to the screen.
public static class Shown
{
    /// `again`: Makes the same atlas once more, for pages that rested.
    public static FigureSheet ToSheet(this Atlas atlas, Func<Atlas>? again = null)
    {
        var last = again is null ? null : Remembered(again, atlas);
        Texture[] pages = [.. atlas.Pages.Select((page, number) => new Texture(page.Width, page.Height, page.Pixels, last is null ? null : () => last().Pages[number].Pixels))];
        foreach (var page in pages) page.Prepare();
        return atlas.ToSheet(pages);
    }

    /// For a halved atlas.
    /// `whole`: Makes what it was halved from, for windows that show more.
    public static FigureSheet ToSheet(this Atlas half, Func<Atlas> again, Func<Atlas> whole)
    {
        var (small, large) = (Remembered(again, half), Remembered(whole));
        return half.ToSheet([.. half.Pages.Select((page, number) => new Texture(page.Width * 2, page.Height * 2, () => large().Pages[number].Pixels, () => small().Pages[number].Pixels))]);
    }

    /// Pages of half the size; all else still speaks of the whole.
    public static Atlas Halved(this Atlas atlas) => atlas with { Pages = [.. atlas.Pages.Select(page => new Picture(page.Width / 2, page.Height / 2, 0, 0, Engine.Half.Of(page.Pixels, page.Width, page.Height)))] };

    public static Sprite ToSprite(this Picture picture) => picture.ToSprite(new Texture(picture.Width, picture.Height, picture.Pixels));

    /// `again`: Makes the same picture once more.
    public static Sprite ToSprite(this Picture picture, Func<Picture> again)
    {
        var drawn = picture.Pixels;
        return picture.ToSprite(new Texture(picture.Width, picture.Height, () => Interlocked.Exchange(ref drawn, null) ?? again().Pixels));
    }

    /// For a halved picture.
    public static Sprite ToSprite(this Atlas half, Func<Atlas> again, Func<Picture> whole)
    {
        var (small, place) = (Remembered(again, half), half.Regions[0]);
        return place.ToSprite(new Texture(place.Width, place.Height, () => whole().Pixels, () => small().Alone.Pixels));
    }

    private static FigureSheet ToSheet(this Atlas atlas, Texture[] pages)
    {
        var frames = atlas.Regions.Select(region => region.ToSprite(pages[region.Page]));
        var clips = atlas.Clips.ToDictionary(clip => clip.Key, clip => new FigureClip(clip.Value.Frames, clip.Value.Seconds, clip.Value.Loops, clip.Value.Breath, clip.Value.Sway));
        return new([.. frames], clips);
    }

    /// All pages are often wanted at once.
    private static Func<Atlas> Remembered(Func<Atlas> make, Atlas? first = null)
    {
        var last = new WeakReference<Atlas?>(first);
        return () =>
        {
            lock (last)
            {
                if (!last.TryGetTarget(out var made)) last.SetTarget(made = make());
                return made;
            }
        };
    }

    private static Sprite ToSprite(this Picture picture, Texture texture) =>
        new Region(0, 0, 0, picture.Width, picture.Height, picture.AnchorX, picture.AnchorY, picture.Scale).ToSprite(texture);

    /// The anchor becomes the pivot.
    private static Sprite ToSprite(this Region region, Texture texture) =>
        new(texture, new(region.X, region.Y, region.Width, region.Height), new(region.AnchorX / region.Width, 1 - region.AnchorY / region.Height), region.Scale);
}
