using System.Collections.Concurrent;
using System.Diagnostics;

namespace Quarvel.Engine;

/// Textures on their way to the graphics device, a few in each frame so that none of them stutters.
public static class Uploads
{
    private const double MillisecondsInFrame = 2;

    /// Bytes of pixels that may wait for the device, and that may lie about once they are there.
    private const long MostWaiting = 32_000_000, MostWaste = 64_000_000;

    private static readonly ConcurrentQueue<Texture> Waiting = [];

    /// Loading screens stay until it is false.
    public static bool IsBusy => !Waiting.IsEmpty && GameLoop.Draw is not null;

    /// Some pictures are still being painted or wait for the window.
    internal static bool AreComing => _painting > 0 || IsBusy;

    private static int _painting;
    private static long _waiting, _waste;

    internal static void Begin() => Interlocked.Increment(ref _painting);

    internal static void End() => Interlocked.Decrement(ref _painting);

    internal static void Add(Texture texture)
    {
        Interlocked.Add(ref _waiting, texture.Pixels.Length);
        Waiting.Enqueue(texture);
    }

    /// Done when the device has caught up with the workers.
    internal static async Task Room()
    {
        while (_waiting > MostWaiting && GameLoop.Draw is not null) await Task.Delay(5).ConfigureAwait(false);
    }

    internal static void Run(Action<Texture> upload)
    {
        var start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < MillisecondsInFrame && Waiting.TryDequeue(out var texture))
        {
            Interlocked.Add(ref _waiting, -texture.Pixels.Length);
            _waste += texture.Pixels.Length;
            if (!texture.IsDisposed && (texture.Uploaded is null || texture.Pixels.Length > 0)) upload(texture);
        }
        if (_waste < MostWaste) return;
        _waste = 0;
        GC.Collect(2, GCCollectionMode.Forced, blocking: false);
    }
}
