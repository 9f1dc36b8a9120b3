using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

internal static class SeasonTime
{
    /// How long the season still lasts.
    public static string Left
    {
        get
        {
            var left = SeasonLocalData.Now.GetSeasonEndTimeline();
            return Ui.Local("TITLE_Season_3", left <= TimeSpan.Zero ? "0h" : $"{(int)left.TotalDays}d{left.Hours}h");
        }
    }
}
