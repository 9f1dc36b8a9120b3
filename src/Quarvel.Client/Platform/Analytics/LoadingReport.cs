/*
 * Measures the wait from FirstScene to the lobby or a battle and sends two reports on it.
 * OnLoadSceneCompleted picks the scene change, and Send takes the times from GameDataTemp.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// How long the player waited for the first screen, told once in a run.
internal sealed class LoadingReport
{
    private const int LongestLoading = 9999;

    private bool eventLoadingSent;

    public void OnLoadSceneCompleted(OnLoadSceneCompleted loaded)
    {
        if (!eventLoadingSent && loaded.previousScene == nameof(SceneName.FirstScene) && loaded.currentScene is SceneName.LobbyScene or SceneName.Gameplay) Send();
    }

    private void Send()
    {
        // Set before anything is sent, so a failure further down doesn't lead to a second try.
        eventLoadingSent = true;
        // Must stay ahead of GetLoadingTime, which is read below.
        GameDataTemp.SetFinishLoadingTime();
        Report.Send(GameAnalyticsEvent.general_finished_loading);

        var (total, focus, connection) = (GameDataTemp.GetLoadingTime(), GameDataTemp.GetLostFocusTime(), GameDataTemp.GetLostConnectionTime());
        // A total of 30 with 5 out of focus and 3 offline gives 22; 5 with 8 out of focus gives 0.
        var time = Math.Clamp(total - focus - connection, 0, LongestLoading);
        LogMessage.Log($"total time = {total} lost focus time {focus} lost connection time {connection} loading time = {time}");
        Report.Send(GameAnalyticsEvent.general_time_loading,
            Report.Whole(GameAnalyticsParameterName.time, time), Report.Cup, Report.PlayTime, Report.Arena, Report.MatchCount);
    }
}
