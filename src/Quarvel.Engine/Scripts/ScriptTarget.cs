using System.Globalization;
using System.Numerics;

namespace Quarvel.Engine;

/// Something on the screen that a script means: `PlayButton`, `Hand/Card#2` for the second of that name, `"Play"`, or `0.5 0.6`.
public sealed class ScriptTarget
{
    private readonly string _text = "";
    private readonly bool _isText;
    private readonly int _index;
    private readonly Vector2? _point;

    public ScriptTarget(Vector2 point) => _point = point;

    public ScriptTarget(string text, bool isText)
    {
        (_text, _isText) = (text, isText);
        if (isText || text.LastIndexOf('#') is not (> 0 and var mark) || !int.TryParse(text.AsSpan(mark + 1), out var number)) return;
        (_text, _index) = (text[..mark], number - 1);
    }

    /// What is meant, as far as the player could touch it now.
    public SceneObject? Find()
    {
        var found = OnScreen.Objects().Where(IsMeant).ToList();
        if (_isText && found.Exists(IsWhole)) found.RemoveAll(o => !IsWhole(o));
        return _index > 0 ? found.ElementAtOrDefault(_index) : found.Find(o => OnScreen.Obstacle(o) is null) ?? found.FirstOrDefault();

        bool IsWhole(SceneObject thing) => OnScreen.TextOf(thing) == _text;
    }

    /// Where to put the finger; null while there is nothing, or something lies over it.
    /// `why`: What is wrong.
    public Vector2? Place(out string why)
    {
        why = "";
        if (_point is { } point) return point;
        if (Find() is not { } thing)
        {
            why = $"there is no {this}";
            return null;
        }
        why = OnScreen.Obstacle(thing) ?? "";
        return why == "" ? Pointer.PlaceOf(thing) : null;
    }

    public override string ToString() =>
        _point is { } point ? string.Create(CultureInfo.InvariantCulture, $"{point.X} {point.Y}") : _isText ? $"\"{_text}\"" : _index > 0 ? $"{_text}#{_index + 1}" : _text;

    private bool IsMeant(SceneObject thing)
    {
        if (_isText) return OnScreen.TextOf(thing)?.Contains(_text, StringComparison.OrdinalIgnoreCase) == true;
        var at = thing;
        foreach (var name in _text.Split('/').Reverse())
        {
            if (at == thing && at.Name != name) return false;
            while (at is not null && at.Name != name) at = at.Parent;
            if (at is null) return false;
            at = at.Parent;
        }
        return true;
    }
}
