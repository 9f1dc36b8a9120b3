/*
 * Shows the gold or gem balance, holds back a new number while won coins are on their way, and
 * leads to the shop on a tap. Changes arrive as messages, subscribed to while the component is
 * enabled. A wait starts with Await or a CoinsExpected message and ends with the last coin in
 * ActionOnValueChanged, at the time limit in OnUpdate, or on disabling. Subclasses supply the
 * currency, its balance and its shelf.
 */
using Quarvel.Client.App;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Kit;

/// Something was won and is shown first: its coins fly to the counter only then, at the latest after so many seconds.
public readonly record struct CoinsExpected(CurrencyType type, float seconds);

/// A currency on the rail. A tap leads to where it is sold.
public class GameCurrencyUi : BaseResourceUi
{
    private readonly Bag _disposable = new();
    private int _coins;
    /// <summary>
    /// Zero means that nothing is awaited; otherwise the Time.Now at which the wait gives up.
    /// </summary>
    private double _waitsUntil;

    public Button? clickableAera
    {
        get;
        // Moves the click handler from the old button to the new one, so a replaced button no
        // longer opens the shop. Null only detaches.
        set
        {
            if (field is not null) field.Clicked -= OnButtonClick;
            field = value;
            if (value is not null) value.Clicked += OnButtonClick;
        }
    }

    public virtual CurrencyType GetCurrencyType() => CurrencyType.Gold;
    public virtual ShopGroupId GetRelatedShopGroupId() => ShopGroupId.Gem;
    public ResourceType GetResourceType() => GetCurrencyType() == CurrencyType.Gem ? ResourceType.Gem : ResourceType.Gold;

    /// Until then the number stands still, and each coin that lands brings its share.
    public void Await(int coins, float seconds) => (_coins, _waitsUntil) = (coins, Time.Now + seconds);

    public override void ActionOnValueChanged()
    {
        isPending = false;
        // Leaves open the share of the coins still flying. From 100 to 160 with three coins: 160 -
        // 60 * 2 / 3 = 120, then 160 - 40 * 1 / 2 = 140, and the last coin refreshes to 160. After
        // a wait without a coin count, the first landing shows the whole balance.
        if (--_coins > 0) Approach(GetCurrentValue() - (GetCurrentValue() - currentValue) * _coins / (_coins + 1));
        else
        {
            _waitsUntil = 0;
            RefreshUi();
        }
    }

    public void OnButtonClick()
    {
        if (GameSingleton.Instance.TutorialManager.TutorialOver) WayToShop.Take(GetRelatedShopGroupId(), nameof(GameAnalyticsParameterName.currency_ui));
        else Toast.Tell("SHOP_OPENS_AFTER_LESSONS");
    }

    public void OnGetEventPlayerCurrencyValueChanged(OnPlayerCurrencyValueChanged data)
    {
        // During a wait the change is not lost: the refresh that ends the wait reads the balance
        // anew.
        if (data.type == GetCurrencyType() && _waitsUntil == 0) RefreshUi();
    }

    public void OnPendingRefreshUi(PendingRefreshUi data)
    {
        var isMine = data.currencyType == GetCurrencyType();
        // isPendingAll holds back whatever the currency; isForcePending makes isPending count for
        // other currencies too.
        isPending = data.isPendingAll || ((data.isForcePending || isMine) && data.isPending);
        if (isPending || !isMine) return;
        LogMessage.Log("RefreshUi :::: OnPendingRefreshUi: " + GetCurrencyType());
        RefreshUi();
    }

    protected override void OnEnabled()
    {
        // Fill writes the number without the effect, as nothing has changed before the player's
        // eyes.
        if (!isPending) Fill();
        MessageBus.Subscribe<OnPlayerCurrencyValueChanged>(OnGetEventPlayerCurrencyValueChanged).AddTo(_disposable);
        MessageBus.Subscribe<PendingRefreshUi>(OnPendingRefreshUi).AddTo(_disposable);
        MessageBus.Subscribe<CoinsExpected>(gain =>
        {
            // No count is known here, only the time limit.
            if (gain.type == GetCurrencyType()) Await(0, gain.seconds);
        }).AddTo(_disposable);
    }

    protected override void OnUpdate()
    {
        if (_waitsUntil == 0 || Time.Now < _waitsUntil) return;
        (_coins, _waitsUntil) = (0, 0);
        RefreshUi();
    }

    protected override void OnDisabled()
    {
        (_coins, _waitsUntil) = (0, 0);
        // OnEnabled subscribes anew each time, so the old subscriptions must go first.
        _disposable.Clear();
    }
}

public sealed class GemValueUi : GameCurrencyUi
{
    public override CurrencyType GetCurrencyType() => CurrencyType.Gem;
    public override int GetCurrentValue() => Player.Me.gem;
    public override ShopGroupId GetRelatedShopGroupId() => ShopGroupId.Gem;
}

public sealed class GoldValueUi : GameCurrencyUi
{
    public override CurrencyType GetCurrencyType() => CurrencyType.Gold;
    /// <summary>
    /// Gold still under way from the last battle is not counted yet: 500 owned with 120 under way
    /// shows 380.
    /// </summary>
    public override int GetCurrentValue() => Math.Max(0, Player.Me.gold - EndBattleInfo.Last.GoldUnderWay);
    public override ShopGroupId GetRelatedShopGroupId() => ShopGroupId.Gold;
}
