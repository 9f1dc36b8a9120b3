using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

public static class PackPopups
{
    extension(PopupManager popups)
    {
        /// Opens a pack; the action asks the server for its contents, again and again until they come.
        /// currentTimePackUID: empty for a pack that was never asked for before.
        public void ShowCardPackPopup(CardPackType cardPackType, Action? requestAction, string currentTimePackUID = "")
        {
            GameSingleton.Instance.CurrentTimePackUID = currentTimePackUID != "" ? currentTimePackUID : Guid.NewGuid().ToString("N");
            PopupManager.Spawn<OpenCardPackPopup>(PopupManager.Templates.cardPackPopup)?.InitData(cardPackType, requestAction, BasePopupType.Overlay);
        }

        /// Shows a pack whose contents are known.
        public void ForceShowCardPackPopup(CardPackType cardPackType, OpenedPack pack)
        {
            var popup = PopupManager.Spawn<OpenCardPackPopup>(PopupManager.Templates.cardPackPopup);
            popup?.InitData(cardPackType, null, BasePopupType.Overlay);
            popup?.ForceInitData(pack);
        }
    }
}
