using Quarvel.Client.App;

namespace Quarvel.Client.Social;

/// <summary>What the run remembers of players, messages and gifts.</summary>
public static class SocialRecords
{
    private static readonly PerRun<PlayerProfileData?> Profile = new(() => null);

    extension(CacheTool)
    {
        public static ref PlayerProfileData? userProfileData => ref Profile.Value;
        public static LuckySpinLocalData luckySpinLocalData => Run.Get<LuckySpinLocalData>();
        public static MailboxLocalData mailboxLocalData => Run.Get<MailboxLocalData>();
        public static ChallengeBattleLocalData challengeBattleLocalData => Run.Get<ChallengeBattleLocalData>();
        public static DailyRewardLocalData dailyRewardLocalData => Run.Get<DailyRewardLocalData>();
        public static UserNewsLocalData userNewsLocalData => Run.Get<UserNewsLocalData>();
    }
}
