namespace Quarvel.Client;

/// <summary>The field's picture, with the middle of the playground at its own.</summary>
[Template("Prefabs/Maps/*")]
internal static class MapTemplate
{
    public static SceneObject Build(string map)
    {
        var field = new SceneObject("Map") { Layer = GameplayGeneralVariables.GROUND_LAYER };
        field.Transform.LocalPosition = new(BattleConfigs.LocalCenter, 0);
        var picture = field.Add<SpriteRenderer>();
        (picture.Sprite, picture.SortingLayer) = (Resources.Load<Sprite>("Prefabs/Maps/" + map), SortingLayer.Ground);
        return field;
    }
}
