/*
 * Sends an analytics event about a video, joining the caller's reward and spot to the player's
 * current figures.
 */
using Quarvel.Client.Platform;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Social;

/// What is told about videos that are offered and watched.
internal static class VideoOffers
{
    /// <summary>
    /// Inside this class `Report` means this method, so the sender is reached through
    /// `Platform.Report`.
    /// </summary>
    public static void Report(GameAnalyticsEvent what, object category, int worth, RewardType spot) => Platform.Report.Send(what,
        Platform.Report.Text(ad_id, MarketingConfig.ADS_PLACEMENT), Platform.Report.Text(reward_category, category), Platform.Report.Whole(reward_value, worth), Platform.Report.Text(ad_location, spot),
        Platform.Report.Cup, Platform.Report.PlayTime, Platform.Report.Arena, Platform.Report.HighestArenaNumber, Platform.Report.GameStage);
}
