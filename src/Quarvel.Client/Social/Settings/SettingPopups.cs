using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// The popups behind the settings.
public static class SettingPopups
{
    extension(PopupManager popups)
    {
        public void ShowChangeNamePopup() => PopupManager.Spawn<ChangeNamePopup>(PopupManager.Templates.changeNamePopup)?.Init(BasePopupType.Overlay);
        public void ShowChangeLanguagePopup() => PopupManager.Spawn<ChangeLanguagePopup>(PopupManager.Templates.changeLanguagePopup)?.Init(BasePopupType.Overlay);
        public void ShowPaper(string titleKey, string[] paragraphs) => PopupManager.Spawn<PaperPopup>("Prefabs/Popups/PaperPopup")?.CustomInit(titleKey, paragraphs);
        public void ShowRegisterPopup() => PopupManager.Spawn<RegisterPopup>(PopupManager.Templates.registerPopup)?.Init(new RegisterPopupData(Player.Me.username ?? ""));
        public void ShowConfirmEmailPopup() => PopupManager.Spawn<ConfirmEmailPopup>(PopupManager.Templates.ConfirmEmailPopup)?.Init(BasePopupType.Overlay);
    }
}
