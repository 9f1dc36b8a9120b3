using System.Globalization;

namespace Quarvel.Server.Lab;

/// What all programs of the machine together had of its processors.
internal readonly record struct MachineTime(long Used, long All)
{
    public static MachineTime Now()
    {
        if (!File.Exists("/proc/stat"))
            return default;
        var times = File.ReadLines("/proc/stat").First().Split(' ', StringSplitOptions.RemoveEmptyEntries)[1..9].Select(text => long.Parse(text, CultureInfo.InvariantCulture)).ToArray();
        // The fourth and fifth are idle.
        return new(times.Sum() - times[3] - times[4], times.Sum());
    }

    public static double Busy(MachineTime from, MachineTime to) =>
        to.All == from.All ? 0 : (double)(to.Used - from.Used) / (to.All - from.All) * Environment.ProcessorCount;
}
