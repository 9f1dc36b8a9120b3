using Quarvel.Client.Kit;

namespace Quarvel.Client.Battle;

/// The popups of a battle.
public static class BattlePopups
{
    extension(PopupManager popups)
    {
        public void ShowEndGamePopup(EndGamePopupData data) => PopupManager.Spawn<EndGamePopup>(PopupManager.Templates.endGamePopup)?.CustomInit(data);
        public void ShowGameplayChatPopup() => PopupManager.Spawn<GameplayChatPopup>("Prefabs/Popups/Gameplay/GameplayChat/GameplayChatPopup")?.CustomInit();
    }
}
