using Quarvel.Client.App;

namespace Quarvel.Client.Shop;

/// <summary>What the run remembers of packs, keys and purchases.</summary>
public static class ShopRecords
{
    private static readonly PerRun<(PackDataResponseFromServer? Contents, CardPackType Type)> Stashed = new(() => default);

    extension(CacheTool)
    {
        /// <summary>A pack that was opened while a battle ran, shown when the player is back in the lobby.</summary>
        public static ref PackDataResponseFromServer? packDataResponseFromServer => ref Stashed.Value.Contents;

        public static ref CardPackType cachedPackCardPackType => ref Stashed.Value.Type;
        public static HomeChestSlotData homeChestSlotData => Run.Get<HomeChestSlotData>();
        public static VideoRewardLocalData videoRewardLocalData => Run.Get<VideoRewardLocalData>();
        public static KeyInfoPopupLocalData keyInfoPopupLocalData => Run.Get<KeyInfoPopupLocalData>();
        public static ShopAnalyticsLocalData shopAnalyticsLocalData => Run.Get<ShopAnalyticsLocalData>();
    }
}
