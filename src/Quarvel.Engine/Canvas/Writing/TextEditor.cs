namespace Quarvel.Engine;

/// A text with a caret in it. From the caret to the anchor it is marked.
internal sealed class TextEditor
{
    private string _text = "";
    private int _anchor;

    public string Text
    {
        get => _text;
        set
        {
            // Whoever rewrites the end of a text leaves the caret there.
            var fromEnd = _text.Length - Caret;
            _text = value;
            Go(Math.Clamp(value.Length - fromEnd, 0, value.Length), false);
        }
    }

    /// Counted in characters; a sign may have two.
    public int Caret { get; private set; }

    public int From => Math.Min(Caret, _anchor);
    public int To => Math.Max(Caret, _anchor);
    public bool IsMarked => From < To;
    public string Marked => _text[From..To];

    public void Type(string what)
    {
        if (what.Length == 0) return;
        CutMarked();
        _text = _text.Insert(Caret, what);
        Go(Caret + what.Length, false);
    }

    public void CutMarked() => Cut(From, To);

    public void MarkAll() => (_anchor, Caret) = (0, _text.Length);

    public void MarkWord()
    {
        var (start, end) = (Caret, Caret);
        while (start > 0 && char.IsLetterOrDigit(_text[start - 1])) start--;
        while (end < _text.Length && char.IsLetterOrDigit(_text[end])) end++;
        (_anchor, Caret) = (start, end);
    }

    public void Unmark() => _anchor = Caret;

    public void MoveToSign(int sign, bool marks = false)
    {
        var to = 0;
        while (sign-- > 0 && to < _text.Length) to = After(to);
        Go(to, marks);
    }

    /// `isPressed`: Also tells the repeated strokes of a held key.
    /// `marks`: What the caret passes is marked.
    /// `byWords`: Steps are words instead of letters.
    public void Step(Func<Key, bool> isPressed, bool marks, bool byWords)
    {
        var (before, after) = byWords ? (WordBefore(), WordAfter()) : (Before(Caret), After(Caret));
        if (isPressed(Key.Backspace)) Cut(IsMarked ? From : before, To);
        else if (isPressed(Key.Delete)) Cut(From, IsMarked ? To : after);
        else if (isPressed(Key.Left)) Go(IsMarked && !marks ? From : before, marks);
        else if (isPressed(Key.Right)) Go(IsMarked && !marks ? To : after, marks);
        else if (isPressed(Key.Home)) Go(Caret == 0 ? 0 : _text.LastIndexOf('\n', Caret - 1) + 1, marks);
        else if (isPressed(Key.End)) Go(_text.IndexOf('\n', Caret) is var end and >= 0 ? end : _text.Length, marks);
    }

    /// How many signs stand before that character.
    public int SignAt(int end)
    {
        var count = 0;
        for (var i = 0; i < end; i++)
            if (!char.IsLowSurrogate(_text[i])) count++;
        return count;
    }

    private void Go(int to, bool marks)
    {
        Caret = to;
        if (!marks) _anchor = to;
    }

    private void Cut(int from, int to)
    {
        _text = _text.Remove(from, to - from);
        Go(from, false);
    }

    private int Before(int at) => at > 1 && char.IsLowSurrogate(_text[at - 1]) ? at - 2 : Math.Max(0, at - 1);

    private int After(int at) => at + 1 < _text.Length && char.IsHighSurrogate(_text[at]) ? at + 2 : Math.Min(_text.Length, at + 1);

    private int WordBefore()
    {
        var at = Caret;
        while (at > 0 && char.IsWhiteSpace(_text[at - 1])) at--;
        while (at > 0 && !char.IsWhiteSpace(_text[at - 1])) at--;
        return at;
    }

    private int WordAfter()
    {
        var at = Caret;
        while (at < _text.Length && !char.IsWhiteSpace(_text[at])) at++;
        while (at < _text.Length && char.IsWhiteSpace(_text[at])) at++;
        return at;
    }
}
