using System.Runtime.InteropServices;

namespace Quarvel.Desktop;

/// Linux keeps freed memory for each thread that ever drew a picture: hundreds of megabytes, unless large blocks go back at once.
internal static class LargeBlocks
{
    private const int DirectFrom = -3, Megabyte = 1 << 20;

    public static void GiveBack()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { mallopt(DirectFrom, Megabyte); }
        catch (EntryPointNotFoundException) { } // Not every C library has it, or needs it.
    }

    [DllImport("libc")]
    private static extern int mallopt(int option, int value);
}
