using Quarvel.Client.App;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Shop;

/// A video for this reward was watched to its end.
public readonly record struct RequestClaimAdReward(RewardType adID);

/// The server gave the reward of the last video.
public sealed class ResponseClaimAdReward;

/// Shows videos and claims what they are worth.
public sealed class AdManager : IManager
{
    /// What the last video was watched for.
    public RewardType currentAdID { get; private set; }

    private Action? _seen;

    public void Init() { }
    public void PosInit() { }
    public void OnDisable() { }

    /// `seen`: Comes only when it was watched to its end.
    public void PlayRewardAd(RewardType adID, Action? seen = null)
    {
        LogMessage.Log("S267: Send request play ad " + adID);
        (currentAdID, _seen) = (adID, seen);
        var (category, worth) = Bonus(adID);
        Report.Video(GameAnalyticsEvent.shop_show_ad, category, worth, adID);
        if (PlatformServicesProvider.Instance.gameAdReward is { } cinema)
        {
            Activity.Now.IsWatchingVideo = true;
            cinema.ShowRewardVideo(OnVideoRewardResult);
        }
    }

    /// What the video adds, where it is known before.
    private static (object Category, int Worth) Bonus(RewardType adID)
    {
        var pending = VideoRewardLocalData.Now;
        return adID switch
        {
            RewardType.DoubleLuckySpinReward when pending.GetSpinBonusData() is { } prize => (VideoRewardLocalData.GetConvertData(prize.itemType), prize.bonusQuantities),
            RewardType.ExtraCard when pending.GetPackBonusData() is [var card, ..] => (CardType.CardUnit, card.Quantity),
            RewardType.DoubleDailyDeal when pending.GetDailyDealData() is { } deal => (deal.dealType, deal.bonusQuantity),
            _ => (adID, 0),
        };
    }

    private void OnVideoRewardResult(bool completed)
    {
        Activity.Now.IsWatchingVideo = false;
        LogMessage.Log("S267: Video ad result: " + completed);
        if (!completed) return;
        // Who left early may try again.
        VideoRewardLocalData.Now.IncreaseAdsTurnCount();
        VideoRewardLocalData.Now.SetTimeUseFeature(currentAdID);
        MessageBus.Publish(new RequestClaimAdReward(currentAdID));
        _seen?.Invoke();
    }
}
