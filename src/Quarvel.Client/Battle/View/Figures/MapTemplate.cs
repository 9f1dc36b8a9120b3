namespace Quarvel.Client.Battle;

/// The field's picture, with the middle of the playground at its own.
[Template("Prefabs/Maps/*")]
internal static class MapTemplate
{
    public static SceneObject Build(string map)
    {
        var field = new SceneObject("Map") { Layer = GameplayGeneralVariables.GROUND_LAYER };
        field.Transform.LocalPosition = new(BattleConfigs.LocalCenter, 0);
        var picture = field.Add<SpriteRenderer>();
        picture.SortingLayer = SortingLayer.Ground;
        BattleSupplies.Order<Sprite>("Prefabs/Maps/" + map).OnDone(ground => picture.Sprite = ground);
        return field;
    }
}
