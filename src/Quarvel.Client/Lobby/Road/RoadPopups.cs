/*
 * Opens the trophy road as a popup, through a method added to PopupManager and a button at home
 * that calls it and then reports the view.
 */
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Lobby;

public static class RoadPopups
{
    extension(PopupManager popups)
    {
        // If Spawn gives null, nothing is set up and the call ends quietly.
        public void ShowRoadmapPopup(RoadmapScrollViewType type) => PopupManager.Spawn<RoadmapPopup>(PopupManager.Templates.roadmapPopup)?.CustomInit(type);
    }
}

/// The way from home to the trophy road.
public sealed class OpenRoadmapButton : GeneralButtonController
{
    public override void OnClick()
    {
        base.OnClick();
        PopupManager.Instance.ShowRoadmapPopup(RoadmapScrollViewType.ScrollToCurrentCollectableReward);
        Report.Send(GameAnalyticsEvent.progress_road_map_view, Report.Cup, Report.PlayTime, Report.MatchCount, Report.GameStage);
    }
}
