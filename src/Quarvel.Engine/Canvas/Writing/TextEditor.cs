namespace Quarvel.Engine;

/// <summary>A text with a caret in it.</summary>
internal sealed class TextEditor
{
    private string _text = "";

    public string Text
    {
        get => _text;
        set
        {
            // Whoever rewrites the end of a text leaves the caret there.
            var fromEnd = _text.Length - Caret;
            _text = value;
            Caret = Math.Clamp(value.Length - fromEnd, 0, value.Length);
            IsMarked = false;
        }
    }

    /// <summary>Counted in characters; a sign may have two.</summary>
    public int Caret { get; private set; }

    /// <summary>All of it, to be replaced or copied.</summary>
    public bool IsMarked { get; set; }

    /// <summary>Signs before the caret.</summary>
    public int CaretSign => CountSigns(Caret);

    public int SignCount => CountSigns(_text.Length);

    public void Type(string what)
    {
        if (what.Length == 0) return;
        if (IsMarked) Clear();
        _text = _text.Insert(Caret, what);
        Caret += what.Length;
    }

    public void Clear() => (_text, Caret, IsMarked) = ("", 0, false);

    public void MoveToSign(int sign)
    {
        (Caret, IsMarked) = (0, false);
        while (sign-- > 0 && Caret < _text.Length) Caret = After(Caret);
    }

    /// <param name="isPressed">Also tells the repeated strokes of a held key.</param>
    public void Step(Func<Key, bool> isPressed)
    {
        var (before, after) = (Before(Caret), After(Caret));
        if (isPressed(Key.Backspace)) Cut(before, Caret);
        else if (isPressed(Key.Delete)) Cut(Caret, after);
        else if (isPressed(Key.Left)) Go(before);
        else if (isPressed(Key.Right)) Go(after);
        else if (isPressed(Key.Home)) Go(_text.LastIndexOf('\n', Math.Max(0, Caret - 1)) + 1);
        else if (isPressed(Key.End)) Go(_text.IndexOf('\n', Caret) is var end and >= 0 ? end : _text.Length);
    }

    private void Go(int to) => (Caret, IsMarked) = (to, false);

    private void Cut(int from, int to)
    {
        if (IsMarked) Clear();
        else (_text, Caret) = (_text.Remove(from, to - from), from);
    }

    private int Before(int at) => at > 1 && char.IsLowSurrogate(_text[at - 1]) ? at - 2 : Math.Max(0, at - 1);

    private int After(int at) => at + 1 < _text.Length && char.IsHighSurrogate(_text[at]) ? at + 2 : Math.Min(_text.Length, at + 1);

    private int CountSigns(int end)
    {
        var count = 0;
        for (var i = 0; i < end; i++)
            if (!char.IsLowSurrogate(_text[i])) count++;
        return count;
    }
}
