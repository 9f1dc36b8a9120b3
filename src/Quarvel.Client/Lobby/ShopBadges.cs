/*
 * Two badges lead the player to the shop's offers and its free spin. The one on the tab chooses
 * which hint to show and opens the shop; the one in the shop scrolls to the wheel. They are joined
 * by RequestScrollToLuckySpin and by the stored KEY_OPEN_LUCKYSPIN, which the second sets and the
 * first reads.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// Asks the shop to scroll down to the wheel.
public readonly struct RequestScrollToLuckySpin;

/// Tells at the shop's tab of an offer, or else of a free spin. Once visited, the offer is no news until the next start.
public sealed class ButtonShopTabNotifiIcon : BaseNotificationIcon
{
    public SceneObject notiFreeLuckySpin = null!, notiSpecialOffer = null!;

    public override void Refresh()
    {
        var (game, isOffered) = (GameSingleton.Instance, GameSingleton.Instance.UserOfferManager.IsAnyOfferLeft());
        var tutorialOver = game.TutorialManager.TutorialOver;
        notiSpecialOffer.SetActive(isOffered && tutorialOver && Preferences.GetInt(PlayerPrefKey.KEY_OPEN_SHOP) == 0);
        // An offer hides the spin even after the shop was visited: with isOffered true and
        // KEY_OPEN_SHOP at 1, neither hint shows.
        notiFreeLuckySpin.SetActive(!isOffered && tutorialOver && CacheTool.luckySpinLocalData.IsFreeTurnLeft() && Preferences.GetInt(PlayerPrefKey.KEY_OPEN_LUCKYSPIN) == 0);
    }

    public void OnButtonClicked()
    {
        Preferences.SetInt(PlayerPrefKey.KEY_OPEN_SHOP, 1);
        Refresh();
        // Refresh does not ask KEY_OPEN_SHOP about the spin, so it is hidden by hand here. A later
        // Refresh can show it again.
        notiFreeLuckySpin.SetActive(false);
    }

    public void OnButtonNotiOfferClick()
    {
        MessageBus.Publish(new OpenTabInLobbyTrigger(LobbyTabCode.Shop));
        OnButtonClicked();
    }

    public void OnButtonNotiLuckySpinClick()
    {
        OnButtonNotiOfferClick();
        // The shortcut in the shop subscribes only when it is enabled, so the request waits a
        // moment after the tab is asked to open. If this badge is disabled first, the request is
        // dropped.
        Timers.AfterSeconds(0.1f, () => MessageBus.Publish(new RequestScrollToLuckySpin())).AddTo(_disposable);
    }

    protected override void OnEnabled()
    {
        // Enabling twice in a row must not leave two subscriptions of each kind.
        _disposable.Clear();
        MessageBus.Subscribe<OnChangeArenaPopupClose>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<LuckySpinRespond>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<RefreshOfferUi>(_ => Refresh()).AddTo(_disposable);
        Refresh();
    }

    protected override void OnDisabled() => _disposable.Clear();
}

/// A shortcut in the shop, down to the wheel, as long as the wheel is below it.
public sealed class ButtonFreeLuckySpinNotifiIcon : BaseNotificationIcon
{
    private const float ScrollSeconds = 1;

    public Button? button;
    public SceneObject notiObject = null!;

    /// What scrolls.
    public RectTransform targetTransform = null!;

    /// The wheel's place in it.
    public RectTransform trackingTranform = null!;

    public override void Refresh()
    {
        var isBelow = Transform.Position.Y > trackingTranform.Position.Y;
        if (button is not null) button.Enabled = isBelow;
        notiObject.SetActive(isBelow);
    }

    public void OnButtonClicked()
    {
        Preferences.SetInt(PlayerPrefKey.KEY_OPEN_LUCKYSPIN, 1);
        // With a content height of 3000 and a screen height of 1280 this scrolls to 3000 - 640 =
        // 2360.
        targetTransform.MoveAnchoredYTo(targetTransform.SizeDelta.Y - 0.5f * GameScreen.GetScreenSize().Y, ScrollSeconds);
    }

    /// <summary>
    /// A request from the tab counts as a click, so it stores the key too.
    /// </summary>
    public void RequestScrollToLuckySpinHandler(RequestScrollToLuckySpin request) => OnButtonClicked();

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<RequestScrollToLuckySpin>(RequestScrollToLuckySpinHandler).AddTo(_disposable);
        Refresh();
    }

    protected override void OnDisabled() => _disposable.Clear();
}
