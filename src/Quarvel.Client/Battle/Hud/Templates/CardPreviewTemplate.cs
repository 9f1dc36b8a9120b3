/*
 * Builds the preview of a card under one CardPreview component as two branches, for above and
 * below a red line. The upper branch holds range, leash, figures, name, level and grid cell; the
 * lower one is a single card picture in the HUD layer. Build makes the parts first and hands them
 * to the component in two holders at the end, so a new part has to be wired there as well.
 */
namespace Quarvel.Client.Battle;

[Template("Prefabs/Gameplay/CardPreview")]
internal static class CardPreviewTemplate
{
    /// <summary>
    /// The number becomes the enum's name in the path, so the icons have to be named after the
    /// members of AttackType.
    /// </summary>
    private static readonly SpriteSet AttackTypes = new(type => Resources.Load<Sprite>($"GUI/AttackTypeIcon/{(AttackType)type}"));

    public static SceneObject Build()
    {
        var root = new SceneObject("CardPreview");
        var preview = root.Add<CardPreview>();
        var above = root.With(new("Above"));
        var range = above.With(new("Range")).Add<SpriteRenderer>();
        (range.Sprite, range.SortingLayer) = (Resources.Load<Sprite>("GUI/Hud/Range"), SortingLayer.Shadows);
        var leash = above.With(new("Leash")).Add<LineRenderer>();
        (leash.StartWidth, leash.EndWidth, leash.SortingLayer) = (0.03f, 0.07f, SortingLayer.Air);
        (leash.StartColor, leash.EndColor) = (Color.White.Faded(0.15f), Color.White.Faded(0.75f));
        preview.cardPreviewContainer = above.With(new("Figures"));
        var name = above.With(new("Name")).Add<WorldLabel>();
        (name.Style, name.SortingLayer) = (HudParts.OverStreet with { Size = 24, Sprites = AttackTypes }, SortingLayer.Bars);
        var level = name.Owner.With(new("Level")).Add<WorldLabel>();
        // The level hangs from the name: it stays 0.28 above it and moves along with it.
        level.Transform.LocalPosition = new(0, 0.28f, 0);
        (level.Style, level.SortingLayer) = (HudParts.OverStreet with { Size = 20 }, SortingLayer.Bars);

        var below = root.With(new("Below"));
        var card = below.With(new("Card")).Add<SpriteRenderer>();
        (card.SortingLayer, card.Transform.LocalScale) = (SortingLayer.Top, new(0.9f));

        // It is carried above the counter.
        below.SetLayer(HudParts.HudLayer);

        var cell = above.With(new("Cell")).Add<SpriteRenderer>();
        (cell.Sprite, cell.Size, cell.SortingLayer, cell.Order) = (Resources.Load<Sprite>("GUI/Hud/GridCell"), new(0.34f), SortingLayer.Shadows, 1);
        preview.gridIconObject = cell.Owner;
        preview.aboveRedLinePreviewCard = new() { gameObject = above, attackRange = range, leash = leash, cardName = name, cardLevel = level };
        preview.belowRedLinePreviewCard = new() { gameObject = below, cardSprite = card };
        return root;
    }
}
