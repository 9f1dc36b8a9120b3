using System.Diagnostics;
using System.Net.NetworkInformation;
using System.Reflection;
using Microsoft.Win32;

namespace Quarvel.Engine;

/// What the game runs on.
public static class Device
{
    /// Frames a second that the game doesn't pass, however fast the screen is.
    public const int FrameRate = 60;

    /// Seconds that the last frame worked before it was shown, without the wait for the screen.
    public static double WorkTime { get; internal set; }

    internal static bool IsQuitting { get; private set; }

    /// Closes the window after this frame.
    public static void Quit() => IsQuitting = !StaysOpen;

    /// Whoever plays at random neither closes the game nor opens links.
    internal static bool StaysOpen { get; set; }

    /// Gives the window another size; without a window it does nothing.
    public static Action<int, int> Resize { get; internal set; } = (_, _) => { };

    /// The player's language and country, such as "fr-CA".
    public static string Locale { get; } = DeviceLocale.Find();

    public static string AppVersion { get; } = (Assembly.GetEntryAssembly() ?? typeof(Device).Assembly).GetName().Version?.ToString(3) ?? "";

    /// The graphics card and the screen, as the system calls them; without a window there are none.
    public static string Graphics { get; internal set; } = "none";

    /// Without one the processor draws, and each point costs its time.
    public static bool HasGraphicsCard => !Array.Exists(ProcessorsDrawing, name => Graphics.Contains(name, StringComparison.OrdinalIgnoreCase));

    private static readonly string[] ProcessorsDrawing = ["llvmpipe", "softpipe", "SwiftShader", "Software", "GDI Generic", "Basic Render"];

    public static (int Width, int Height) Screen { get; internal set; }

    /// Lines of the game's picture at most: a larger window stretches it.
    public static ref int MostLines => ref Lines.Value;

    private static readonly PerRun<int> Lines = new(() => int.MaxValue);

    /// Of one core at its fastest, in megahertz; 0 where the system doesn't tell.
    public static int ProcessorSpeed
    {
        get
        {
            const string linux = "/sys/devices/system/cpu/cpu0/cpufreq/cpuinfo_max_freq", windows = @"HKEY_LOCAL_MACHINE\HARDWARE\DESCRIPTION\System\CentralProcessor\0";
            if (OperatingSystem.IsWindows()) return Registry.GetValue(windows, "~MHz", 0) as int? ?? 0;
            return File.Exists(linux) && int.TryParse(File.ReadAllText(linux), out var kilohertz) ? kilohertz / 1000 : 0;
        }
    }

    /// The part of the picture, from (0, 0) to (1, 1), that no notch or round corner hides.
    public static ref Box SafeArea => ref Seen.Value;

    private static readonly PerRun<Box> Seen = new(() => new(0, 0, 1, 1));

    public static bool IsOnline => Network.IsThere;

    /// Web and mail addresses only: anything else could start a program.
    public static void OpenLink(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var link) || link.Scheme is not ("https" or "http" or "mailto"))
        {
            Log.Error($"This is no link that can be opened: {address}");
            return;
        }
        if (StaysOpen) return;
        try { Process.Start(new ProcessStartInfo(link.AbsoluteUri) { UseShellExecute = true })?.Dispose(); }
        catch (Exception failure) { Log.Info($"Cannot open {address}: {failure.Message}"); }
    }

    /// Asking the system takes long, so it is asked once and then tells of changes.
    private static class Network
    {
        public static volatile bool IsThere = NetworkInterface.GetIsNetworkAvailable();

        static Network() => NetworkChange.NetworkAvailabilityChanged += (_, change) => IsThere = change.IsAvailable;
    }
}
