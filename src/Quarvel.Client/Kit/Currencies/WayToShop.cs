using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// Leads to a shelf of the shop from wherever in the lobby somebody lacks something: what lies over the pages makes room.
internal static class WayToShop
{
    /// `from`: For analytics.
    public static void Take(ShopGroupId shelf, string from)
    {
        MessageBus.Publish(new ClearAllPopups());
        MessageBus.Publish(new OpenTabInLobbyTrigger(LobbyTabCode.Shop));
        LifetimeElement.Instance.LifetimeAnalyticsTracking.SendEvent_shop_view_store(from);
        // The shop's page is there one frame later.
        Timers.AfterFrames(1, () => MessageBus.Publish(new SelectShopEvent(shelf)));
    }
}
