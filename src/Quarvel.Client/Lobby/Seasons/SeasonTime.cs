using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

internal static class SeasonTime
{
    /// How long the season still lasts.
    public static string Left => Ui.Local("TITLE_Season_3", GameTime.GetTimeLeft(SeasonLocalData.Now.GetSeasonEndTimeline()));
}
