namespace Quarvel.Rules;

public enum DailySpinType
{
    None,
    FreeSpin,
    AdsSpin,
    GemSpin,
}

/// Fills the lucky wheel and decides where it stops.
/// Each kind of spin has a cycle of steps, and each step its own fields to land on.
public sealed class DailySpinGenerateHelper(
    BaseServerConfigManager serverConfigManager, IReadOnlyDictionary<DailySpinType, Dictionary<int, int[]>> cycleTables)
{
    private const int FieldCount = 8;

    private readonly int maxCycleCount = cycleTables[DailySpinType.FreeSpin].Count;

    public SpinReward[] GenerateRewardPool(int userArena) =>
        [.. Enumerable.Range(1, FieldCount).Select(slot => SpinRewardContent.Create(slot, userArena, serverConfigManager, new CustomRandomService()))];

    public List<SpinReward> GetSpinRewards(SpinReward[] pool, int arena, DailySpinType spinType, ref int cycle, int numberSpin) =>
        GetRewardIds(spinType, ref cycle, numberSpin).ConvertAll(slot => pool[slot - 1]);

    public List<int> GetRewardIds(DailySpinType spinType, ref int cycle, int numberSpin)
    {
        var slots = new List<int>();
        for (var spin = 0; spin < numberSpin; spin++)
        {
            var fields = cycleTables[spinType][cycle];
            slots.Add(fields[new CustomRandomService().GetInt(0, fields.Length)]);
            cycle = cycle >= maxCycleCount ? 1 : cycle + 1;
        }
        return slots;
    }
}
