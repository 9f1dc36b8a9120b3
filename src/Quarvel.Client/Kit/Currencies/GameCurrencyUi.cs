using Quarvel.Client.App;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Kit;

/// A currency on the rail. A tap leads to where it is sold.
public class GameCurrencyUi : BaseResourceUi
{
    private readonly Bag _disposable = new();

    public Button? clickableAera
    {
        get;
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

    public override void ActionOnValueChanged()
    {
        isPending = false;
        RefreshUi();
    }

    public void OnButtonClick()
    {
        if (!GameSingleton.Instance.TutorialManager.TutorialOver) return;
        MessageBus.Publish(new OpenTabInLobbyTrigger(LobbyTabCode.Shop));
        LifetimeElement.Instance.LifetimeAnalyticsTracking.SendEvent_shop_view_store(nameof(GameAnalyticsParameterName.currency_ui));
        Timers.AfterFrames(1, () => MessageBus.Publish(new SelectShopEvent(GetRelatedShopGroupId()))).AddTo(_disposable);
    }

    public void OnGetEventPlayerCurrencyValueChanged(OnPlayerCurrencyValueChanged data)
    {
        if (data.type == GetCurrencyType()) RefreshUi();
    }

    public void OnPendingRefreshUi(PendingRefreshUi data)
    {
        var isMine = data.currencyType == GetCurrencyType();
        isPending = data.isPendingAll || ((data.isForcePending || isMine) && data.isPending);
        if (isPending || !isMine) return;
        LogMessage.Log("RefreshUi :::: OnPendingRefreshUi: " + GetCurrencyType());
        RefreshUi();
    }

    protected override void OnEnabled()
    {
        if (!isPending) Fill();
        MessageBus.Subscribe<OnPlayerCurrencyValueChanged>(OnGetEventPlayerCurrencyValueChanged).AddTo(_disposable);
        MessageBus.Subscribe<PendingRefreshUi>(OnPendingRefreshUi).AddTo(_disposable);
    }

    protected override void OnDisabled() => _disposable.Clear();
}

public sealed class GemValueUi : GameCurrencyUi
{
    public override CurrencyType GetCurrencyType() => CurrencyType.Gem;
    public override int GetCurrentValue() => CacheTool.myData.gem;
    public override ShopGroupId GetRelatedShopGroupId() => ShopGroupId.Gem;
}

public sealed class GoldValueUi : GameCurrencyUi
{
    public override CurrencyType GetCurrencyType() => CurrencyType.Gold;
    public override int GetCurrentValue() => CacheTool.myData.gold;
    public override ShopGroupId GetRelatedShopGroupId() => ShopGroupId.Gold;
}
