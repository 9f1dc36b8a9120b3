/*
 * Builds two small bars shown on the field: a row of cells for summons and a bar for energy. Each
 * puts its controller on the root and hands it the renderers, while filling and placing them is
 * left to the controller.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

[Template("Prefabs/FX/SummonBar")]
internal static class SummonBarTemplate
{
    private const int MostCells = 25;

    public static SceneObject Build()
    {
        var bar = new SceneObject("SummonBar");
        var controller = bar.Add<SpawnSummonBarController>();
        // All cells are made at once and in order, so an index in the controller's list matches
        // the name. None has a place or a picture yet, only the two sprites to choose from.
        for (var i = 0; i < MostCells; i++)
        {
            var cell = bar.With(new($"Cell{i}")).Add<SummonBarItem>();
            cell.statusImage = cell.Owner.Add<SpriteRenderer>();
            cell.statusImage.SortingLayer = SortingLayer.Bars;
            (cell.greenStatus, cell.grayStatus) = (Resources.Load<Sprite>("GUI/Hud/CellFull"), Resources.Load<Sprite>("GUI/Hud/CellEmpty"));
            controller.listSummonBarItems.Add(cell);
        }
        return bar;
    }
}

[Template("Prefabs/FX/EnergyBar")]
internal static class EnergyBarTemplate
{
    public static SceneObject Build()
    {
        var bar = new SceneObject("EnergyBar");
        var controller = bar.Add<EnergyBarController>();
        controller.bg = Picture(bar, "GUI/Hud/CellEmpty", 0);
        controller.energyBar = Picture(bar, "GUI/Hud/CellFull", 1);
        return bar;
    }

    private static SpriteRenderer Picture(SceneObject bar, string path, int order)
    {
        var picture = bar.With(new("Picture")).Add<SpriteRenderer>();
        (picture.SortingLayer, picture.Order) = (SortingLayer.Bars, order);
        // The pivot moves to the middle of the left edge, so a change of width grows the bar to
        // the right only. The sprite is copied for this, which leaves the loaded one as it was.
        // Without a sprite the renderer stays empty.
        if (Resources.Load<Sprite>(path) is { } sprite) picture.Sprite = sprite with { Pivot = new Vector2(0, 0.5f) };
        return picture;
    }
}
