using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// Tells at the shop's drawer of an offer, else of free spins. Once the player has looked, that is no news until the next start.
public sealed class ButtonShopTabNotifiIcon : BaseNotificationIcon
{
    private bool _tellsOfSpins;

    public override void Refresh()
    {
        var (game, spins) = (GameSingleton.Instance, LuckySpinLocalData.Now.freeTurnAmount);
        var hasOffer = game.UserOfferManager.IsAnyOfferLeft();
        _tellsOfSpins = !hasOffer && spins > 0 && game.TutorialManager.TutorialOver && Preferences.GetInt(PlayerPrefKey.KEY_OPEN_LUCKYSPIN) == 0;
        notificationObject.SetActive(_tellsOfSpins || (hasOffer && game.TutorialManager.TutorialOver && Preferences.GetInt(PlayerPrefKey.KEY_OPEN_SHOP) == 0));
        SetTextContent(_tellsOfSpins ? $"{spins}" : "%");
    }

    /// The drawer was pressed, and what it tells of lies far down.
    public void LeadToSpins()
    {
        if (!_tellsOfSpins) return;
        Preferences.SetInt(PlayerPrefKey.KEY_OPEN_LUCKYSPIN, 1);
        MessageBus.Publish(new RequestScrollToLuckySpin());
        Refresh();
    }

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<OnChangeArenaPopupClose>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<LuckySpinRefreshTimeUI>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<RefreshOfferUi>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<OpenTabInLobbyTrigger>(OnTabOpened).AddTo(_disposable);
        Refresh();
    }

    protected override void OnDisabled() => _disposable.Clear();

    private void OnTabOpened(OpenTabInLobbyTrigger trigger)
    {
        if (trigger.lobbyTabCode == LobbyTabCode.Shop) Preferences.SetInt(PlayerPrefKey.KEY_OPEN_SHOP, 1);
        Refresh();
    }
}
