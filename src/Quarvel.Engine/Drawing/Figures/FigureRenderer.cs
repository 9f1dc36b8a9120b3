using System.Numerics;

namespace Quarvel.Engine;

/// A figure in the field.
public sealed class FigureRenderer : Renderer, ITinted
{
    public FigurePlayer Player { get; } = new();
    public Color Color { get; set; } = Color.White;
    public bool FlipX { get; set; }

    /// From 0, in full colour, to 1, grey.
    public float Grey { get; set; }

    /// Light on top of the picture, for a moment after a hit.
    public float Flash { get; set; }

    /// Only its outline, in its colour.
    public bool IsShape { get; set; }

    protected override void OnUpdate() => Player.Step(Time.Delta);

    public override void Draw(Painter painter, Camera camera) => Draw(painter, Color, IsShape);

    /// Once more, for what stands in front of it.
    public void DrawShape(Painter painter, Color color) => Draw(painter, color, true);

    private void Draw(Painter painter, Color color, bool isShape)
    {
        if (color.A <= 0 || Player.Now(out var motion) is not { } sprite) return;
        var unit = Unit;
        var size = sprite.Size * unit;
        var world = FlipX ? motion * Matrix4x4.CreateScale(-1, 1, 1) * Transform.World : motion * Transform.World;
        var box = new Box(-sprite.Pivot * size, size);
        if (isShape) painter.Shape(sprite, world, box, color);
        else painter.Picture(sprite, world, box, color, Grey, Flash, unit);
    }
}
