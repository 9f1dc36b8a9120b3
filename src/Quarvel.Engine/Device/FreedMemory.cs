using System.Runtime.InteropServices;

namespace Quarvel.Engine;

/// Linux keeps what the painters and the graphics device let go of.
public static class FreedMemory
{
    private const int DirectFrom = -3, Spare = -1, Arenas = -8;

    private const long Much = 24_000_000, MuchSmall = 8_000_000;

    private static long _small;

    /// From here on a block goes back to the system at once.
    internal const int LargeBlock = 1 << 20;

    /// Otherwise large blocks would stay for each thread that ever drew a picture: hundreds of megabytes.
    /// Small ones of many threads would lie between each other, so that few ever went back.
    /// Of them it keeps too little: without a graphics card every draw call takes some and gives them back, and asking the system each time makes a frame ten times as long.
    public static void Settle() => Try(() =>
    {
        mallopt(DirectFrom, LargeBlock);
        mallopt(Spare, 16 * LargeBlock);
        mallopt(Arenas, 1);
    });

    /// So much lies about that it is worth a missing frame.
    public static bool IsMuch => _small > MuchSmall || GC.GetGCMemoryInfo() is var last && last.TotalCommittedBytes - last.HeapSizeBytes + last.FragmentedBytes > Much;

    /// All that can be spared. The game stands still for a moment, so something should cover the screen.
    public static void GiveBack()
    {
        GC.Collect(2, GCCollectionMode.Aggressive);
        _small = 0;
        // Small blocks between others that are still in use stay until somebody asks. Each megabyte takes almost a millisecond, so that comes a frame later.
        Timers.AfterFrames(1, () => Try(() => malloc_trim(0)));
    }

    /// The graphics device let go of so many bytes in small blocks.
    internal static void LeaveSmall(long bytes) => _small += bytes;

    private static void Try(Action call)
    {
        if (!OperatingSystem.IsLinux()) return;
        try { call(); }
        catch (EntryPointNotFoundException) { } // Not every C library has it, or needs it.
    }

    [DllImport("libc")]
    private static extern int mallopt(int option, int value);

    [DllImport("libc")]
    private static extern int malloc_trim(nuint spare);
}
