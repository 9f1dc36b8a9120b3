using System.Numerics;

namespace Quarvel.Engine;

/// Darkens what its camera sees where the mask is bright. A camera with a target draws the mask: a white background means fog, dark pictures are holes in it.
public sealed class FogRenderer : Renderer
{
    /// The light that full fog takes away.
    private static readonly Color Shade = new(0.55f, 0.5f, 0.4f);

    public Texture? Mask { get; set; }

    public override void Draw(Painter painter, Camera camera)
    {
        if (Mask is { } mask) painter.Part(mask, Matrix4x4.Identity, camera.View, default, Vector2.One, Shade, Blend.Shade);
    }
}
