/*
 * Builds the flat marks drawn on the ground of the field: a grid row, a glowing edge, the range of
 * a tower and a line preview. Each template returns a new object with its look set, on the Shadows
 * layer. Points, places and final scales are left to whoever asks for the object.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

[Template("Prefabs/Gameplay/GridRow")]
internal static class GridRowTemplate
{
    public static SceneObject Build()
    {
        var row = new SceneObject("GridRow");
        var band = row.Add<SpriteRenderer>();
        (band.Sprite, band.Size, band.SortingLayer, band.Color) = (Resources.Load<Sprite>("GUI/Hud/GridRow"), new Vector2(6.1f, 0.34f), SortingLayer.Shadows, Color.White.Faded(0.5f));
        return row;
    }
}

[Template("Prefabs/FX/GlowingEdge")]
internal static class GlowingEdgeTemplate
{
    public static SceneObject Build()
    {
        var edge = new SceneObject("GlowingEdge");
        var line = edge.Add<LineRenderer>();
        (line.StartWidth, line.EndWidth, line.StartColor, line.EndColor, line.SortingLayer) = (0.06f, 0.06f, Color.Hex("#9BFFF0").Faded(0.4f), Color.Hex("#9BFFF0").Faded(0.4f), SortingLayer.Shadows);
        // GlowingEdge gets the very line styled above, so it need not search for it.
        edge.Add<GlowingEdge>().lineRenderer = line;
        return edge;
    }
}

/// The reach of an own tower.
[Template("Prefabs/FX/ViewRange")]
internal static class TowerRangeTemplate
{
    public static SceneObject Build()
    {
        var range = new SceneObject("TowerRange");
        // The ring is a child, so scaling the root for a tower leaves the ring's own size alone.
        // At 6 units wide it reaches 3 from its middle, about 0.333 past the rim at 2.667.
        var ring = range.With(new("Ring")).Add<SpriteRenderer>();
        // Its owner scales it for a rim at 2.667 units; the picture goes on a little beyond.
        (ring.Sprite, ring.Size, ring.Color, ring.SortingLayer) = (Resources.Load<Sprite>("GUI/Hud/Circle"), new Vector2(6), Color.Hex("#9BFFF0").Faded(0.3f), SortingLayer.Shadows);
        range.Add<GlowingCircle>();
        return range;
    }
}

/// Where the cheese will roll, and how the ribbon will fly.
[Template("Prefabs/FX/1028Preview")]
[Template("Fx/Skill3Preview")]
internal static class LinePreviewTemplate
{
    public static SceneObject Build()
    {
        var preview = new SceneObject("LinePreview");
        // Both template paths give this same line. It is one unit wide all along and fades from
        // 0.45 to 0.15 alpha, so its start stands out from its end.
        var line = preview.Add<LineRenderer>();
        (line.StartWidth, line.EndWidth, line.SortingLayer) = (1, 1, SortingLayer.Shadows);
        (line.StartColor, line.EndColor) = (Color.White.Faded(0.45f), Color.White.Faded(0.15f));
        return preview;
    }
}
