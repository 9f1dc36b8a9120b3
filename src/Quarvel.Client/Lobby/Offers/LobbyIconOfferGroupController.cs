using System.Collections;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Lobby;

/// One offer at a time hangs below a balloon; those that end first come first.
public sealed class LobbyIconOfferGroupController : Component
{
    private const float FirstSeconds = 0.5f, SecondsEach = 8;

    private readonly Bag _disposable = new();
    private int currentIndex;
    private IconOffer? iconOffer;

    public List<CustomOfferShopItem> listOfferItemsCanBuy { get; private set; } = [];

    private static UserOfferManager Offers => GameSingleton.Instance.UserOfferManager;

    /// The next one takes its turn.
    public void UpdateAfterDelay()
    {
        RecycleIconOffer();
        if (GetAvailableOfferItemData() is not { } item) return;
        iconOffer = GetAvailableOfferItemIcon(item._operationConfigData.Assetdir);
        iconOffer?.Init(item._offerData, item._operationConfigData);
        currentIndex = (currentIndex + 1) % listOfferItemsCanBuy.Count;
    }

    public void RecycleIconOffer()
    {
        iconOffer?.SelfRecycle();
        iconOffer = null;
    }

    public CustomOfferShopItem? GetAvailableOfferItemData()
    {
        CollectOfferShopItemsCanBuy();
        if (currentIndex >= listOfferItemsCanBuy.Count) currentIndex = 0;
        return listOfferItemsCanBuy.ElementAtOrDefault(currentIndex);
    }

    public IconOffer? GetAvailableOfferItemIcon(string assetDir)
    {
        var path = "Prefabs/IconOffer/IconOffer_" + assetDir;
        return Templates.Find(path) is null ? null : Pool.Spawn(path, Owner)?.Get<IconOffer>();
    }

    public void CollectOfferShopItemsCanBuy() => listOfferItemsCanBuy =
    [
        .. Offers.OfferList.Where(offer => !offer.IsSoldOut)
            .Select(offer => new CustomOfferShopItem(offer.GetData(), offer.GetConfigData(), new TimeSpan(offer.GetData().endOfferTime - GameTime.UtcNow.Ticks).TotalMinutes))
            .Where(offer => offer.totalMinutes > 0)
            .OrderBy(offer => offer.totalMinutes),
    ];

    public void OnRequestOpenShopOfferHandler(OnRequestOpenShopOffer wish)
    {
        if (!GameSingleton.Instance.TutorialManager.TutorialOver) return;
        MessageBus.Publish(new OpenTabInLobbyTrigger(LobbyTabCode.Shop));
        LifetimeElement.Instance.LifetimeAnalyticsTracking.SendEvent_shop_view_store(nameof(GameAnalyticsParameterName.icon_offer));
        // The shop's page is there one frame later, and this one is gone.
        Timers.AfterFrames(1, () => MessageBus.Publish(new SelectOfferEvent(wish.offerData.offerId)));
    }

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<OnRequestOpenShopOffer>(OnRequestOpenShopOfferHandler).AddTo(_disposable);
        Run(TakeTurns());
    }

    protected override void OnDisabled()
    {
        _disposable.Clear();
        // The last one may still be turning away.
        foreach (var icon in Owner.GetAllInChildren<IconOffer>(true)) Pool.Recycle(icon.Owner);
        iconOffer = null;
    }

    private IEnumerator TakeTurns()
    {
        yield return Wait.Seconds(FirstSeconds);
        while (true)
        {
            UpdateAfterDelay();
            yield return Wait.Seconds(SecondsEach);
        }
    }
}
