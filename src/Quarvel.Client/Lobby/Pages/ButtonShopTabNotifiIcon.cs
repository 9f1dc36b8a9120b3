using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Shop;

namespace Quarvel.Client.Lobby;

/// Tells at the shop's drawer of an offer. Once the shop was visited, that is no news until the next start.
public sealed class ButtonShopTabNotifiIcon : BaseNotificationIcon
{
    public override void Refresh()
    {
        var game = GameSingleton.Instance;
        notificationObject.SetActive(game.TutorialManager.TutorialOver && Preferences.GetInt(PlayerPrefKey.KEY_OPEN_SHOP) == 0 && game.UserOfferManager.IsAnyOfferLeft());
    }

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<OnChangeArenaPopupClose>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<RefreshOfferUi>(_ => Refresh()).AddTo(_disposable);
        MessageBus.Subscribe<OpenTabInLobbyTrigger>(OnTabOpened).AddTo(_disposable);
        Refresh();
    }

    protected override void OnDisabled() => _disposable.Clear();

    private void OnTabOpened(OpenTabInLobbyTrigger trigger)
    {
        if (trigger.lobbyTabCode != LobbyTabCode.Shop) return;
        Preferences.SetInt(PlayerPrefKey.KEY_OPEN_SHOP, 1);
        Refresh();
    }
}
