using System.Numerics;

namespace Quarvel.Engine;

/// A letter drawn for one size.
/// `Corner`: Its upper left corner from the pen, in pixels; Y points down.
internal readonly record struct GlyphPicture(Texture? Texture, Box Region, Vector2 Corner);

/// Letters, drawn once for each size at which they are seen, on shared textures.
internal static class GlyphAtlas
{
    private const int PageSize = 1024, MostPages = 6;

    private static readonly Dictionary<(FontFace, int Glyph, int Size, int Outline), GlyphPicture> Known = [];
    private static readonly List<Texture> Pages = [];
    private static int _x, _y, _row;

    /// Changes when all pictures became void.
    public static int Epoch { get; private set; }

    /// Begins anew when letters of many sizes piled up, as they do while a window is stretched.
    public static void Tidy()
    {
        if (Pages.Count <= MostPages) return;
        foreach (var page in Pages) page.Dispose();
        Pages.Clear();
        Known.Clear();
        Epoch++;
    }

    /// `outline`: Quarters of a pixel by which the letter grows on all sides.
    public static GlyphPicture Get(Letter letter, int size, int outline)
    {
        if (letter.Face is not { } face) return default;
        var key = (face, letter.Glyph, size, outline);
        if (!Known.TryGetValue(key, out var picture)) Known[key] = picture = Draw(face, letter.Glyph, size, outline);
        return picture;
    }

    private static GlyphPicture Draw(FontFace face, int glyph, int size, int outline)
    {
        var (pixels, left, top, width, height) = face.Draw(glyph, size);
        if (width == 0) return default;
        if (outline > 0)
        {
            var edge = (outline + 7) / 4;
            pixels = Outline.Grow(pixels, width, height, outline / 4f, edge);
            (left, top, width, height) = (left - edge, top - edge, width + 2 * edge, height + 2 * edge);
        }
        var (page, x, y) = Place(width, height);
        page.Write(x, y, width, height, White(pixels));
        return new(page, new(x, y, width, height), new(left, top));
    }

    /// Rows of letters, a pixel apart.
    private static (Texture Page, int X, int Y) Place(int width, int height)
    {
        if (_x + width + 1 > PageSize) (_x, _y, _row) = (0, _y + _row, 0);
        if (Pages.Count == 0 || _y + height + 1 > PageSize)
        {
            Pages.Add(new(PageSize, PageSize, new byte[PageSize * PageSize * 4]) { Changes = true });
            (_x, _y, _row) = (0, 0, 0);
        }
        var at = (_x, _y);
        _x += width + 1;
        _row = Math.Max(_row, height + 1);
        return (Pages[^1], at._x, at._y);
    }

    private static byte[] White(byte[] coverage)
    {
        var pixels = new byte[coverage.Length * 4];
        for (var i = 0; i < pixels.Length; i++) pixels[i] = coverage[i / 4];
        return pixels;
    }
}
