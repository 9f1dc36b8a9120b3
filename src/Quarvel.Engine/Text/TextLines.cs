/*
 * Breaks the signs of a text greedily into lines and measures them. Read must come first and
 * leaves the old lines standing until the next Break. Break can then be repeated at other widths
 * without reading again, as TextBlock does while it looks for a font size, dividing its box's
 * width by that size. A Break replaces the lines, Size and both torn flags together.
 */
using System.Numerics;

namespace Quarvel.Engine;

/// `End`: After the last sign that shows.
/// `Width`: At size 1.
/// `Scale`: Of its largest sign.
internal readonly record struct Line(int Start, int End, float Width, float Scale);

/// The signs of a text, broken into lines. All lengths are for size 1.
internal sealed class TextLines
{
    private readonly List<Sign> _signs = [];
    private readonly List<Line> _lines = [];

    public IReadOnlyList<Sign> Signs => _signs;
    public IReadOnlyList<Line> Lines => _lines;
    public Vector2 Size { get; private set; }

    /// A word was too long for a whole line.
    public bool IsTorn { get; private set; }

    /// A phrase was, so that all signs share the lines.
    public bool IsPhraseTorn { get; private set; }

    public void Read(string text, TextStyle style, bool readsTags) => Markup.Read(text, style, readsTags, _signs);

    /// Room to the next sign of the same line.
    public float Advance(int sign)
    {
        var own = _signs[sign];
        // Kerning applies between neighbours of the same face; the last sign and signs without a
        // face keep their plain advance.
        if (sign + 1 == _signs.Count || own.Letter.Face is not { } face) return own.Advance;
        var next = _signs[sign + 1];
        return next.Letter.Face == face ? own.Advance + face.Kerning(own.Letter.Glyph, next.Letter.Glyph) * own.Scale : own.Advance;
    }

    public void Break(float room, float spacing)
    {
        IsPhraseTorn = false;
        Break(room, true);
        // The second pass gives up phrases for all lines, not just the torn one. It resets IsTorn
        // but leaves IsPhraseTorn set.
        if (IsPhraseTorn) Break(room, false);
        Measure(spacing);
    }

    private void Break(float room, bool keepsPhrases)
    {
        _lines.Clear();
        IsTorn = false;
        var (start, good) = (0, 0);
        var width = 0f;
        for (var i = 0; i < _signs.Count; i++)
        {
            var code = _signs[i].Code;
            if (code == '\n')
            {
                End(start, i);
                (start, good, width) = (i + 1, i + 1, 0);
                continue;
            }
            if (i > start && MayEndBefore(i, keepsPhrases)) good = i;
            // Spaces may run past the edge, since End trims them. Requiring i > start puts at
            // least one sign on a line, so the loop moves on even when the room is 0.
            if (code != ' ' && i > start && width + _signs[i].Advance > room + 0.001f)
            {
                // No permitted break since the line's start, so the line is torn right before this
                // sign.
                if (good == start)
                {
                    good = i;
                    IsTorn = true;
                    IsPhraseTorn |= keepsPhrases;
                }
                // The loop goes back to the break: if sign 9 overflows and the last break was
                // before 6, this line ends at 6 and signs 6 to 8 are measured again.
                End(start, good);
                (start, width, i) = (good, 0, good - 1);
                continue;
            }
            width += Advance(i);
        }
        // An empty text, or one that ends in a line feed, still gets an empty last line here.
        End(start, _signs.Count);
    }

    private bool MayEndBefore(int sign, bool keepsPhrases)
    {
        var (earlier, before, after) = (sign > 1 ? _signs[sign - 2].Code : 0, _signs[sign - 1].Code, _signs[sign].Code);
        return LineBreaks.IsAllowed(earlier, before, after) && (!keepsPhrases || LineBreaks.EndsPhrase(earlier, before, after));
    }

    private void End(int start, int end)
    {
        while (end > start && _signs[end - 1].Code == ' ') end--;
        var (width, scale) = (0f, 0f);
        for (var i = start; i < end; i++)
        {
            width += i == end - 1 ? _signs[i].Advance : Advance(i);
            scale = Math.Max(scale, _signs[i].Scale);
        }
        // A line without signs takes scale 1, so that it keeps its height.
        _lines.Add(new(start, end, width, scale == 0 ? 1 : scale));
    }

    private void Measure(float spacing)
    {
        var (width, height) = (0f, 0f);
        for (var i = 0; i < _lines.Count; i++)
        {
            width = Math.Max(width, _lines[i].Width);
            // Spacing counts from the second line on, as in TextBlock.PlacePens: two lines at
            // spacing 1.2 are 2.2 line heights tall.
            height += _lines[i].Scale * Font.LineHeight * (i == 0 ? 1 : spacing);
        }
        Size = new(width, height);
    }
}
