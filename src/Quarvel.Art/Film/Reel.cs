using Quarvel.Art.Light;

namespace Quarvel.Art.Film;

/// Collects pictures and movements, and packs them into an atlas.
public sealed class Reel
{
    public const int LargestPage = 2048;

    private const int Gap = 1;

    private readonly List<Picture> _pictures = [];
    private readonly Dictionary<string, Clip> _clips = [];

    public Clip this[string clip] => _clips[clip];

    public int Add(Picture picture)
    {
        _pictures.Add(picture);
        return _pictures.Count - 1;
    }

    public int[] Add(IEnumerable<Picture> pictures) => [.. pictures.Select(Add)];

    public void Name(Clip clip, params ReadOnlySpan<string> names)
    {
        foreach (var name in names) _clips[name] = clip;
    }

    /// Lays the pictures out in rows, the tallest first.
    public Atlas Pack()
    {
        var regions = new Region[_pictures.Count];
        var wide = PageWidth();
        var (page, x, y, row, sizes) = (0, Gap, Gap, 0, new List<(int Width, int Height)> { (0, 0) });
        foreach (var i in Enumerable.Range(0, _pictures.Count).OrderByDescending(i => _pictures[i].Height).ThenByDescending(i => _pictures[i].Width))
        {
            var picture = _pictures[i];
            if (x + picture.Width + Gap > wide) (x, y, row) = (Gap, y + row, 0);
            if (y + picture.Height + Gap > LargestPage && y > Gap)
            {
                (page, x, y, row) = (page + 1, Gap, Gap, 0);
                sizes.Add((0, 0));
            }
            regions[i] = new Region(page, x, y, picture.Width, picture.Height, picture.AnchorX, picture.AnchorY, picture.Scale);
            (x, row) = (x + picture.Width + Gap, Math.Max(row, picture.Height + Gap));
            // Even, so that it can be halved.
            sizes[page] = (Math.Max(sizes[page].Width, x + x % 2), Math.Max(sizes[page].Height, y + row + (y + row) % 2));
        }
        var dyed = _pictures.Exists(picture => picture.Dye.AsSpan().ContainsAnyExcept((byte)0));
        var pages = sizes.ConvertAll(size => new Picture(size.Width, size.Height, 0, 0, new byte[size.Width * size.Height * 4]) { Dye = dyed ? new byte[size.Width * size.Height] : [] });
        for (var i = 0; i < regions.Length; i++) Copy(_pictures[i], pages[regions[i].Page], regions[i].X, regions[i].Y);
        return new Atlas(pages, regions, _clips);
    }

    /// About square, and never narrower than the widest picture.
    private int PageWidth()
    {
        var (area, widest) = (0L, 0);
        foreach (var picture in _pictures) (area, widest) = (area + (long)(picture.Width + Gap) * (picture.Height + Gap), Math.Max(widest, picture.Width));
        return Math.Max(widest + 2 * Gap, Math.Min(LargestPage, (int)MathF.Sqrt(area * 1.03f)));
    }

    private static void Copy(Picture picture, Picture page, int x, int y)
    {
        for (var line = 0; line < picture.Height; line++)
        {
            var at = (y + line) * page.Width + x;
            picture.Pixels.AsSpan(line * picture.Width * 4, picture.Width * 4).CopyTo(page.Pixels.AsSpan(at * 4));
            if (page.Dye.Length > 0 && picture.Dye.Length > 0) picture.Dye.AsSpan(line * picture.Width, picture.Width).CopyTo(page.Dye.AsSpan(at));
        }
    }
}
