using Microsoft.Xna.Framework.Graphics;

namespace Quarvel.Engine;

/// A texture as the graphics device holds it.
internal sealed class DeviceTexture : IDisposable
{
    /// Bytes that go to the device without a pause: new memory is slow.
    private const int Band = 128 * 1024;

    private readonly int _width, _height, _levels;
    private byte[] _whole = [];
    private byte[]? _half;
    private RenderTarget2D? _drawn, _spare;
    private bool _wasDrawn;
    private int _level, _row;

    /// Its pixels come with `Fill`.
    public DeviceTexture(GraphicsDevice device, Texture texture)
    {
        (_width, _height) = (texture.Width, texture.Height);
        if (texture.IsTarget)
        {
            Texture = _drawn = NewTarget();
            _spare = NewTarget();
            return;
        }
        (_whole, _half) = (texture.Pixels, texture.Half);
        IsSmall = _whole.Length == 0 && _half is not null;
        if (IsSmall) (_width, _height) = (_width / 2, _height / 2);
        _levels = _whole.Length > 0 && _half is not null ? 2 : 1;
        Texture = Pixels.Make(device, _width, _height, _levels);

        RenderTarget2D NewTarget() => new(device, texture.Width, texture.Height, false, SurfaceFormat.Color, DepthFormat.None, 0, RenderTargetUsage.PreserveContents);
    }

    public Texture2D Texture { get; private set; }

    /// Only half the picture's size.
    public bool IsSmall { get; }

    public long Bytes => (long)_width * _height * 4;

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

    /// Takes the next rows of its pixels to the device. True when all are there.
    public bool Fill()
    {
        if (_level == _levels) return true;
        var (width, height) = (_width >> _level, _height >> _level);
        var rows = Math.Min(height - _row, Math.Max(1, Band / (width * 4)));
        var pixels = _level == 0 && _whole.Length > 0 ? _whole : _half.AsSpan();
        Pixels.Write(Texture, _level, 0, _row, width, rows, pixels.Slice(_row * width * 4, rows * width * 4));
        _row += rows;
        if (_row < height) return false;
        (_level, _row) = (_level + 1, 0);
        if (_level < _levels) return false;
        (_whole, _half) = ([], null);
        return true;
    }

    public byte[] Read()
    {
        var pixels = new byte[_width * _height * 4];
        Pixels.Read(Texture, pixels);
        return pixels;
    }

    public void Write(int x, int y, int width, int height, byte[] pixels) => Pixels.Write(Texture, 0, x, y, width, height, pixels);

    public void Dispose()
    {
        Texture.Dispose();
        _drawn?.Dispose();
        _spare?.Dispose();
    }
}
