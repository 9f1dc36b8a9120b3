namespace Quarvel.Engine;

/// Textures that leave the graphics device, a few in each frame: without a graphics card the system takes its time to get their memory back.
internal static class Departures
{
    private const long BytesInFrame = 2_000_000, WhenAwaited = 10_000_000, WorthAsking = 8_000_000;

    private static readonly Queue<DeviceTexture> Leaving = [];
    private static long _left;

    public static void Add(DeviceTexture texture) => Leaving.Enqueue(texture);

    public static void Run()
    {
        // The device lets go of them at the end of their last frame.
        if (_left > WorthAsking)
        {
            FreedMemory.GiveBackSmall();
            _left = 0;
        }
        var most = Uploads.IsAwaited ? WhenAwaited : BytesInFrame;
        for (var bytes = 0L; bytes < most && Leaving.TryDequeue(out var texture); bytes += texture.Bytes)
        {
            if (texture.Bytes < FreedMemory.LargeBlock) _left += texture.Bytes;
            texture.Dispose();
        }
    }
}
