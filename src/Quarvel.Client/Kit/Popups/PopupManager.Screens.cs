using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// Which screens the player saw, for analytics and for those who wait until a screen is closed.
public sealed class PopupTrackingData
{
    public bool isArenaPopupOpen;
    public bool isRoadmapPopupOpen;
    public string currentScreenName = "";
    public string previousScreenName = "";
    public int previousScreenDuration;
}

public sealed partial class PopupManager
{
    public PopupTrackingData popupTrackingData { get; } = new();

    public void OnEventScreenClose(EventScreenClose data) =>
        (popupTrackingData.previousScreenName, popupTrackingData.previousScreenDuration) = (data.screenName, data.screenDuration);

    public void OnEventScreenOpen(EventScreenOpen data)
    {
        popupTrackingData.currentScreenName = data.screenName;
        if (popupTrackingData is { previousScreenName: not "", previousScreenDuration: > 0 }) ReportScreen();
    }

    public void OnLoadSceneCompleted(OnLoadSceneCompleted data)
    {
        // The scene begins without popups; who still waits comes right after.
        Timers.AfterFrames(1, () =>
        {
            if (curShowingQueuePopup is null) OnCloseQueuePopup();
        }).AddTo(_disposable);
        popupTrackingData.currentScreenName = data.currentScene.ToString();
        (popupTrackingData.previousScreenName, popupTrackingData.previousScreenDuration) = (data.previousScene, data.previousSceneDuration);
        ReportScreen();
    }

    private void ReportScreen() => LifetimeElement.Instance.LifetimeAnalyticsTracking.SendEvent_general_screen(
        popupTrackingData.currentScreenName, popupTrackingData.previousScreenName, popupTrackingData.previousScreenDuration);
}
