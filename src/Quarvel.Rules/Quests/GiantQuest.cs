namespace Quarvel.Rules;

/// Wins in the casual modes feed a giant, who pays with a pack.
public sealed class GiantQuest(ConstantSearchValueHelper constants, SeasonConfigDataSearchHelper seasons)
{
    /// What fills the giant.
    public int Needed => Math.Max(constants.Chickenwingrequired, 1);

    public DateTime GetEnd(DateTime start) => start.AddHours(constants.Giantquestduration);

    /// Each day the modes have food again, and after a claim a new quest begins. What the giant has eaten stays, and a reward that is due waits for its owner.
    public void Renew(UserCasualModeData quest, int season, DateTime now)
    {
        if (IsReady(quest) || now < GetEnd(new(quest.StartTimeQuest)))
            return;
        quest.StartTimeQuest = now.Ticks;
        if (quest.RewardState != 0)
            (quest.RewardProgress, quest.RewardState) = (0, 0);
        quest.RewardPerModeDatas = [.. seasons.GetListGameplayModes(season).Select(mode => new RewardPerModeData
        {
            Mode = Enum.Parse<GameplayMode>(mode),
            RemainReward = (ushort)constants.Chickenwingquantityofeachmode,
        })];
    }

    /// The food that a win gives: one, while the mode has some left and the giant is hungry.
    public int Win(UserCasualModeData quest, GameplayMode mode)
    {
        var left = quest.RewardPerModeDatas.Find(data => data.Mode == mode);
        if (left is not { RemainReward: > 0 } || quest.RewardState != 0 || quest.RewardProgress >= Needed)
            return 0;
        left.RemainReward--;
        quest.RewardProgress++;
        return 1;
    }

    /// False when there is nothing to claim.
    public bool Claim(UserCasualModeData quest)
    {
        if (!IsReady(quest))
            return false;
        quest.RewardState = 1;
        quest.ClaimRewardCount++;
        return true;
    }

    private bool IsReady(UserCasualModeData quest) => quest.RewardState == 0 && quest.RewardProgress >= Needed;
}
