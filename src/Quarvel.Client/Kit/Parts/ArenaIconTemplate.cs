namespace Quarvel.Client.Kit;

/// The sight of an arena, as it stands on the trophy road; 0 is the own yard.
[Template("Prefabs/ArenaIcons/*")]
internal static class ArenaIconTemplate
{
    private static SceneObject? Build(string name)
    {
        if (!name.StartsWith("Arena") || Resources.Find<Sprite>("GUI/Sights/arena_" + name["Arena".Length..]) is not { } sight) return null;
        var icon = SceneObject.Rect(name);
        var image = icon.Add<Image>();
        (image.Sprite, image.BlocksTouches) = (sight, false);
        image.SetNativeSize();
        return icon;
    }
}
