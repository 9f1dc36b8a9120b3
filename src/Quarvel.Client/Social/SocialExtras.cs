using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// What this room adds to the hubs that everybody uses.
public static class SocialExtras
{
    extension(GameSingleton game)
    {
        public QuestManager QuestManager => Run.Get<QuestManager>();
        public FriendManager FriendManager => Run.Get<FriendManager>();
        public RateGameManager RateGameManager => Run.Get<RateGameManager>();
    }

    extension(LeaderBoardDataItem player)
    {
        /// The server counts as `Presence` does; it says nothing about strangers.
        public Presence Presence => player.Status is >= (int)Presence.Offline and <= (int)Presence.InBattle ? (Presence)player.Status : Presence.None;
    }
}
