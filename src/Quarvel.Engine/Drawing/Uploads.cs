using System.Collections.Concurrent;
using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;

namespace Quarvel.Engine;

/// Textures on their way to the graphics device, a few in each frame so that none of them stutters.
public static class Uploads
{
    /// A loading screen has more time to spare than a page that scrolls.
    private const double MillisecondsInFrame = 2, MillisecondsWhenAwaited = 10;

    /// Bytes of pixels that may wait for the device, and that may lie about once they are there.
    private const long MostWaiting = 16_000_000, MostWaste = 16_000_000;

    private static readonly ConcurrentQueue<Texture> Waiting = [];

    /// Loading screens stay until it is false; whoever asks has them hurry.
    public static bool IsBusy
    {
        get
        {
            IsAwaited = true;
            return (!Waiting.IsEmpty || _begun is not null) && GameLoop.Draw is not null;
        }
    }

    /// Some pictures are still being painted or wait for the window.
    public static bool AreComing => _painting > 0 || AreMissed || IsBusy;

    /// Somebody looks at pictures that are still being painted or wait for the window.
    public static bool AreMissed => Time.FrameCount - _missed <= 1 && (IsAwaited = GameLoop.Draw is not null);

    /// Somebody waits for pictures, and nothing moves that could stutter.
    internal static bool IsAwaited { get; private set; }

    private static int _painting, _missed = -2;
    private static long _waiting, _waste;
    private static (Texture Texture, DeviceTexture Made)? _begun;

    internal static void Begin() => Interlocked.Increment(ref _painting);

    internal static void End() => Interlocked.Decrement(ref _painting);

    /// A picture should have been drawn in this frame.
    internal static void Miss() => _missed = Time.FrameCount;

    internal static void Add(Texture texture)
    {
        Interlocked.Add(ref _waiting, texture.Pixels.Length);
        Waiting.Enqueue(texture);
    }

    /// Pixels that nobody needs any more.
    internal static void Waste(long bytes) => Interlocked.Add(ref _waste, bytes);

    /// Done when the device has caught up with the workers.
    internal static async Task Room()
    {
        while (_waiting > MostWaiting && GameLoop.Draw is not null) await Task.Delay(5).ConfigureAwait(false);
    }

    internal static void Run(GraphicsDevice device)
    {
        var start = Stopwatch.GetTimestamp();
        var longest = IsAwaited ? MillisecondsWhenAwaited : MillisecondsInFrame;
        IsAwaited = false;
        while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < longest && (_begun is not null || Begin(device)))
        {
            var (texture, made) = _begun!.Value;
            if (!texture.IsDisposed && !made.Fill()) continue;
            if (texture.IsDisposed) made.Dispose();
            else texture.Upload(made);
            _begun = null;
        }
        if (_waste < MostWaste) return;
        _waste = 0;
        // Only a collection that stops the game would give it back to the system: `FreedMemory` does so when nothing moves.
        GC.Collect(2, GCCollectionMode.Forced, blocking: false);
    }

    /// Starts with the next one that still has to go there.
    private static bool Begin(GraphicsDevice device)
    {
        while (Waiting.TryDequeue(out var texture))
        {
            Interlocked.Add(ref _waiting, -texture.Pixels.Length);
            Waste(texture.Pixels.Length);
            if (texture.IsDisposed || (texture.Uploaded is not null && texture.Pixels.Length == 0)) continue;
            _begun = (texture, new(device, texture));
            return true;
        }
        return false;
    }
}
