using System.Buffers.Binary;
using FontStashSharp.Interfaces;
using FontStashSharp.Rasterizers.StbTrueTypeSharp;

namespace Quarvel.Engine;

/// One font file.
internal sealed class FontFace
{
    /// Measures come as whole numbers; large ones keep them exact.
    private const float Fine = 2000;

    private readonly IFontSource _source;
    private readonly Dictionary<long, float> _kernings = [];

    /// From our size to the file's.
    private readonly float _scale = 1.21f;

    public FontFace(byte[] file)
    {
        _source = new StbTrueTypeSharpLoader(new()).Load(Single(file));
        if (_source.GetGlyphId('H') is not { } capital) return;
        _source.GetGlyphMetrics(capital, Fine, out _, out _, out var top, out _, out _);
        if (top < 0) _scale = Font.CapitalHeight * Fine / -top;
    }

    public Letter Missing => At(0);

    public Letter? Find(int code) => _source.GetGlyphId(code) is { } glyph ? At(glyph) : null;

    public float Kerning(int left, int right)
    {
        var pair = (long)left << 32 | (uint)right;
        if (!_kernings.TryGetValue(pair, out var kerning))
            _kernings[pair] = kerning = _source.GetGlyphKernAdvance(left, right, Fine) * _scale / Fine;
        return kerning;
    }

    /// The letter's coverage, a byte a pixel, and where it lies from the pen; Y points down.
    public (byte[] Pixels, int Left, int Top, int Width, int Height) Draw(int glyph, int size)
    {
        var own = size * _scale;
        _source.GetGlyphMetrics(glyph, own, out _, out var left, out var top, out var right, out var bottom);
        var (width, height) = (right - left, bottom - top);
        if (width <= 0 || height <= 0) return ([], 0, 0, 0, 0);
        var pixels = new byte[width * height];
        _source.RasterizeGlyphBitmap(glyph, own, pixels, 0, width, height, width);
        return (pixels, left, top, width, height);
    }

    private Letter At(int glyph)
    {
        _source.GetGlyphMetrics(glyph, Fine, out var advance, out _, out _, out _, out _);
        return new(this, glyph, advance * _scale / Fine);
    }

    /// Of a collection the first font; its table of contents only has to stand at the start.
    private static byte[] Single(byte[] file)
    {
        if (!file.AsSpan().StartsWith("ttcf"u8)) return file;
        var start = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(12));
        var tables = BinaryPrimitives.ReadInt16BigEndian(file.AsSpan(start + 4));
        file.AsSpan(start, 12 + 16 * tables).CopyTo(file);
        return file;
    }
}
