using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Social;

public static class Duel
{
    private const int Offline = 1, Online = 2, InBattle = 3;

    /// Friends who sleep can be asked, too: the server keeps the request for them.
    public static bool CanAsk(int status) => status is Offline or Online;

    public static bool IsAwake(int status) => status is Online or InBattle;

    public static void Ask(string name, string userId)
    {
        var status = GameSingleton.Instance.FriendManager.GetFriendOnlineStatus(userId);
        if (status == InBattle) Toast.Tell("TITLE_FriendlyBattleFriendInBattle");
        if (!CanAsk(status)) return;
        MessageBus.Publish(new SendRequest_StartFriendlyBattle(new(name, userId)));
        Report.Send(GameAnalyticsEvent.social_friend_battle_request, Report.Text(friend_status, status == Offline ? "offline" : "online"), Report.Cup, Report.PlayTime, Report.Arena, Report.GameStage);
    }
}
