using System.Numerics;

namespace Quarvel.Engine;

/// <summary>Shows where one writes, and that all is marked. A line longer than its field moves along.</summary>
internal sealed class TextCaret(Label label)
{
    private static readonly Color MarkColor = new(0.3f, 0.6f, 1, 0.4f);

    private Image? _bar, _mark;
    private float? _home;
    private float _scrolled;
    private double _woken;

    /// <summary>It blinks anew, so that it is seen after every stroke.</summary>
    public void Wake() => _woken = Time.UnscaledNow;

    public void Show(TextEditor editor, bool isMultiline)
    {
        _bar ??= Make("Caret", label.Color);
        _mark ??= Make("Mark", MarkColor);
        var (caret, first, last) = (label.Before(editor.CaretSign), label.Before(0), label.Before(editor.SignCount));
        _bar.Alpha = (Time.UnscaledNow - _woken) % 1 < 0.5 ? 1 : 0;
        Put(_bar, caret.At.X, 2, caret, caret);
        _mark.Alpha = editor.IsMarked ? 1 : 0;
        if (first.At.Y == last.At.Y) Put(_mark, first.At.X, last.At.X - first.At.X, first, last);
        else Put(_mark, label.RectTransform.Box.Min.X, label.RectTransform.Size.X, first, last);
        if (!isMultiline && label.Style.Align == TextAlign.Left) Follow(caret.At.X - first.At.X, last.At.X - first.At.X);
    }

    public void Hide()
    {
        if (_bar is not null) _bar.Alpha = 0;
        if (_mark is not null) _mark.Alpha = 0;
        Follow(0, 0);
    }

    private void Follow(float caret, float length)
    {
        var (rect, room) = (label.RectTransform, label.RectTransform.Size.X - 4);
        var scrolled = Math.Clamp(_scrolled, Math.Max(0, caret - room), Math.Max(0, caret));
        _scrolled = Math.Min(scrolled, Math.Max(0, length - room));
        _home ??= rect.AnchoredPosition.X;
        rect.AnchoredPosition = rect.AnchoredPosition with { X = _home.Value - _scrolled };
    }

    private Image Make(string name, Color color)
    {
        var bar = SceneObject.Rect(name);
        bar.RectTransform.Pivot = Vector2.Zero;
        var image = bar.Add<Image>();
        (image.Color, image.BlocksTouches) = (color, false);
        bar.Enter(label.Owner);
        return image;
    }

    private static void Put(Image bar, float x, float width, Pen top, Pen foot)
    {
        var below = foot.At.Y - foot.Size * (Font.LineHeight - Font.Ascent);
        bar.RectTransform.SizeDelta = new(width, top.At.Y + top.Size * Font.Ascent - below);
        bar.RectTransform.LocalPosition = new(x, below, 0);
    }
}
