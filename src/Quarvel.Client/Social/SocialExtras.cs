using Quarvel.Client.App;

namespace Quarvel.Client.Social;

/// What this room adds to the hubs that everybody uses.
public static class SocialExtras
{
    private static readonly PerRun<PlayerProfileData?> Profile = new(() => null);

    extension(GameSingleton game)
    {
        public QuestManager QuestManager => Run.Get<QuestManager>();
        public FriendManager FriendManager => Run.Get<FriendManager>();
        public RateGameManager RateGameManager => Run.Get<RateGameManager>();
    }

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
