using System.Text.RegularExpressions;

namespace Quarvel.Engine;

/// What the player sees now, as a script can name it.
internal static partial class OnScreen
{
    private const int Listed = 30;

    /// All active objects that are not faded away.
    public static IEnumerable<SceneObject> Objects() =>
        Scenes.Running.GetRoots().Concat(Scenes.Persistent.GetRoots()).SelectMany(Below);

    /// Without its tags.
    public static string? TextOf(SceneObject thing)
    {
        var text = thing.Get<Label>()?.Text ?? thing.Get<WorldLabel>()?.Text;
        return text is null ? null : Tags().Replace(text, "").Trim();
    }

    /// Says why a finger cannot reach it; null when it can.
    public static string? Obstacle(SceneObject thing)
    {
        var place = Pointer.PlaceOf(thing);
        if (place is not { X: >= 0 and <= 1, Y: >= 0 and <= 1 }) return $"{thing.Name} is outside the screen";
        if (thing.GetInParents<Control>() is { IsOpen: false } locked) return $"{locked.Owner.Name} is locked";
        if (Picking.At(place) is not { IsUi: true, Object: var top } || top.IsBelow(thing) || thing.IsBelow(top)) return null;
        // A text and the picture of its button lie side by side.
        return top.GetInParents<Control>() is { } control && thing.IsBelow(control.Owner) ? null : $"{top.Path} lies over {thing.Name}";
    }

    /// For messages: the scene, its controls and its texts.
    public static string Describe()
    {
        var objects = Objects().ToList();
        var controls = objects.Where(o => o.Get<Control>() is not null).ToList();
        var texts = objects.Where(o => TextOf(o) is { Length: > 0 } && !controls.Exists(o.IsBelow));
        return $"""
            Scene: {Scenes.Running.Name}
            Controls: {List(controls.Select(Named))}
            Texts: {List(texts.Select(o => $"\"{TextOf(o)}\""))}
            """;

        static string Named(SceneObject control)
        {
            var text = string.Join(" ", Below(control).Select(TextOf).Where(t => t is { Length: > 0 }));
            return text == "" ? control.Name : $"{control.Name} \"{text}\"";
        }
    }

    private static string List(IEnumerable<string> things)
    {
        var all = things.ToList();
        return all.Count == 0 ? "none" : string.Join(", ", all.Take(Listed)) + (all.Count > Listed ? $" and {all.Count - Listed} more" : "");
    }

    private static IEnumerable<SceneObject> Below(SceneObject thing)
    {
        if (!thing.ActiveSelf || thing.Get<CanvasGroup>() is { Alpha: <= 0.01f }) yield break;
        yield return thing;
        foreach (var child in thing.Children)
            foreach (var below in Below(child)) yield return below;
    }

    [GeneratedRegex("<[^<>]*>")]
    private static partial Regex Tags();
}
