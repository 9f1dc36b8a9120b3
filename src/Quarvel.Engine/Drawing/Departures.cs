namespace Quarvel.Engine;

/// Textures that leave the graphics device, a few in each frame: without a graphics card the system takes its time to get their memory back.
internal static class Departures
{
    private const long BytesInFrame = 2_000_000, WhenAwaited = 10_000_000;

    private static readonly Queue<DeviceTexture> Leaving = [];

    public static void Add(DeviceTexture texture) => Leaving.Enqueue(texture);

    public static void Run()
    {
        var most = Uploads.IsAwaited ? WhenAwaited : BytesInFrame;
        for (var bytes = 0L; bytes < most && Leaving.TryDequeue(out var texture); bytes += texture.Bytes)
        {
            if (texture.Bytes < FreedMemory.LargeBlock) FreedMemory.LeaveSmall(texture.Bytes);
            texture.Dispose();
        }
    }
}
