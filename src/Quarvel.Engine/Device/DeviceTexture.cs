using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Quarvel.Engine;

/// A texture as the graphics device holds it.
internal sealed class DeviceTexture : IDisposable
{
    private RenderTarget2D? _drawn, _spare;
    private bool _wasDrawn;

    public DeviceTexture(GraphicsDevice device, Texture texture)
    {
        if (texture.IsTarget)
        {
            Texture = _drawn = NewTarget();
            _spare = NewTarget();
            return;
        }
        var half = texture.Half;
        if (texture.Pixels.Length == 0 && half is not null)
        {
            Texture = new(device, texture.Width / 2, texture.Height / 2, false, SurfaceFormat.Color);
            Texture.SetData(half);
            return;
        }
        Texture = new(device, texture.Width, texture.Height, half is not null, SurfaceFormat.Color);
        Texture.SetData(0, null, texture.Pixels, 0, texture.Pixels.Length);
        if (half is not null) Texture.SetData(1, null, half, 0, half.Length);

        RenderTarget2D NewTarget() => new(device, texture.Width, texture.Height, false, SurfaceFormat.Color, DepthFormat.None, 0, RenderTargetUsage.PreserveContents);
    }

    public Texture2D Texture { get; private set; }

    /// A camera is about to draw the next picture. Meanwhile the one before is shown: to wait for a new one takes as long as the whole rest of a frame.
    public RenderTarget2D Turn()
    {
        if (!_wasDrawn)
        {
            _wasDrawn = true;
            return _drawn!;
        }
        Texture = _drawn!;
        (_drawn, _spare) = (_spare, _drawn);
        return _drawn!;
    }

    public byte[] Read()
    {
        var pixels = new byte[Texture.Width * Texture.Height * 4];
        Texture.GetData(pixels);
        return pixels;
    }

    public void Write(int x, int y, int width, int height, byte[] pixels) => Texture.SetData(0, new Rectangle(x, y, width, height), pixels, 0, pixels.Length);

    public void Dispose()
    {
        Texture.Dispose();
        _drawn?.Dispose();
        _spare?.Dispose();
    }
}
