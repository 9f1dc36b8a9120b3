namespace Quarvel.Engine;

/// <summary>Premultiplied RGBA pixels. The painter takes them to the graphics device at the first drawing; without a window they just have a size.</summary>
public sealed class Texture(int width, int height, byte[] pixels) : IDisposable
{
    private Texture? _grey;

    /// <summary>One that a camera draws into.</summary>
    public Texture(int width, int height) : this(width, height, []) => IsTarget = true;

    public int Width => width;
    public int Height => height;

    /// <summary>Goes on beyond its edges, so that it can scroll.</summary>
    public bool Repeats { get; init; }

    /// <summary>Parts of it are drawn anew, so that no smaller copy is made for small windows.</summary>
    internal bool Changes { get; init; }

    /// <summary>The same picture without its colours.</summary>
    public Texture Grey => _grey ??= new(width, height, Greyed(Pixels.Length > 0 ? Pixels : Uploaded?.Read() ?? [])) { Repeats = Repeats };

    internal bool IsTarget { get; }

    /// <summary>Empty once they are on the device.</summary>
    internal byte[] Pixels { get; private set; } = pixels;

    internal DeviceTexture? Uploaded { get; private set; }

    public bool IsDisposed { get; private set; }

    /// <summary>Has the window take it to the graphics device soon, a few in a frame, so that its first drawing doesn't have to.</summary>
    public void Prepare() => Uploads.Add(this);

    /// <summary>Replaces a part of the picture.</summary>
    internal void Write(int x, int y, int width, int height, byte[] pixels)
    {
        if (Uploaded is not null)
        {
            Uploaded.Write(x, y, width, height, pixels);
            return;
        }
        for (var row = 0; row < height; row++) pixels.AsSpan(row * width * 4, width * 4).CopyTo(Pixels.AsSpan(((y + row) * Width + x) * 4));
    }

    internal void Upload(DeviceTexture made)
    {
        Uploaded = made;
        Pixels = [];
    }

    public void Dispose()
    {
        IsDisposed = true;
        _grey?.Dispose();
        Uploaded?.Dispose();
        (Uploaded, Pixels, _grey) = (null, [], null);
    }

    private static byte[] Greyed(byte[] pixels)
    {
        var grey = new byte[pixels.Length];
        for (var i = 0; i < grey.Length; i += 4)
        {
            grey[i] = grey[i + 1] = grey[i + 2] = (byte)((pixels[i] * 77 + pixels[i + 1] * 150 + pixels[i + 2] * 29) >> 8);
            grey[i + 3] = pixels[i + 3];
        }
        return grey;
    }
}
