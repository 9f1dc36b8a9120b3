using Quarvel.Client.App;

namespace Quarvel.Client.Shop;

/// What this room adds to the hubs that everybody uses.
public static class ShopExtras
{
    extension(GameSingleton game)
    {
        public AdManager AdManager => Run.Get<AdManager>();
        public ShopDataManager ShopDataManager => Run.Get<ShopDataManager>();
        public CardPackDataManager CardPackDataManager => Run.Get<CardPackDataManager>();
        public UserOfferManager UserOfferManager => Run.Get<UserOfferManager>();
    }
}
