using System.Numerics;

namespace Quarvel.Engine;

/// <summary>A text laid out in a box and ready to be drawn. Nothing is worked out again until something changes.</summary>
internal sealed class TextBlock
{
    private readonly TextLines _lines = new();
    private readonly List<Pen> _pens = [];
    private readonly TextGlyphs _glyphs = new();
    private (string? Text, TextStyle? Style, Font? Font, IReadOnlyList<Sprite>? Pictures) _read;
    private (Box Box, int Reading) _placed;
    private (float Width, int Reading, Vector2 Size) _measured;
    private int _reading;
    private float _seenScale;

    /// <summary>The size at which the text fits its box.</summary>
    public float FontSize { get; private set; }

    public int LineCount { get; private set; }

    public void Read(string text, TextStyle style, IReadOnlyList<Sprite>? pictures)
    {
        var wanted = (text, style, style.Font ?? Font.Default, pictures);
        if (ReferenceEquals(_read.Text, text) && ReferenceEquals(_read.Style, style) && _read == wanted) return;
        _read = wanted;
        _reading++;
        _lines.Read(text, style, pictures);
    }

    /// <summary>The room that it wants when its lines may be that long.</summary>
    public Vector2 Measure(float width)
    {
        if ((_measured.Width, _measured.Reading) == (width, _reading)) return _measured.Size;
        var style = _read.Style!;
        _lines.Break(style.Wraps ? width / style.Size : float.MaxValue, style.LineSpacing);
        _measured = (width, _reading, _lines.Size * style.Size);
        return _measured.Size;
    }

    public void Place(Box box)
    {
        if (_placed == (box, _reading)) return;
        _placed = (box, _reading);
        var style = _read.Style!;
        FontSize = style.Size;
        while (!Fits(box, style) && FontSize > style.SmallestSize && style.SmallestSize > 0) FontSize = Math.Max(style.SmallestSize, FontSize - Math.Max(0.5f, FontSize * 0.03f));
        PlacePens(box, style);
        LineCount = _lines.Lines.Count;
        _glyphs.Clear();
    }

    /// <param name="restingScale">Of the canvas, for a text that is only passing through other sizes.</param>
    public void Draw(Painter painter, Matrix4x4 world, Color color, Color tint, float restingScale)
    {
        if (_pens.Count == 0) return;
        var scale = new Vector2(world.M21, world.M22).Length() * painter.PixelsPerUnit;
        if (scale == 0) return;
        var rests = Math.Abs(scale - _seenScale) < scale * 0.001f;
        _seenScale = scale;
        if (rests || !_glyphs.Has) _glyphs.Build(_lines, _pens, _read.Style!, rests ? scale : restingScale * painter.PixelsPerUnit);
        if (rests && world is { M12: 0, M21: 0 })
        {
            var origin = painter.Snap(new(world.M41, world.M42));
            (world.M41, world.M42) = (origin.X, origin.Y);
        }
        _glyphs.Draw(painter, world, _read.Style!, color, tint);
    }

    private bool Fits(Box box, TextStyle style)
    {
        _lines.Break(style.Wraps ? box.Width / FontSize : float.MaxValue, style.LineSpacing);
        var size = _lines.Size * FontSize;
        return !_lines.IsTorn && size.X <= box.Width + 0.1f && size.Y <= box.Height + 0.1f;
    }

    private void PlacePens(Box box, TextStyle style)
    {
        _pens.Clear();
        var height = _lines.Size.Y * FontSize;
        var top = style.Vertical switch
        {
            VerticalAlign.Top => box.Max.Y,
            VerticalAlign.Middle => box.Center.Y + height / 2,
            _ => box.Min.Y + height,
        };
        for (var i = 0; i < _lines.Lines.Count; i++)
        {
            var line = _lines.Lines[i];
            var size = line.Scale * FontSize;
            var spacing = i == 0 ? 1 : style.LineSpacing;
            // Extra room between lines lies above them.
            var foot = top - (spacing - 1) * Font.LineHeight * size - Font.Ascent * size;
            top -= spacing * Font.LineHeight * size;
            var x = box.Min.X + (box.Width - line.Width * FontSize) * (int)style.Align / 2;
            for (var sign = line.Start; sign < line.End; sign++)
            {
                _pens.Add(new(sign, new(x, foot), _lines.Signs[sign].Scale * FontSize));
                x += _lines.Advance(sign) * FontSize;
            }
        }
    }
}

/// <summary>Where a sign begins on its line, and how large it is.</summary>
internal readonly record struct Pen(int Sign, Vector2 At, float Size);
