using System.Globalization;

namespace Quarvel.Rules;

/// Decides the pack and the gold of a won battle. The counters are the player's and stay with the caller.
public sealed class WinRewardGenerator(BaseServerConfigManager configManager, int maxTutPackCount)
{
    public const int MAX_SKIP_COUNT_TILL_MOVE_TO_NEXT_PACK = 3;

    private const string DayFormat = "d/M/yyyy";

    private readonly ChestCycleConfigData[] chestCycleDatas = configManager.GetChestCycleConfigDatas();
    private readonly ArenaConfigData[] arenaConfigDatas = configManager.GetArenaConfigDatas();

    public WinRewardData GenerateReward(
        ref int packCount, ref int specialCountThreshold, ref int goldCountToday, ref string lastTimeReward,
        bool hasKey, int curArena_From1, TutorialCardPackConfigData? tutorialPack, DateTime now)
    {
        var reward = new WinRewardData(-1, curArena_From1, 0);
        if (hasKey)
            reward.packId = tutorialPack != null && packCount < maxTutPackCount ? (int)tutorialPack.CARDPACKTYPE : PackInCycle(packCount);

        // An account that never won has no day yet.
        if (!DateTime.TryParseExact(lastTimeReward, DayFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var lastDay)
            || (now - lastDay).Days != 0)
        {
            goldCountToday = 0;
            lastTimeReward = now.ToString(DayFormat, CultureInfo.InvariantCulture);
        }

        var arena = arenaConfigDatas[curArena_From1 - 1];
        if (goldCountToday < arena.Maxnumofgoldreward)
        {
            goldCountToday++;
            reward.gold = arena.Goldrewardperwin;
        }
        return reward;
    }

    public void OnOpenCardPack(ref int packCount, ref int skipCount)
    {
        packCount++;
        skipCount = 0;
    }

    /// A silver pack waits for the player: it is passed only when it was skipped three times.
    public void OnSkipCardPack(ref int packCount, ref int skipCount)
    {
        if (PackInCycle(packCount) == (int)CardPackType.SilverPack && ++skipCount < MAX_SKIP_COUNT_TILL_MOVE_TO_NEXT_PACK)
            return;
        OnOpenCardPack(ref packCount, ref skipCount);
    }

    private int PackInCycle(int packCount)
    {
        var length = chestCycleDatas.Length;
        var step = (packCount - maxTutPackCount) % length;
        return chestCycleDatas[(step + length) % length].Packid;
    }
}
