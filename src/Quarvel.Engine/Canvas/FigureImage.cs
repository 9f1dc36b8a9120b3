/*
 * Draws the sprite that a `FigurePlayer` shows now: `OnUpdate` moves the player on, and `Draw`
 * places the sprite by its motion and the object's transform.
 */
using System.Numerics;

namespace Quarvel.Engine;

/// A figure on a canvas; it stands on the pivot of its rectangle.
public sealed class FigureImage : Graphic
{
    public FigurePlayer Player { get; } = new();
    public bool FlipX { get; set; }

    protected internal override bool Overflows => true;

    public override bool IsPainted => GameLoop.Draw is null || (!Player.IsComing && Player.Now(out _)?.Texture.Ask() != false);

    protected override void OnUpdate() => Player.Step(Time.Delta);

    public override void Draw(Painter painter, Color tint)
    {
        if (Player.Now(out var motion) is not { } sprite) return;
        // Mirrors after the motion but before the transform, so that the movement is mirrored too
        // and the figure flips about its pivot.
        var world = FlipX ? motion * Matrix4x4.CreateScale(-1, 1, 1) * Transform.World : motion * Transform.World;
        painter.Picture(sprite, world, new(-sprite.Pivot * sprite.Size, sprite.Size), Color * tint);
    }
}
