/*
 * Shows one rewarded video at a time and tells the asker whether it earned the reward.
 * ShowRewardVideo stores the callback, and OnHappened answers it at the first moment that settles
 * the matter.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// Videos of an advertising service. Whoever asked for one always hears how it went.
public sealed class GameAdReward : BaseGameAdReward
{
    private readonly IVideoAds _videos = IPhone.Here!.VideoAds;
    private RewardVideoCallback? offerVideoCallback;

    public override void Init()
    {
        _videos.Happened += OnHappened;
        _videos.Start(MarketingConfig.ADS_APP_KEY);
    }

    public override bool IsFeatureEnable() => true;
    public override bool IsVideoRewardReady() => _videos.IsReady;

    public override void ShowRewardVideo(RewardVideoCallback? callback)
    {
        if (!IsVideoRewardReady())
        {
            LogMessage.Log("S267: video reward not ready yet");
            callback?.Invoke(false);
            return;
        }
        offerVideoCallback = callback;
        _videos.Show(MarketingConfig.ADS_PLACEMENT);
    }

    private void OnHappened(VideoMoment moment)
    {
        LogMessage.Log("S267: video " + moment);
        if (moment is not (VideoMoment.Rewarded or VideoMoment.Closed or VideoMoment.ShowFailed)) return;
        // Emptied before the call, so a callback stored during it isn't wiped. After Rewarded has
        // answered true, the Closed that follows finds null and doesn't answer false.
        var waiting = offerVideoCallback;
        offerVideoCallback = null;
        waiting?.Invoke(moment == VideoMoment.Rewarded);
    }
}
