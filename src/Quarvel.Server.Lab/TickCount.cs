/*
 * Sums up how late ticks were, at both ends of a pipe: the server adds single ticks and prints the
 * sum each second, and the lab adds the printed sums to its own.
 */
using System.Globalization;

namespace Quarvel.Server.Lab;

/// How many ticks of battles ended more than 50 ms after their time.
internal sealed class TickCount
{
    private const double Late = 50;

    private readonly Lock door = new();

    public int All { get; private set; }
    public int LateOnes { get; private set; }
    public double Worst { get; private set; }
    public double PercentLate => 100.0 * LateOnes / Math.Max(All, 1);

    public void Add(double late) => Add(1, late > Late ? 1 : 0, late);

    public void Add(int all, int lateOnes, double worst)
    {
        lock (door)
            (All, LateOnes, Worst) = (All + all, LateOnes + lateOnes, Math.Max(Worst, worst));
    }

    /// <summary>
    /// Three words parted by spaces, as `ServerProcess.Listen` takes them apart again.
    /// </summary>
    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{All} {LateOnes} {Worst:0}");
}
