using System.Collections.Concurrent;
using System.Diagnostics;

namespace Quarvel.Engine;

/// Textures on their way to the graphics device, a few in each frame so that none of them stutters.
public static class Uploads
{
    private const double MillisecondsInFrame = 2;

    private static readonly ConcurrentQueue<Texture> Waiting = [];

    /// Loading screens stay until it is false.
    public static bool IsBusy => !Waiting.IsEmpty && GameLoop.Draw is not null;

    /// Some pictures are still being painted or wait for the window.
    internal static bool AreComing => _painting > 0 || IsBusy;

    private static int _painting;

    internal static void Begin() => Interlocked.Increment(ref _painting);

    internal static void End() => Interlocked.Decrement(ref _painting);

    internal static void Add(Texture texture) => Waiting.Enqueue(texture);

    internal static void Run(Action<Texture> upload)
    {
        var start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < MillisecondsInFrame && Waiting.TryDequeue(out var texture))
            if (!texture.IsDisposed && texture.Uploaded is null) upload(texture);
    }
}
