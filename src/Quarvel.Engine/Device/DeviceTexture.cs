using Microsoft.Xna.Framework.Graphics;

namespace Quarvel.Engine;

/// <summary>A texture as the graphics device holds it.</summary>
internal sealed class DeviceTexture : IDisposable
{
    public DeviceTexture(GraphicsDevice device, Texture texture)
    {
        if (texture.IsTarget)
        {
            Texture = new RenderTarget2D(device, texture.Width, texture.Height, false, SurfaceFormat.Color, DepthFormat.None, 0, RenderTargetUsage.PreserveContents);
            return;
        }
        Texture = new(device, texture.Width, texture.Height, false, SurfaceFormat.Color);
        Texture.SetData(texture.Pixels);
    }

    public Texture2D Texture { get; }

    public byte[] Read()
    {
        var pixels = new byte[Texture.Width * Texture.Height * 4];
        Texture.GetData(pixels);
        return pixels;
    }

    public void Dispose() => Texture.Dispose();
}
