using System.Numerics;

namespace Quarvel.Engine;

/// <summary>A figure in the field.</summary>
public sealed class FigureRenderer : Renderer, ITinted
{
    public FigurePlayer Player { get; } = new();
    public Color Color { get; set; } = Color.White;
    public bool FlipX { get; set; }

    /// <summary>From 0, in full colour, to 1, grey.</summary>
    public float Grey { get; set; }

    /// <summary>Light on top of the picture, for a moment after a hit.</summary>
    public float Flash { get; set; }

    protected override void OnUpdate() => Player.Step(Time.Delta);

    public override void Draw(Painter painter, Camera camera)
    {
        if (Color.A <= 0 || Player.Now(out var motion) is not { } sprite) return;
        var unit = Unit;
        var size = sprite.Size * unit;
        var world = FlipX ? motion * Matrix4x4.CreateScale(-1, 1, 1) * Transform.World : motion * Transform.World;
        painter.Picture(sprite, world, new(-sprite.Pivot * size, size), Color, Grey, Flash, unit);
    }
}
