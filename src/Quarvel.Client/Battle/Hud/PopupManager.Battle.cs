namespace Quarvel.Client;

public sealed partial class PopupManager
{
    public void ShowEndGamePopup(EndGamePopupData data) => Spawn<EndGamePopup>(Templates.endGamePopup)?.CustomInit(data);
    public void ShowGameplayChatPopup() => Spawn<GameplayChatPopup>("Prefabs/Popups/Gameplay/GameplayChat/GameplayChatPopup")?.CustomInit();
}
