namespace Quarvel.Server;

internal partial class Player
{
    public const int LessonPacks = GameRules.TutorialPacks;

    /// The gold is paid at once; the pack waits for its keys. `lesson` counts from 0.
    public WinRewardData TakeWinReward(int? lesson = null)
    {
        var packs = Record.Packs;
        var row = lesson is { } number ? TutorialCardPackSearchHelper.FirstLesson + number : 0;
        var (step, special, goldRewards, day) = (packs.Step, 0, packs.GoldRewardsToday, packs.LastGoldReward);
        var reward = Data.Rules.WonPacks.GenerateReward(
            ref step, ref special, ref goldRewards, ref day, true, Record.Battles.Arena, FindLessonPack(row), Now);
        (packs.GoldRewardsToday, packs.LastGoldReward) = (goldRewards, day);
        packs.Win(reward, row);
        Earn(gold: reward.gold);
        return reward;
    }

    /// Null for 0: those packs are won in battles, though the sheet has a row of that number.
    public TutorialCardPackConfigData? FindLessonPack(int row) => row == 0 ? null : Data.LessonPacks.GetData(row);
}
