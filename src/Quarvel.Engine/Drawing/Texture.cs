namespace Quarvel.Engine;

/// <summary>Premultiplied RGBA pixels. The painter takes them to the graphics device at the first drawing; without a window they just have a size.</summary>
public sealed class Texture(int width, int height, byte[] pixels) : IDisposable
{
    public int Width => width;
    public int Height => height;

    /// <summary>Empty once they are on the device.</summary>
    internal byte[] Pixels { get; private set; } = pixels;

    /// <summary>What the painter made of it.</summary>
    internal IDisposable? Uploaded { get; private set; }

    public bool IsDisposed { get; private set; }

    internal void Upload(Func<Texture, IDisposable> make)
    {
        Uploaded = make(this);
        Pixels = [];
    }

    public void Dispose()
    {
        IsDisposed = true;
        Uploaded?.Dispose();
        (Uploaded, Pixels) = (null, []);
    }
}
