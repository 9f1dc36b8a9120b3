/*
 * Adds methods to PopupManager that spawn the profile, avatar and friend popups and start each
 * with its own data; if Spawn gives null, nothing more happens.
 */
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// Profiles and friends.
public static class PeoplePopups
{
    extension(PopupManager popups)
    {
        public void ShowPlayerProfilePopup(PlayerProfileData data) => PopupManager.Spawn<PlayerProfilePopup>("Prefabs/Popups/PlayerProfile")?.SetData(data);
        // The popup opens itself at the end of Init.
        public void ShowChangeAvatarPopup() => PopupManager.Spawn<PickAvatarPopup>("Prefabs/Popups/ChangeAvatarPopup")?.Init(BasePopupType.Overlay);

        /// 0 are requests, 1 friends, 2 the way to more of them.
        public void ShowFriendPopup(int tabId) => PopupManager.Spawn<FriendPopup>("Prefabs/Friend/FriendPopup")?.CustomInit(tabId);
    }
}
