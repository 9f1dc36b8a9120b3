using System.Collections.Concurrent;

namespace Quarvel.Engine;

/// <summary>Textures on their way to the graphics device, a few in each frame so that none of them stutters.</summary>
public static class Uploads
{
    private const int PixelsInFrame = 1 << 20;

    private static readonly ConcurrentQueue<Texture> Waiting = [];

    /// <summary>Loading screens stay until it is false.</summary>
    public static bool IsBusy => !Waiting.IsEmpty && GameLoop.Draw is not null;

    internal static void Add(Texture texture)
    {
        if (GameLoop.Draw is not null) Waiting.Enqueue(texture);
    }

    internal static void Run(Action<Texture> upload)
    {
        for (var room = PixelsInFrame; room > 0 && Waiting.TryDequeue(out var texture);)
        {
            if (texture.IsDisposed || texture.Uploaded is not null) continue;
            upload(texture);
            room -= texture.Width * texture.Height;
        }
    }
}
