/*
 * Sends reports on lessons, screen changes and shop visits by collecting values from Report and
 * publishing them through Report.Send. The versioned lesson methods pass through SendIfMode, which
 * lets just the running mode reach SendEvent_progress_tutorial. Lesson steps and shop sources are
 * also kept in the run's local data.
 */
using Quarvel.Client.App;
using Quarvel.Client.Net;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Platform;

/// Reports that belong to no single screen or battle.
public sealed class LifetimeAnalyticsTracking
{
    public string GetGameStage() => Report.GameStage.paramValue;

    // Steps that several versions of the lessons share call all of these; one of them sends.
    public void SendEvent_progress_tutorial_v0(int stepID) => SendIfMode(0, stepID);
    /// <summary>
    /// With GetMode() at 1, step 7 sent to v0, v1 and v4 is reported just here, as version 1.
    /// </summary>
    public void SendEvent_progress_tutorial_v1(int stepID) => SendIfMode(1, stepID);
    public void SendEvent_progress_tutorial_v4(int stepID) => SendIfMode(4, stepID);

    public void SendEvent_progress_tutorial(int tutorialVersion, int stepID)
    {
        // Read once, so that the report and the log line carry the same play time.
        var played = Report.PlayTime;
        Report.Send(GameAnalyticsEvent.progress_tutorial, Report.Whole(tutorial_version, tutorialVersion), Report.Whole(step_id, stepID), played);
        TutorialLocalData.Now.SetTutorialStepPass(stepID);
        LogMessage.LogFormat("Tutorial type {0} pass step {1} play time {2}", tutorialVersion, stepID, played.paramValue);
    }

    public void SendEvent_pass_tutorial() =>
        Report.Send(GameAnalyticsEvent.progress_pass_tutorial, Report.Cup, Report.PlayTime, Report.Whole(match_count, GameSingleton.Instance.TutorialManager.BattleCount));

    /// Nothing before the player is known.
    public void SendEvent_general_screen(string localtion, string previous_location, int previous_screen_time)
    {
        // Report.Cup and Report.PlayerLevel read Player.Me without a null check, so the guard must
        // come before the values are built.
        if (Player.Me?.arenaData is null) return;
        Report.Send(GameAnalyticsEvent.general_screen, Report.Text(location, localtion), Report.Text(GameAnalyticsParameterName.previous_location, previous_location),
            Report.Text(GameAnalyticsParameterName.previous_screen_time, previous_screen_time), Report.Arena, Report.Cup, Report.PlayTime, Report.PlayerLevel);
        LogMessage.Log($"QVL 268 current location = {localtion} previous location = {previous_location} previous duration = {previous_screen_time}");
    }

    public void SendEvent_shop_view_store(string sources)
    {
        // Each visit replaces the source kept before; GetSources then answers with the latest one.
        ShopAnalyticsLocalData.Now.SetSources(sources);
        Report.Send(GameAnalyticsEvent.shop_view_store, Report.Cup, Report.PlayTime, Report.Arena, Report.HighestArenaNumber, Report.GameStage, Report.Text(source, sources));
    }

    private void SendIfMode(int mode, int stepID)
    {
        if (GameSingleton.Instance.TutorialManager.GetMode() == mode) SendEvent_progress_tutorial(mode, stepID);
    }
}
