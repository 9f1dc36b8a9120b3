/*
 * Shows the pause button only in an offline BridgeOfDeath battle whose tutorial still runs, and
 * opens the pause popup.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

/// Only lessons can be stopped.
public sealed class PauseButtonController : Component
{
    protected override void OnEnabled() =>
        Owner.SetActive(BattleSetup.Now.IsOffline && !GameSingleton.Instance.TutorialManager.TutorialOver && BattleSetup.Now.Mode == GameplayMode.BridgeOfDeath);

    public void ShowPausePopup()
    {
        // In GameOver nothing is cleared, so the popups on screen stay.
        if (Contexts.sharedInstance.game.gameState.value == GameState.GameOver) return;
        MessageBus.Publish(new ClearAllPopups());
        PopupManager.Spawn<BasePopup>("TutorialV5/PausePopupV5")?.Init(BasePopupType.Overlay);
    }
}
