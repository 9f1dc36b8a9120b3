using Quarvel.Client.App;
using Quarvel.Rules;

namespace Quarvel.Client.Shop;

public sealed class UserOfferLocalData
{
    public bool IsPopupShown { get; set; }

    /// Ticks of the local day whose offers may be shown again.
    public long Today { get; set; }

    /// Ticks of the last time when gems were paid for keys.
    public long KeysPaidAt { get; set; }

    public List<OfferData> dataList { get; set; } = [];

    public OfferData? GetOfferData(int offerId) => dataList.Find(offer => offer.offerId == offerId);
}

/// Which offers run for the player. The server keeps what was bought and when each ends.
public sealed class UserOfferManager : IManager
{
    private const string _localDataPath = "offer.data";
    private const int GeneralOffers = 11, Unknown = 0, Begun = 1, PopupsAtOnce = 2;
    private const long delayTimeBetween2TimeCheck = 5 * TimeSpan.TicksPerSecond, RestAfterKeys = TimeSpan.TicksPerDay;

    private readonly UserOfferData userOfferData = new();
    private UserOfferLocalData _localData = new();
    private long lastimeCheck;

    /// Conditions are asked again and again; one that makes no sense is told of once.
    private readonly HashSet<string> _nonsense = [];
    private readonly Bag _subscriptions = new();

    public List<OfferShopItem> OfferList { get; private set; } = [];

    public void Init()
    {
        _localData = SaveFiles.Load<UserOfferLocalData>(_localDataPath) ?? new();
        MessageBus.Subscribe<RequestBuyKeyEvent>(_ => OnKeysPaid()).AddTo(_subscriptions);
        MessageBus.Subscribe<RequestOpenCardPackEvent>(wish =>
        {
            if (!wish.isEnoughKey) OnKeysPaid();
        }).AddTo(_subscriptions);
    }

    public void PosInit() { }
    public void OnDisable() => _subscriptions.Clear();

    public OfferData? GetOfferData(int offerId) => _localData.GetOfferData(offerId);
    public bool IsOfferPopupShown() => _localData.IsPopupShown;

    /// Something that can still be bought.
    public bool IsAnyOfferLeft() => Offers().Any(offer =>
        GetOfferData(offer.Id) is { } record && record.buyCount < offer.Maxbuy && GameTime.UtcNow.Ticks < record.endOfferTime && IsDue(offer));

    public void RefreshShopOfferData(bool forceRefresh)
    {
        var now = GameTime.UtcNow.Ticks;
        if (!forceRefresh && now < lastimeCheck + delayTimeBetween2TimeCheck) return;
        lastimeCheck = now;
        RefreshOfferShowState();
        OfferList = [];
        List<int> unknown = [], begun = [];
        foreach (var offer in Offers())
        {
            if (GetOfferData(offer.Id) is not { } record)
            {
                unknown.Add(offer.Id);
                continue;
            }
            if (!IsDue(offer)) continue;
            if (record.endOfferTime == 0)
            {
                // Cheaper keys would only annoy who has just paid more for them.
                if (offer.Key > 0 && now < _localData.KeysPaidAt + RestAfterKeys) continue;
                record.endOfferTime = now + offer.Duration * TimeSpan.TicksPerHour;
                begun.Add(offer.Id);
            }
            if (now < record.endOfferTime) OfferList.Add(new(offer, record));
        }
        TellServer(Unknown, unknown);
        TellServer(Begun, begun);
    }

    /// Nothing at all takes all offers back.
    public void UpdateOfferDataFromServer(OfferData[]? datas)
    {
        if (datas is null) _localData.dataList.Clear();
        foreach (var news in datas ?? [])
        {
            if (GetOfferData(news.offerId) is { } known) (known.buyCount, known.endOfferTime) = (news.buyCount, news.endOfferTime);
            else _localData.dataList.Add(news);
        }
        RefreshShopOfferData(true);
        SaveData();
        MessageBus.Publish(new RefreshOfferUi());
    }

    /// Its time ran out before the player's eyes. The list that shows it may be drawing right now.
    public void OnOfferOver() => Timers.AfterFrames(1, () =>
    {
        RefreshShopOfferData(true);
        MessageBus.Publish(new RefreshOfferUi());
    });

    /// What ends soonest, once after each login and each new arena; the others wait at home and in the shop. Nothing takes the place of one that is unwanted today. Whoever shows them says so.
    public List<OfferShopItem> GetOfferDataForShowPopups() => _localData.IsPopupShown ? [] :
        [.. OfferList.Where(offer => !offer.IsSoldOut).OrderBy(offer => offer.GetData().endOfferTime).Take(PopupsAtOnce).Where(offer => !offer.GetData().DoNotShowToDay)];

    public void OnOfferPopupShown() => SetPopupShown(true);
    public void OnUserLoggedIn() => SetPopupShown(false);
    public void OnUserChangeArena() => SetPopupShown(false);

    public void DoNotShowOfferToday(int offerId)
    {
        if (GetOfferData(offerId) is { } record) record.DoNotShowToDay = true;
        RefreshShopOfferData(true);
        SaveData();
    }

    public void SaveData() => SaveFiles.Save(_localDataPath, _localData);

    private static IEnumerable<OperationConfigData> Offers() =>
        GameSingleton.Instance.GameConfigManager.GetAllOfferConfig().Where(offer => offer.Id is >= 0 and < GeneralOffers && offer.Actionafterclick == "Buy").OrderBy(offer => offer.Id);

    /// A condition that makes no sense holds up no other offer.
    private bool IsDue(OperationConfigData offer)
    {
        if (offer.Starttimecondition > new DateTimeOffset(GameTime.UtcNow).ToUnixTimeSeconds()) return false;
        try
        {
            return OfferCondition.IsTrue(offer.Showingcondition, userOfferData);
        }
        catch (FormatException nonsense)
        {
            if (_nonsense.Add(offer.Showingcondition)) LogMessage.LogError($"Offer {offer.Id}: {nonsense.Message}");
            return false;
        }
    }

    /// On another day all may be shown again.
    private void RefreshOfferShowState()
    {
        if (_localData.Today == GameTime.Now.Date.Ticks) return;
        _localData.Today = GameTime.Now.Date.Ticks;
        foreach (var record in _localData.dataList) record.DoNotShowToDay = false;
        SaveData();
    }

    private void OnKeysPaid()
    {
        _localData.KeysPaidAt = GameTime.UtcNow.Ticks;
        SaveData();
    }

    private void SetPopupShown(bool isShown)
    {
        _localData.IsPopupShown = isShown;
        SaveData();
    }

    private static void TellServer(int what, List<int> offers)
    {
        if (offers.Count > 0) MessageBus.Publish(new RequestCheckOffers(what, offers));
    }
}
