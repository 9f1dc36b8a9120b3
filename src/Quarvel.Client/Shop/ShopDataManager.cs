using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Rules;

namespace Quarvel.Client.Shop;

/// Today's deals, as kept on the device.
public sealed class ShopLocalData
{
    public DailyDealData[]? dailyDealLocalData { get; set; }

    /// Ticks in universal time at which other deals come.
    public long nextTimeRefresh { get; set; }
    public int adsRefreshDailyDealCount { get; set; }
    public int gemRefreshDailyDealCount { get; set; }
}

public sealed class ShopDataManager : IManager
{
    private const string configsDataSaveId = "ShopLocalData";

    /// Who lacks gold swaps it first.
    private const long LongestPurchase = 2 * TimeSpan.TicksPerSecond;

    private const float BeforeCelebration = 0.3f, CoinsFly = 1.2f;

    private readonly Bag _subscriptions = new();
    private ShopLocalData shopLocalData = new();

    private static ShopPrices Sold => GameSingleton.Instance.Data.Rules.Prices;

    public ShopGoldConfigData[] ShopGoldConfigDatas => GameSingleton.Instance.Data.Sheets.Get<ShopGoldConfig>().dataArray;
    public ShopGemConfigData[] ShopGemConfigDatas => GameSingleton.Instance.Data.Sheets.Get<ShopGemConfig>().dataArray;
    public ShopPackConfigData[] ShopPackConfigDatas => GameSingleton.Instance.Data.Sheets.Get<ShopPackConfig>().dataArray;
    public List<NormalShopItem> ShopGoldItems { get; private set; } = [];
    public List<NormalShopItem> ShopCardPackItems { get; private set; } = [];
    public List<DailyDealShopItem> DailyDealItems { get; private set; } = [];

    public void Init()
    {
        shopLocalData = SaveFiles.Load<ShopLocalData>(configsDataSaveId) ?? new();
        InitdailyDealData();
        MessageBus.Subscribe<OpenGemShopRequest>(_ => PopupManager.Instance.OpenGemShop()).AddTo(_subscriptions);
        MessageBus.Subscribe<BuyOfferResponseEvent>(OfferReward.Give).AddTo(_subscriptions);
        MessageBus.Subscribe<ItemCardTroopPurchasedEvent>(bought => GameSingleton.Instance.GetCommonTiming().CallAfter(BeforeCelebration, () => PopupManager.Instance.ShowCardBoughtPopup(bought))).AddTo(_subscriptions);
    }

    public void PosInit()
    {
        ShopGoldItems = [.. Sold.GoldPacks.Select(CreateGoldPackItemData)];
        ShopCardPackItems = [.. Sold.CardPacks.Select(CreateCardPackItemData)];
    }

    public void OnDisable() => _subscriptions.Clear();

    public void SaveData() => SaveFiles.Save(configsDataSaveId, shopLocalData);
    public ShopPackConfigData? GetPackConfigData(int packID) => Array.Find(Sold.CardPacks, pack => (int)pack.CARDPACKTYPE == packID);
    public string GetShopCardPackLabel(CardPackType cardpackType) => GetPackConfigData((int)cardpackType)?.Label ?? "";
    public int GetAdsRefreshCountDailyDeal() => shopLocalData.adsRefreshDailyDealCount;
    public int GetGemRefreshCountDailyDeal() => shopLocalData.gemRefreshDailyDealCount;
    public long GetTimeToNextDailyDealReset() => shopLocalData.nextTimeRefresh;

    /// Nothing of them can be bought any more, though the next ones may not be here yet. Developers' own never end.
    public bool AreDealsOver => shopLocalData.nextTimeRefresh is not 0 and var end && GameTime.UtcNow.Ticks > end - LongestPurchase;

    public void OnGetDailyDealDataFromServer(DailyDealData[] dailyDeals, long dateOfPack, int adsRefreshCount, int gemRefreshCount)
    {
        (shopLocalData.dailyDealLocalData, shopLocalData.nextTimeRefresh) = (dailyDeals, dateOfPack);
        (shopLocalData.adsRefreshDailyDealCount, shopLocalData.gemRefreshDailyDealCount) = (adsRefreshCount, gemRefreshCount);
        SaveData();
        InitdailyDealData();
        MessageBus.Publish(new RefreshDailyDealShopGroup());
    }

    /// Stays sold after the next start, too.
    public void OnDailyDealItemPurchased(int slotId)
    {
        foreach (var deal in shopLocalData.dailyDealLocalData ?? [])
            if (deal.slotId == slotId) deal.isItemCollected = true;
        SaveData();
        foreach (var item in DailyDealItems.Where(item => item.slotIdOfItem == slotId))
        {
            item.isCollected = true;
            if (item.itemData is { } contents) contents.isCollected = true;
        }
    }

    /// Bought gold and gems fly to the purse without a word, unless a video may double them.
    public void OfferMoreCoins()
    {
        var videos = VideoRewardLocalData.Now;
        if (videos.GetDailyDealData() is not { Reward.Type: RewardType.Gold or RewardType.Gem } deal || !videos.IsFeatureAvailable(RewardType.DoubleDailyDeal)) return;
        GameSingleton.Instance.GetCommonTiming().CallAfter(CoinsFly, () => PopupManager.Instance.ShowCoinsBoughtPopup(deal));
    }

    public static NormalShopItem CreateGoldPackItemData(ShopGoldConfigData row) =>
        new(new ShopGoods(new(RewardType.Gold, 0, row.Goldquantity)) { packId = row.SHOPPACKID, name = row.Itemnamekey, price = row.Priceingem });

    public static NormalShopItem CreateCardPackItemData(ShopPackConfigData row) =>
        new(new ShopGoods(new(RewardType.Pack, (int)row.CARDPACKTYPE, 1)) { packId = row.SHOPPACKID, price = row.Priceingem });

    private void InitdailyDealData()
    {
        if (shopLocalData.dailyDealLocalData is { } deals) DailyDealItems = [.. deals.Select(deal => new DailyDealShopItem(deal))];
    }
}
