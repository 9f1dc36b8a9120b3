namespace Quarvel.Engine;

/// Darkens what its camera sees where the mask is bright. A camera with a target draws the mask: a white background means fog, dark pictures are holes in it.
public sealed class FogRenderer : Renderer
{
    public Texture? Mask { get; set; }

    /// The light that full fog takes away.
    public Color Shade { get; set; } = new(0.55f, 0.5f, 0.4f);

    /// The light that it gives: mist instead of night.
    public Color Haze { get; set; } = Color.Black;

    public override void Draw(Painter painter, Camera camera)
    {
        if (Mask is not { } mask) return;
        var world = System.Numerics.Matrix4x4.Identity;
        painter.Part(mask, world, camera.View, default, System.Numerics.Vector2.One, Shade, Blend.Shade);
        if (Haze != Color.Black) painter.Part(mask, world, camera.View, default, System.Numerics.Vector2.One, Haze, Blend.Add);
    }
}
