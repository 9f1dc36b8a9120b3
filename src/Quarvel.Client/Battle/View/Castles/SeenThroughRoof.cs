/*
 * Draws outlines of troops and heroes standing behind a hall. Every draw walks the entities that
 * have both EntityUID and TroopView, keeps the active ones inside the picture's box, and paints
 * their shapes in the colour of their side, clipped to that box.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

/// Whoever stands behind a hall shows through its roof, as an outline in the colour of his town.
public sealed class SeenThroughRoof : Renderer
{
    private const float Opacity = 0.9f;

    private static readonly Color Own = Color.Hex("#9FE0FF"), Enemy = Color.Hex("#FF9C8F");

    // Pieces of the template
    public SpriteRenderer hall = null!;

    private readonly Group<GameEntity> units = Contexts.sharedInstance.game.GetGroup(GameMatcher.AllOf(GameMatcher.EntityUID, GameMatcher.TroopView));
    private readonly List<GameEntity> _buffer = [];

    public override void Draw(Painter painter, Camera camera)
    {
        if (hall.Sprite is not { } picture) return;
        var (size, foot) = (picture.Size * Unit, hall.Transform.Position.AsVector2());
        // The hall's position marks the pivot, so the corner lies pivot times size before it: a 2
        // by 3 picture with pivot (0.5, 0) at (4, 1) starts at (3, 1).
        var roof = new Box(foot - picture.Pivot * size, size);
        var isClipped = false;
        foreach (var unit in units.GetEntities(_buffer))
        {
            if (unit.troopView.instance is not BaseTroopViewController { Active: true } view || view.GetTroopType() is not (TroopType.Troop or TroopType.Hero)) continue;
            var at = view.Position.AsVector2();
            // A larger Y is further back, so units level with the hall or in front are skipped.
            // The shift binds before the &, testing the camera's bit for the figure's layer.
            if (at.Y <= Transform.Position.Y || !roof.Contains(at) || view.GetCharacterMediator()?.animationService?.Figure is not { } figure || (camera.Sees >> figure.Owner.Layer & 1) == 0) continue;
            if (!isClipped) painter.Clip(roof);
            isClipped = true;
            figure.DrawShape(painter, (view.IsAlly ? Own : Enemy).Faded(Opacity));
        }
        if (isClipped) painter.Unclip();
    }
}
