/*
 * Draws the caret, the marked range and the line under a composition as images below the label,
 * and shifts the label when its text outgrows the field. Show makes the images at first use,
 * places them from the label's pens, then scrolls sideways or by lines; blinking needs it called
 * again and again. Hide only makes them transparent, so the next Show reuses them. Place needs a
 * Show before it.
 */
using System.Numerics;

namespace Quarvel.Engine;

/// Shows where one writes, what is marked and what an input method is still putting together. A text larger than its field moves along.
internal sealed class TextCaret(Label label)
{
    private static readonly Color MarkColor = new(0.3f, 0.6f, 1, 0.4f);

    private Image? _bar, _line;
    private Image[]? _marks;
    /// <summary>
    /// Where the label stood before its first shift. Each shift counts from here, or they would add
    /// up.
    /// </summary>
    private Vector2? _home;
    private float _scrolled, _risen;
    private double _woken;

    /// It blinks anew, so that it is seen after every stroke.
    public void Wake() => _woken = Time.UnscaledNow;

    /// `composed`: Signs before the caret that are not yet written.
    public void Show(TextEditor editor, int composed, bool isMultiline)
    {
        _bar ??= Make("Caret", label.Color);
        _line ??= Make("Composed", label.Color);
        _marks ??= [Make("Mark", MarkColor), Make("Mark", MarkColor), Make("Mark", MarkColor)];
        var sign = editor.SignAt(editor.Caret);
        // The label's text holds the composition at the caret, so its signs count towards the
        // caret and the end.
        var (caret, first, last) = (label.Before(sign + composed), label.Before(0), label.Before(editor.SignAt(editor.Text.Length) + composed));
        _bar.Alpha = (Time.UnscaledNow - _woken) % 1 < 0.5 ? 1 : 0;
        Put(_bar, caret.At.X, 2, caret, caret);
        Underline(label.Before(sign), caret, composed > 0);
        Mark(editor.IsMarked && composed == 0, label.Before(editor.SignAt(editor.From)), label.Before(editor.SignAt(editor.To)));
        if (isMultiline) Rise(caret, last);
        else if (label.Style.Align == TextAlign.Left) Follow(caret.At.X - first.At.X, last.At.X - first.At.X);
    }

    /// In the world; candidates of an input method open beside it.
    public Box Place => _bar!.RectTransform.WorldBox();

    public void Hide()
    {
        foreach (var part in (Image?[])[_bar, _line, .. _marks ?? []])
            if (part is not null) part.Alpha = 0;
        Follow(0, 0);
    }

    private void Underline(Pen from, Pen to, bool shows)
    {
        _line!.Alpha = shows ? 1 : 0;
        // A composition that wraps is underlined on its last line only, from the label's left
        // edge.
        var x = from.At.Y == to.At.Y ? from.At.X : label.RectTransform.Box.Min.X;
        _line.RectTransform.SizeDelta = new(to.At.X - x, 2);
        _line.RectTransform.LocalPosition = new(x, to.At.Y - to.Size * 0.16f, 0);
    }

    /// The end of the first line, whole lines, and the beginning of the last one.
    private void Mark(bool shows, Pen from, Pen to)
    {
        var (room, isOneLine) = (label.RectTransform.Box, from.At.Y == to.At.Y);
        for (var i = 0; i < 3; i++) _marks![i].Alpha = shows && (i == 0 || !isOneLine) ? 1 : 0;
        Put(_marks![0], from.At.X, (isOneLine ? to.At.X : room.Max.X) - from.At.X, from, from);
        if (isOneLine) return;
        Put(_marks[2], room.Min.X, to.At.X - room.Min.X, to, to);
        var (top, foot) = (Below(from), to.At.Y + to.Size * Font.Ascent);
        // Between neighbouring lines nothing is left to fill, hence the floor of 0.
        _marks[1].RectTransform.SizeDelta = new(room.Width, Math.Max(0, top - foot));
        _marks[1].RectTransform.LocalPosition = new(room.Min.X, foot, 0);
    }

    private void Follow(float caret, float length)
    {
        var room = label.RectTransform.Size.X - 4;
        // Moves just enough to keep the caret in view; the next line then leaves no needless gap
        // behind the text. With room 100, scrolled 30, caret and length 110, this keeps 30 and the
        // next line makes it 10.
        var scrolled = Math.Clamp(_scrolled, Math.Max(0, caret - room), Math.Max(0, caret));
        _scrolled = Math.Min(scrolled, Math.Max(0, length - room));
        Move();
    }

    /// By whole lines, which may stand on ruled paper.
    private void Rise(Pen caret, Pen last)
    {
        var (room, line) = (label.RectTransform.Box, caret.Size * Font.LineHeight * label.Style.LineSpacing);
        var highest = Lines(room.Max.Y - caret.At.Y - caret.Size * Font.Ascent + 1);
        // Both bounds are capped by the same highest rise, which keeps the caret's top inside the
        // room.
        _risen = Math.Clamp(_risen, Math.Min(ToShow(caret), highest), Math.Min(ToShow(last), highest));
        Move();

        // Rounds up to whole lines, forgiving less than one unit: with lines of 20 and a foot 5
        // below the room, 24 becomes 20.
        float ToShow(Pen pen) => Lines(room.Min.Y - Below(pen) + line - 1);
        float Lines(float way) => Math.Max(0, MathF.Floor(way / line) * line);
    }

    private void Move()
    {
        var rect = label.RectTransform;
        _home ??= rect.AnchoredPosition;
        rect.AnchoredPosition = _home.Value + new Vector2(-_scrolled, _risen);
    }

    private Image Make(string name, Color color)
    {
        var bar = SceneObject.Rect(name);
        // Makes the position of a bar its lower left corner, as the placing code expects.
        bar.RectTransform.Pivot = Vector2.Zero;
        var image = bar.Add<Image>();
        (image.Color, image.BlocksTouches) = (color, false);
        bar.Enter(label.Owner);
        return image;
    }

    private static void Put(Image bar, float x, float width, Pen top, Pen foot)
    {
        var below = Below(foot);
        bar.RectTransform.SizeDelta = new(width, top.At.Y + top.Size * Font.Ascent - below);
        bar.RectTransform.LocalPosition = new(x, below, 0);
    }

    private static float Below(Pen pen) => pen.At.Y - pen.Size * (Font.LineHeight - Font.Ascent);
}
