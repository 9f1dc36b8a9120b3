namespace Quarvel.Simulation;

/// Draws by turns from the low, middle and high third of a range, so that nobody has long runs of bad luck.
/// Equal draws from one service repeat the same thirds: take a fresh service for each pack, deal or reward.
public sealed class CustomRandomService : IRandomService
{
    private static readonly (float lower, float upper) L = (0, 0.33f), M = (0.33f, 0.66f), H = (0.66f, 1);
    private static readonly (float lower, float upper)[] randomRanges =
        [L, M, H, L, H, M, L, H, M, M, L, H, L, M, L, L, H, H, M, L, H, M, H, M];

    private readonly Random rngFast;
    private int randomRangeCount;

    public CustomRandomService() : this(Random.Shared.Next())
    {
    }

    public CustomRandomService(int seed)
    {
        rngFast = new(seed);
        randomRangeCount = rngFast.Next(randomRanges.Length);
    }

    public float GetFloat(float min, float max, bool includeMax)
    {
        randomRangeCount = (randomRangeCount + 1) % randomRanges.Length;
        var (lower, upper) = randomRanges[randomRangeCount];
        var span = (includeMax ? max : max - 0.00001f) - min;
        var low = (int)((span * lower + min) * 1000);
        var high = (int)((span * upper + min) * 1000);
        return (high > low ? rngFast.Next(low, high) : low) * 0.001f;
    }

    public float GetFloat(bool includeOne) => GetFloat(0, 1, includeOne);

    public int GetInt(int min, int max_excluded)
    {
        var value = (int)GetFloat(min, max_excluded, false);
        return value < max_excluded ? value : max_excluded - 1;
    }

    public int GetRandomIndex(int[] weights)
    {
        var sum = weights.Sum();
        var rest = Math.Min((int)GetFloat(0, sum, false), sum - 1);
        for (var index = 0; index < weights.Length; index++)
        {
            if (rest < weights[index])
                return index;
            rest -= weights[index];
        }
        return 0;
    }
}
