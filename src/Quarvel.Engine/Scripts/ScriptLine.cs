using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;

namespace Quarvel.Engine;

/// One step of a script. Commands take its words from left to right.
public sealed partial class ScriptLine
{
    private readonly List<(string Text, bool IsQuoted)> _words = [];
    private int _at;

    private ScriptLine(int row, string text)
    {
        (Row, Text) = (row, text.Trim());
        foreach (Match word in Words().Matches(text))
        {
            if (word.Value.StartsWith('#')) break;
            _words.Add(word.Groups["quoted"] is { Success: true } quoted ? (quoted.Value, true) : (word.Value, false));
        }
    }

    public int Row { get; }
    public string Text { get; }
    public bool IsOver => _at == _words.Count;

    /// Empty lines and comments, which begin with #, are left out.
    public static List<ScriptLine> Read(string script) =>
        [.. script.Split('\n').Select((text, i) => new ScriptLine(i + 1, text)).Where(line => !line.IsOver)];

    /// `what`: What should stand here, for the message when it doesn't.
    public string Word(string what) => IsOver ? throw new ScriptFailure($"{what} is missing") : _words[_at++].Text;

    /// Steps over that word if it is the next.
    public bool Take(string word)
    {
        if (IsOver || _words[_at] != (word, false)) return false;
        _at++;
        return true;
    }

    public float Number(string what) => TryNumber(out var number) ? number : throw new ScriptFailure($"{what} should be a number");

    public bool TryNumber(out float number)
    {
        number = 0;
        if (IsOver || _words[_at].IsQuoted || !float.TryParse(_words[_at].Text, NumberStyles.Float, CultureInfo.InvariantCulture, out number)) return false;
        _at++;
        return true;
    }

    /// An object by its name, a text in quotes, or a point as two numbers.
    public ScriptTarget Target()
    {
        if (TryNumber(out var x)) return new(new Vector2(x, Number("The point's height")));
        if (IsOver) throw new ScriptFailure("a name, a text in quotes or a point is missing");
        var (text, isQuoted) = _words[_at++];
        return new(text, isQuoted);
    }

    public void End()
    {
        if (!IsOver) throw new ScriptFailure($"{_words[_at].Text} makes no sense here");
    }

    internal void Rewind() => _at = 0;

    [GeneratedRegex("""
        "(?<quoted>[^"]*)"|\S+
        """)]
    private static partial Regex Words();
}
