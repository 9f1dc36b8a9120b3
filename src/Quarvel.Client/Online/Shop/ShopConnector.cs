using Quarvel.Client.App;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;
using Quarvel.Rules;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Online;

/// What the player buys for gold and gems: packs, deals, offers. The server's answers don't say what was bought: the last wish of their kind did.
public sealed class ShopConnector : PayingConnector
{
    private const float PauseBetweenDealRequests = 10;

    private readonly Dictionary<OperationsCode, IShopItem?> _wanted = [];
    private float delayRequest;
    private bool _areDealsWanted;

    public ShopConnector(TCPServer server) : base(server)
    {
        MessageBus.Subscribe<RequestBuyItem>(BuyItem).AddTo(_disposable);
        MessageBus.Subscribe<RequestBuyDailyDeal>(BuyDeal).AddTo(_disposable);
        MessageBus.Subscribe<RequestRefused>(OnRefused).AddTo(_disposable);
        MessageBus.Subscribe<RequestBuyOffer>(BuyOffer).AddTo(_disposable);
        MessageBus.Subscribe<RequestGetDailyDealData>(RequestDeals).AddTo(_disposable);
        MessageBus.Subscribe<RequestRefreshDailyDeal>(RefreshDeals).AddTo(_disposable);
        MessageBus.Subscribe<RequestGoldExchange>(wish => PayOnline(OperationsCode.BuyGoldFree, new() { [ParameterCode.Gold] = wish.goldValue })).AddTo(_disposable);
    }

    public override void OnUpdate(float dt)
    {
        delayRequest = Math.Max(0, delayRequest - dt);
        if (_areDealsWanted && delayRequest == 0) RequestDeals(new(true));
    }

    protected override void OnAnswer(Message response)
    {
        switch (response.Operation)
        {
            case OperationsCode.Login:
                _wanted.Clear();
                // Who only lost his connection has seen them.
                if (GameSceneLoader.Instance.currentScene != SceneName.LobbyScene) GameSingleton.Instance.UserOfferManager.OnUserLoggedIn();
                break;
            case OperationsCode.BuyGoldPack or OperationsCode.BuyCardPack: OnPackBought(response.Operation); break;
            case OperationsCode.UserDailyDeal: TakeDeals(response); break;
            case OperationsCode.BuyDailyDeal: OnDealBought(response); break;
            case OperationsCode.BuyOffer: OnOfferBought(response); break;
        }
    }

    public override void OnEvent(Message eventData)
    {
        if (eventData.Event == EventCode.UserOfferDataChanged && eventData.Has(ParameterCode.UserOfferData))
            GameSingleton.Instance.UserOfferManager.UpdateOfferDataFromServer(RecordJson.Read<OfferData[]>(eventData.Text(ParameterCode.UserOfferData)));
    }

    /// Gems are not sold for gems. Packs are asked for by the screen that opens them, again and again, and paid once.
    private void BuyItem(RequestBuyItem wish)
    {
        if (wish.packId <= ShopPackId.GoldPack3) Buy(OperationsCode.BuyGoldPack, wish.shopItem, Pack((int)wish.packId, wish.packUID));
        else if (wish.packId >= ShopPackId.CardPack1) Buy(OperationsCode.BuyCardPack, wish.shopItem, Pack((int)wish.packId, wish.packUID), isPack: true);
    }

    /// Others may lie in that place by now: the server sells what the player saw, or nothing.
    private void BuyDeal(RequestBuyDailyDeal wish)
    {
        var deal = Pack(wish.deal.slotId, wish.packUID);
        deal[ParameterCode.DailyDeal] = RecordJson.Write(wish.deal);
        Buy(OperationsCode.BuyDailyDeal, wish.shopItem, deal, wish.deal.dealType == DailyDealItemType.CardPack);
    }

    private void OnRefused(RequestRefused refusal)
    {
        _wanted.Remove(refusal.operation);
        // The shelf shows old ones.
        if (refusal.operation == OperationsCode.BuyDailyDeal) SendOnline(OperationsCode.UserDailyDeal, new() { [ParameterCode.Param_1] = true });
    }

    private void BuyOffer(RequestBuyOffer wish) =>
        Buy(OperationsCode.BuyOffer, wish.shopItem, new() { [ParameterCode.OfferId] = wish.offerId, [ParameterCode.PackUID] = Guid.NewGuid().ToString("N") });

    private void Buy(OperationsCode code, IShopItem? item, Parameters values, bool isPack = false)
    {
        if (isPack ? SendOnline(code, values) : PayOnline(code, values)) _wanted[code] = item;
    }

    private IShopItem? TakeWanted(OperationsCode code) => _wanted.Remove(code, out var item) ? item : null;

    private void OnPackBought(OperationsCode code)
    {
        var item = TakeWanted(code);
        item?.OnItemPurchased();
        MessageBus.Publish(new PendingRefreshUi(CurrencyType.Gem));
        if (item is NormalShopItem { itemData: { } pack })
            Report.Send(GameAnalyticsEvent.shop_first_action_after_top_up_gem, Report.Text(source, FormattableString.Invariant($"{pack.packId}_{pack.price}")), Report.Cup, Report.PlayTime, Report.Arena, Report.HighestArenaNumber, Report.GameStage);
    }

    private void OnDealBought(Message answer)
    {
        SoldDeal(answer)?.OnItemPurchased();
        var bonus = answer.Has(ParameterCode.BonusReward) ? RecordJson.Read<DailyDealData>(answer.Text(ParameterCode.BonusReward)) : null;
        if (bonus is { bonusQuantity: > 0 }) VideoRewardLocalData.Now.SetDailyDealBonusData(bonus);
        else VideoRewardLocalData.Now.ClearBonusData();
        GameSingleton.Instance.ShopDataManager.OfferMoreCoins();
    }

    /// The answer names the deal: another one may be wanted by now, or others have come since.
    private IShopItem? SoldDeal(Message answer)
    {
        if (!answer.Has(ParameterCode.PackId)) return TakeWanted(OperationsCode.BuyDailyDeal);
        var slot = answer.Int(ParameterCode.PackId);
        return _wanted.GetValueOrDefault(OperationsCode.BuyDailyDeal) is DailyDealShopItem wish && wish.slotIdOfItem == slot
            ? TakeWanted(OperationsCode.BuyDailyDeal)
            : GameSingleton.Instance.ShopDataManager.DailyDealItems.Find(deal => deal.slotIdOfItem == slot);
    }

    private void OnOfferBought(Message answer)
    {
        TakeWanted(OperationsCode.BuyOffer)?.OnItemPurchased();
        MessageBus.Publish(new BuyOfferResponseEvent
        {
            offerId = Number(ParameterCode.OfferId, -1),
            packContentData = Record<CardPackContentData>(ParameterCode.ContentPack),
            packUID = answer.Has(ParameterCode.PackUID) ? answer.Text(ParameterCode.PackUID) : "",
            bonusCardData = Record<InventoryCard>(ParameterCode.IdCard),
            coins = RewardRecords.Coins(Number(ParameterCode.Gold), Number(ParameterCode.Gem), Number(ParameterCode.KeyPack)),
        });

        int Number(ParameterCode code, int otherwise = 0) => answer.Has(code) ? answer.Int(code) : otherwise;
        T? Record<T>(ParameterCode code) where T : class => answer.Has(code) ? RecordJson.Read<T>(answer.Text(code)) : null;
    }

    /// A clock that runs a little ahead of the server's gets yesterday's deals once more at midnight, and has to ask again.
    private void RequestDeals(RequestGetDailyDealData wish)
    {
        _areDealsWanted = delayRequest > 0;
        if (_areDealsWanted) return;
        delayRequest = PauseBetweenDealRequests;
        SendOnline(OperationsCode.UserDailyDeal, new() { [ParameterCode.Param_1] = wish.NeedResetData });
    }

    private void RefreshDeals(RequestRefreshDailyDeal wish)
    {
        Parameters values = new() { [ParameterCode.Param_1] = wish.type };
        // A video has been paid for already.
        if (wish.type == DailyDealBar.ByGems ? PayOnline(OperationsCode.RefreshDailyDeal, values) : SendOnline(OperationsCode.RefreshDailyDeal, values)) Report.Video(GameAnalyticsEvent.shop_rewarded_ad, RewardType.RefreshDailyDeal, 0, RewardType.RefreshDailyDeal);
    }

    private static void TakeDeals(Message answer) => GameSingleton.Instance.ShopDataManager.OnGetDailyDealDataFromServer(
        RecordJson.Read<DailyDealData[]>(answer.Text(ParameterCode.DailyDeal)) ?? [],
        answer.Long(ParameterCode.DateTime), answer.Int(ParameterCode.Param_1), answer.Int(ParameterCode.Param_2));

    private static Parameters Pack(int id, string packUID) => new() { [ParameterCode.PackId] = id, [ParameterCode.PackUID] = packUID };

    private bool PayOnline(OperationsCode code, Parameters values) => GameInternetConnection.IsInternetAvailable(true) && Pay(code, values);

    private bool SendOnline(OperationsCode code, Parameters values)
    {
        if (!GameInternetConnection.IsInternetAvailable(true)) return false;
        Send(code, values);
        return true;
    }
}
