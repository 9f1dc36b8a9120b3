using Quarvel.Client.App;

namespace Quarvel.Client.Shop;

/// What this room adds to the hubs that everybody uses.
public static class ShopExtras
{
    private static readonly PerRun<(PackDataResponseFromServer? Contents, CardPackType Type)> Stashed = new(() => default);

    extension(GameSingleton game)
    {
        public AdManager AdManager => Run.Get<AdManager>();
        public ShopDataManager ShopDataManager => Run.Get<ShopDataManager>();
        public CardPackDataManager CardPackDataManager => Run.Get<CardPackDataManager>();
        public UserOfferManager UserOfferManager => Run.Get<UserOfferManager>();
    }

    extension(CacheTool)
    {
        /// A pack that was opened while a battle ran, shown when the player is back in the lobby.
        public static ref PackDataResponseFromServer? packDataResponseFromServer => ref Stashed.Value.Contents;

        public static ref CardPackType cachedPackCardPackType => ref Stashed.Value.Type;
        public static HomeChestSlotData homeChestSlotData => Run.Get<HomeChestSlotData>();
        public static VideoRewardLocalData videoRewardLocalData => Run.Get<VideoRewardLocalData>();
        public static KeyInfoPopupLocalData keyInfoPopupLocalData => Run.Get<KeyInfoPopupLocalData>();
    }
}
