namespace Quarvel.Rules;

/// Fills the lucky wheel and decides where it stops.
/// Each kind of spin has a cycle of steps, and each step its own fields to land on.
public sealed class DailySpinGenerateHelper
{
    private const int FieldCount = 8;

    private readonly BaseServerConfigManager serverConfigManager;
    private readonly Dictionary<(DailySpinType type, int step), int[]> _dailySpinCycleDatas;
    private readonly int maxCycleCount;
    private readonly Func<IRandomService> newRandom;

    public DailySpinGenerateHelper(
        BaseServerConfigManager configManager, LuckySpinCycleConfigData[] cycle, Func<IRandomService>? newRandom = null)
    {
        serverConfigManager = configManager;
        _dailySpinCycleDatas = cycle.ToDictionary(row => (row.SPINTYPE, row.Step), row => row.Slots);
        maxCycleCount = cycle.Count(row => row.SPINTYPE == DailySpinType.FreeSpin);
        this.newRandom = newRandom ?? (() => new CustomRandomService());
    }

    public SpinReward[] GenerateRewardPool(int userArena) =>
        [.. Enumerable.Range(1, FieldCount).Select(slot => SpinRewardContent.Create(slot, userArena, serverConfigManager, newRandom))];

    public List<SpinReward> GetSpinRewards(SpinReward[] pool, DailySpinType spinType, ref int cycle, int numberSpin) =>
        GetRewardIds(spinType, ref cycle, numberSpin).ConvertAll(slot => pool[slot - 1]);

    /// The steps count from 1; a player who never spun stands before the first.
    public List<int> GetRewardIds(DailySpinType spinType, ref int cycle, int numberSpin)
    {
        var slots = new List<int>();
        for (var spin = 0; spin < numberSpin; spin++)
        {
            var step = Math.Clamp(cycle, 1, maxCycleCount);
            var fields = _dailySpinCycleDatas[(spinType, step)];
            slots.Add(fields[newRandom().GetInt(0, fields.Length)]);
            cycle = step >= maxCycleCount ? 1 : step + 1;
        }
        return slots;
    }
}
