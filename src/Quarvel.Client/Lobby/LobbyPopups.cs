using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

/// What opens the lobby's popups.
public static class LobbyPopupOpeners
{
    extension(PopupManager popups)
    {
        public void ShowCasualModePopup() => PopupManager.Spawn<BasePopup>("Prefabs/Popups/CasualMode/CasualModePopup")?.Init(BasePopupType.Overlay);
        public void ShowGameplayInforPopup(GameplayMode mode) => PopupManager.Spawn<GameplayModeInforPopup>("Prefabs/Popups/CasualMode/GameplayModeInforPopup")?.CustomInit(mode);
        public void ShowArenaChangePopup() => PopupManager.Spawn<BasePopup>(PopupManager.Templates.changeArenaPopup)?.Init(BasePopupType.Overlay);
    }
}
