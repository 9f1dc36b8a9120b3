using System.Numerics;

namespace Quarvel.Engine;

/// A text laid out in a box and ready to be drawn. Nothing is worked out again until something changes.
internal sealed class TextBlock
{
    private readonly TextLines _lines = new();
    private readonly List<Pen> _pens = [], _starts = [];
    private readonly TextGlyphs _glyphs = new();
    private (string? Text, TextStyle? Style, Font? Font, SpriteSet? Pictures, bool ReadsTags) _read;
    private (Box Box, int Reading) _placed;
    private (float Width, int Reading, Vector2 Size) _measured;
    private int _reading;
    private float _seenScale;

    /// The size at which the text fits its box.
    public float FontSize { get; private set; }

    public int LineCount { get; private set; }

    public void Read(string text, TextStyle style, bool readsTags = true)
    {
        var wanted = (text, style, style.Font ?? Font.Default, style.Sprites ?? SpriteSet.Default, readsTags);
        if (_read == wanted) return;
        _read = wanted;
        _reading++;
        _lines.Read(text, style, readsTags);
    }

    /// The room that it wants when its lines may be that long.
    public Vector2 Measure(float width)
    {
        if ((_measured.Width, _measured.Reading) == (width, _reading)) return _measured.Size;
        var style = _read.Style!;
        _lines.Break(style.Wraps ? width / style.Size : float.MaxValue, style.LineSpacing);
        _measured = (width, _reading, _lines.Size * style.Size);
        _placed = default;
        return _measured.Size;
    }

    public void Place(Box box)
    {
        if (_placed == (box, _reading)) return;
        _placed = (box, _reading);
        var style = _read.Style!;
        FontSize = style.Size;
        while (!Fits(box, style) && FontSize > style.SmallestSize && style.SmallestSize > 0) FontSize = Math.Max(style.SmallestSize, FontSize - Math.Max(0.5f, FontSize * 0.03f));
        if (style is { Wraps: true, Align: TextAlign.Center } && _lines.Lines.Count == 2) Balance(box.Width, style);
        PlacePens(box, style);
        LineCount = _lines.Lines.Count;
        _glyphs.Clear();
    }

    /// `restingScale`: Of the canvas, for a text that is only passing through other sizes.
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

    /// Where a caret stands before that sign: on the line's foot, with the line's size.
    public Pen Before(int sign)
    {
        var line = _starts.FindLastIndex(s => s.Sign <= sign);
        var start = _starts[Math.Max(0, line)];
        var x = start.At.X;
        for (var i = start.Sign; i < Math.Min(sign, _lines.Signs.Count); i++) x += _lines.Advance(i) * FontSize;
        return new(sign, start.At with { X = x }, start.Size);
    }

    /// The sign before which a caret at that point would stand.
    public int At(Vector2 point)
    {
        var line = _starts.FindIndex(s => point.Y >= s.At.Y - s.Size * (Font.LineHeight - Font.Ascent));
        if (line < 0) line = _starts.Count - 1;
        var end = line + 1 < _starts.Count ? _starts[line + 1].Sign - 1 : _lines.Signs.Count;
        var (sign, x) = (_starts[line].Sign, _starts[line].At.X);
        for (; sign < end; sign++)
        {
            var next = x + _lines.Advance(sign) * FontSize;
            if (point.X < (x + next) / 2) break;
            x = next;
        }
        return sign;
    }

    private bool Fits(Box box, TextStyle style)
    {
        _lines.Break(style.Wraps ? box.Width / FontSize : float.MaxValue, style.LineSpacing);
        var size = _lines.Size * FontSize;
        return !_lines.IsTorn && size.X <= box.Width + 0.1f && size.Y <= box.Height + 0.1f;
    }

    /// Two lines of about the same length, and no sign alone on the second.
    private void Balance(float width, TextStyle style)
    {
        var isPhraseTorn = _lines.IsPhraseTorn;
        for (var part = 0.5f; part < 1; part += 0.05f)
        {
            _lines.Break(width * part / FontSize, style.LineSpacing);
            if (_lines is { IsTorn: false, Lines.Count: 2 } && _lines.IsPhraseTorn == isPhraseTorn) return;
        }
        _lines.Break(width / FontSize, style.LineSpacing);
    }

    private void PlacePens(Box box, TextStyle style)
    {
        _pens.Clear();
        _starts.Clear();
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
            _starts.Add(new(line.Start, new(x, foot), size));
            for (var sign = line.Start; sign < line.End; sign++)
            {
                _pens.Add(new(sign, new(x, foot), _lines.Signs[sign].Scale * FontSize));
                x += _lines.Advance(sign) * FontSize;
            }
        }
    }
}

/// Where a sign begins on its line, and how large it is.
internal readonly record struct Pen(int Sign, Vector2 At, float Size);
