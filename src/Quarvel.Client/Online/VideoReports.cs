/*
 * Sends the report of a rewarded video through Report, together with the player's standing.
 */
using Quarvel.Client.Platform;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Online;

internal static class VideoReports
{
    /// <summary>
    /// The reward fills both its category and its name, and Report.Cup needs Player.Me.
    /// </summary>
    public static void Rewarded(RewardType reward, int worth) => Report.Send(GameAnalyticsEvent.shop_rewarded_ad,
        Report.Text(ad_id, MarketingConfig.ADS_PLACEMENT), Report.Text(reward_category, reward), Report.Whole(reward_value, worth), Report.Text(reward_name, reward),
        Report.Cup, Report.PlayTime, Report.Arena, Report.HighestArena, Report.GameStage);
}
