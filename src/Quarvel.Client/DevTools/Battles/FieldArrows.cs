/*
 * Draws the current map's walking directions over the battlefield, with blocked cells in another
 * colour. CreateDirMap loads the map once, and Draw turns an arrow for each sampled cell.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Battle;
using Quarvel.Client.Kit;

namespace Quarvel.Client.DevTools;

/// Which way units walk on the battle's map, and where they can't walk.
public sealed class FieldArrows : Renderer
{
    /// An arrow for each cell would be too small to read.
    private const int Step = 3;

    /// <summary>
    /// The field reaches OFFSET to both sides of its centre, so twice that, divided by the number
    /// of grid cells, is the size of one cell.
    /// </summary>
    private static readonly Vector2 Cell = new(2 * BattleConfigs.OFFSET_X / MapData.moveGridWidth, 2 * BattleConfigs.OFFSET_Y / MapData.moveGridHeight), Size = new(0.24f);

    private readonly Sprite? _arrow = Resources.Load<Sprite>("GUI/Home/Arrow");
    private MapData? _map;

    public static FieldArrows CreateDirMap()
    {
        var arrows = SceneObject.Create("FieldArrows").Add<FieldArrows>();
        arrows.Owner.Layer = GameplayGeneralVariables.GAMEOBJECT_REVEAL_LAYER;
        arrows.SortingLayer = SortingLayer.Bars;
        // Without map data _map stays null, and Draw paints nothing.
        if (GameSingleton.Instance.MapDatabaseManager.GetCurrentMapData(Contexts.sharedInstance.meta.configService.instance.GetMapId()) is { } grid) arrows._map = MapData.FromRawGrid(grid);
        return arrows;
    }

    public override void Draw(Painter painter, Camera camera)
    {
        if (_map is not { } map || _arrow is null) return;
        // Starting at 1 with steps of 3 takes cells 1, 4, 7 and so on, the middle of each block of
        // three.
        for (var x = Step / 2; x < map.width; x += Step)
            for (var y = Step / 2; y < map.height; y += Step)
            {
                // The picture points down.
                var turn = Matrix4x4.CreateScale(1, -1, 1) * Matrix4x4.CreateRotationZ(float.DegreesToRadians(MapToolCell.Angle(map.dirMap[x, y])));
                // The added 0.5 aims at the cell's centre; taking off OFFSET moves the origin from
                // the field's corner to its middle.
                var place = new Vector2(x + 0.5f, y + 0.5f) * Cell - new Vector2(BattleConfigs.OFFSET_X, BattleConfigs.OFFSET_Y) + BattleConfigs.LocalCenter;
                var color = map.mapObjects[x, y] == MapData.obstacleCode ? MapToolCell.Obstacle : Letters.Ink;
                painter.Picture(_arrow, turn * Matrix4x4.CreateTranslation(place.X, place.Y, 0), new(-Size / 2, Size), color);
            }
    }
}
