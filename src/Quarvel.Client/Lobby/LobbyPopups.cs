using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// What opens the lobby's popups.
public static class LobbyPopups
{
    extension(PopupManager popups)
    {
        public void ShowCasualModePopup() => PopupManager.Spawn<BasePopup>("Prefabs/Popups/CasualMode/CasualModePopup")?.Init(BasePopupType.Overlay);
        public void ShowGameplayInforPopup(GameplayMode mode) => PopupManager.Spawn<GameplayModeInforPopup>("Prefabs/Popups/CasualMode/GameplayModeInforPopup")?.CustomInit(mode);

        /// `showStartButton`: Offers to fight without a key. `openGemShop`: Whoever lacks gems is led to the shop.
        public void ShowOutOfKeyPopup(bool showStartButton, bool openGemShop) => PopupManager.Spawn<OutOfKeyPopup>(PopupManager.Templates.outOfKeyPopup)?.Init(showStartButton, openGemShop);

        /// Several levels at once are several popups, one after the other.
        public void ShowUserLevelPopup(LevelPopupType type)
        {
            var me = Player.Me;
            if (type == LevelPopupType.LevelNormal)
            {
                Level()?.InitNormal(me.GetCurrentLevel());
                return;
            }
            var (before, after) = (me.GetBeforeCalculateLevel(), me.GetAfterCalculateLevel());
            for (var level = before.level; level < after.level; level++)
            {
                var isLast = level == after.level - 1;
                // The last one has left a full bar.
                var full = GameSingleton.Instance.GameConfigManager.GetCastleLevelConfigData(level)?.Expfornextlv ?? 0;
                Level()?.InitLevelUp(level == before.level ? before : new(level, full), isLast ? after : new(level + 1, 0), !isLast);
            }

            static UserLevelPopup? Level() => PopupManager.Spawn<UserLevelPopup>(PopupManager.Templates.userLevelPopup);
        }

        /// Once the offers of the day were seen, and never over news of the road.
        public void TryToShowRateGamePopup()
        {
            var (game, seen) = (GameSingleton.Instance, popups.popupTrackingData);
            if (seen.isRoadmapPopupOpen || seen.isArenaPopupOpen || !game.RateGameManager.CheckConditionToShowPopup() || (!TestConfig.Instance.TestRateGamePopup && !game.UserOfferManager.IsOfferPopupShown())) return;
            PopupManager.Spawn<BasePopup>(PopupManager.Templates.RateGamePopup)?.Init(BasePopupType.Overlay);
        }

        public void ShowArenaChangePopup() => PopupManager.Spawn<BasePopup>(PopupManager.Templates.changeArenaPopup)?.Init(BasePopupType.Overlay);
    }
}
