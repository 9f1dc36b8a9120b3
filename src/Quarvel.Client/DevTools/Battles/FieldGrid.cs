/*
 * Marks the battlefield's cells by whether the player's team may build there. Draw reads the cells
 * anew each time, so the colours follow the battle, and it paints nothing while there is no
 * battlefield.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Battle;

namespace Quarvel.Client.DevTools;

/// A dot for each cell of the field: green where the player could put a unit now, red elsewhere.
public sealed class FieldGrid : Renderer
{
    private const float Radius = 0.03f;

    private static readonly Color vaildColor32 = Color.Hex("#39E930"), invaildColor32 = Color.Hex("#FD0000");

    public static FieldGrid Build()
    {
        var grid = SceneObject.Create("FieldGrid");
        grid.Layer = GameplayGeneralVariables.GAMEOBJECT_REVEAL_LAYER;
        var renderer = grid.Add<FieldGrid>();
        renderer.SortingLayer = SortingLayer.Bars;
        return renderer;
    }

    public override void Draw(Painter painter, Camera camera)
    {
        if (Contexts.sharedInstance.game is not { hasBattlefield: true } game) return;
        foreach (var cell in game.battlefield.value.Cells)
        {
            // A free cell is ground, holds no building and is covered by at least one build area
            // of the player's team.
            var isFree = cell is { IsGround: true, HoldAbuilding: false } && cell.BuildAreaCount[BattleSetup.Now.Team] > 0;
            // The rectangle starts at -0.03 and is 0.06 wide and high, which centres it on the
            // cell.
            painter.Part(null, Matrix4x4.CreateTranslation(cell.Center), new(new Vector2(-Radius), new Vector2(2 * Radius)), default, default, isFree ? vaildColor32 : invaildColor32);
        }
    }
}
