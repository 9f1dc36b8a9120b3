using System.Runtime.InteropServices;

namespace Quarvel.Engine;

/// The runtime is set to know no cultures, so the system is asked itself.
internal static partial class DeviceLocale
{
    public static string Find()
    {
        // A macOS app has no such settings, unless somebody starts it in a terminal.
        var name = OperatingSystem.IsWindows() ? Windows() : OperatingSystem.IsMacOS() ? Sdl.Language : Setting("LC_ALL") ?? Setting("LC_MESSAGES") ?? Setting("LANG") ?? "";
        name = name.Split('.', '@')[0].Replace('_', '-');
        return name.Length >= 2 && name != "POSIX" ? name : "en-US";
    }

    private static string? Setting(string name) => Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : null;

    private static string Windows()
    {
        Span<ushort> name = stackalloc ushort[85];
        var length = GetUserDefaultLocaleName(ref name[0], name.Length);
        return new(MemoryMarshal.Cast<ushort, char>(name)[..Math.Max(0, length - 1)]);
    }

    [LibraryImport("kernel32")]
    private static partial int GetUserDefaultLocaleName(ref ushort name, int length);
}
