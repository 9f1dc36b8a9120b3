using System.Runtime.InteropServices;

namespace Quarvel.Desktop;

/// Linux keeps freed memory for each thread that ever drew a picture: hundreds of megabytes, unless large blocks go back at once.
/// Of small blocks it keeps too little: without a graphics card every draw call takes some and gives them back, and asking the system each time makes a frame ten times as long.
internal static class LargeBlocks
{
    private const int DirectFrom = -3, Spare = -1, Megabyte = 1 << 20;

    public static void GiveBack()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            mallopt(DirectFrom, Megabyte);
            mallopt(Spare, 16 * Megabyte);
        }
        catch (EntryPointNotFoundException) { } // Not every C library has it, or needs it.
    }

    [DllImport("libc")]
    private static extern int mallopt(int option, int value);
}
