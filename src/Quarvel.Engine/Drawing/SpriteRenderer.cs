using System.Numerics;

namespace Quarvel.Engine;

/// One picture in the field.
public class SpriteRenderer : Renderer, ITinted
{
    public Sprite? Sprite { get; set; }
    public Color Color { get; set; } = Color.White;
    public bool FlipY { get; set; }

    /// Light on top of the picture; at 1 it is twice as bright.
    public float Flash { get; set; }

    /// In its object's units; null for the sprite's own. Borders keep their width.
    public Vector2? Size { get; set; }

    public override void Draw(Painter painter, Camera camera)
    {
        if (Sprite is not { } sprite || Color.A <= 0) return;
        var unit = Unit;
        var size = Size ?? sprite.Size * unit;
        var box = new Box(-sprite.Pivot * size, size);
        var world = Transform.World;
        if (FlipY) world = Matrix4x4.CreateScale(1, -1, 1) * world;
        painter.Picture(sprite, world, box, Color, flash: Flash, unit: unit);
    }
}
