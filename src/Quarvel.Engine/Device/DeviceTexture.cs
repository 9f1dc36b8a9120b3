using System.Runtime.InteropServices;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Quarvel.Engine;

/// <summary>A texture as the graphics device holds it.</summary>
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
        var halved = texture is { Width: > 1, Height: > 1, Repeats: false, Changes: false };
        Texture = new(device, texture.Width, texture.Height, halved, SurfaceFormat.Color);
        Texture.SetData(0, null, texture.Pixels, 0, texture.Pixels.Length);
        if (!halved) return;
        var half = Halved(texture.Pixels, texture.Width, texture.Height);
        Texture.SetData(1, null, half, 0, half.Length);

        RenderTarget2D NewTarget() => new(device, texture.Width, texture.Height, false, SurfaceFormat.Color, DepthFormat.None, 0, RenderTargetUsage.PreserveContents);
    }

    public Texture2D Texture { get; private set; }

    /// <summary>A camera is about to draw the next picture. Meanwhile the one before is shown: to wait for a new one takes as long as the whole rest of a frame.</summary>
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

    /// <summary>Small windows show pictures at less than half their size; without a smaller copy their outlines would flicker.</summary>
    private static uint[] Halved(byte[] pixels, int width, int height)
    {
        var from = MemoryMarshal.Cast<byte, uint>(pixels);
        var (wide, high) = (width / 2, height / 2);
        var half = new uint[wide * high];
        for (var y = 0; y < high; y++)
        {
            var upper = from.Slice(y * 2 * width, width);
            var lower = from.Slice((y * 2 + 1) * width, width);
            var line = half.AsSpan(y * wide, wide);
            for (var x = 0; x < line.Length; x++)
            {
                var (a, b, c, d) = (upper[2 * x], upper[2 * x + 1], lower[2 * x], lower[2 * x + 1]);
                if ((a | b | c | d) == 0) continue;
                // Two channels at a time, each with room for the sum of four.
                var even = (a & 0xFF00FF) + (b & 0xFF00FF) + (c & 0xFF00FF) + (d & 0xFF00FF) + 0x20002;
                var odd = (a >> 8 & 0xFF00FF) + (b >> 8 & 0xFF00FF) + (c >> 8 & 0xFF00FF) + (d >> 8 & 0xFF00FF) + 0x20002;
                line[x] = even >> 2 & 0xFF00FF | (odd >> 2 & 0xFF00FF) << 8;
            }
        }
        return half;
    }
}
