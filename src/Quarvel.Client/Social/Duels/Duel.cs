/*
 * Asks a friend for a battle by publishing a request, provided that his presence, as FriendManager
 * last heard it, allows it.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Social;

public static class Duel
{
    /// Friends who sleep can be asked, too: the server keeps the request for them.
    public static bool CanAsk(Presence friend) => friend is Presence.Offline or Presence.Online;

    public static void Ask(string name, string userId)
    {
        var friend = GameSingleton.Instance.FriendManager.GetFriendOnlineStatus(userId);
        if (friend == Presence.InBattle) Toast.Tell("TITLE_FriendlyBattleFriendInBattle");
        // A friend in battle is refused here as well, after his toast. Whoever is not in the
        // friend list has Presence.None and is turned away without a word.
        if (!CanAsk(friend)) return;
        MessageBus.Publish(new SendRequest_StartFriendlyBattle(new(name, userId)));
        Report.Send(GameAnalyticsEvent.social_friend_battle_request, Report.Text(friend_status, friend == Presence.Offline ? "offline" : "online"), Report.Cup, Report.PlayTime, Report.Arena, Report.GameStage);
    }
}
