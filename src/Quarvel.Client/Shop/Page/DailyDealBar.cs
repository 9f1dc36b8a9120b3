using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Shop;

/// How long today's deals last, and the way to others.
public sealed class DailyDealBar : Component
{
    public const int ByVideo = 0, ByGems = 1;

    /// Seconds. Who presses on and on shall not pay for what costs nothing again at once.
    private const int ShortPause = 3;

    private Countdown _nextSpin = null!;
    private Button _sign = null!;
    private SceneObject _lantern = null!, _gems = null!;
    private Label _gemCostToRefresh = null!;
    private int refreshType, gemToRefreshValue;
    private Routine? _pause;

    public static DailyDealBar Make()
    {
        var row = ShopUiManager.Title("SHOP_FRESH_TODAY", "Blue", 340);
        var bar = row.Add<DailyDealBar>();
        bar._nextSpin = row.Tag("Time", 452, 38, 176, 46, "Clock").Countdown();
        var sign = row.Sign("RefreshButton", Meaning.Neutral, 630, 38, 148, Ui.SmallSign);
        sign.Clicked += bar.RefreshDailyDeal;
        bar._sign = sign;
        sign.Owner.Picture("Again", "GUI/Kit/Sign_Refresh", 36, Ui.SmallSign / 2 + 2);
        bar._lantern = sign.Owner.Icon("MagicLantern", 98, Ui.SmallSign / 2 + 2, 54).Owner;
        bar._gems = sign.Owner.Part("Gems", 100, Ui.SmallSign / 2 + 2, 80, 50);
        bar._gems.Icon("Gem", 18, 25, 40);
        bar._gemCostToRefresh = bar._gems.Text("Price", 58, 25, 44, 40, Letters.OnSign with { Size = 26 }, Letters.Ink);
        return bar;
    }

    public void RefreshUi()
    {
        var (shop, constants) = (GameSingleton.Instance.ShopDataManager, GameSingleton.Instance.GameConfigManager.ConstantsConfig);
        var videos = VideoRewardLocalData.Now;
        var isVideoLeft = shop.GetAdsRefreshCountDailyDeal() < constants.MaxAdsRefreshDailyDeal && videos.IsFeatureAvailableCustomTimeDelay(RewardType.RefreshDailyDeal);
        var pause = videos.GetConfigTimeDelay(RewardType.RefreshDailyDeal) - videos.GetTimeSpanFromLastTimeUseFeature(RewardType.RefreshDailyDeal) - ShortPause;
        var isAdsAvailable = isVideoLeft && pause <= 0;
        _pause?.Stop();
        if (isVideoLeft && pause > 0) _pause = CallAfter(pause, RefreshUi);
        refreshType = isAdsAvailable ? ByVideo : ByGems;
        gemToRefreshValue = GameSingleton.Instance.Data.Rules.Prices.GetDealRefresh(shop.GetGemRefreshCountDailyDeal());
        if (isAdsAvailable) Report.Video(GameAnalyticsEvent.shop_offer_ad, RewardType.RefreshDailyDeal, 0, RewardType.RefreshDailyDeal);
        _lantern.SetActive(isAdsAvailable);
        _gems.SetActive(!isAdsAvailable);
        _sign.IsDear = !isAdsAvailable;
        _gemCostToRefresh.Text = $"{gemToRefreshValue}";
        _nextSpin.Begin(new(Math.Max(0, shop.GetTimeToNextDailyDealReset() - GameTime.UtcNow.Ticks)), TimeFormat.HourMinuteSecond, () => MessageBus.Publish(new RequestGetDailyDealData(true)));
    }

    private void RefreshDailyDeal()
    {
        if (refreshType == ByVideo) GameSingleton.Instance.AdManager.PlayRewardAd(RewardType.RefreshDailyDeal);
        else if (Player.Me.gem < gemToRefreshValue) MessageBus.Publish(new NotEnoughResourceEvent(ResourceType.Gem));
        else MessageBus.Publish(new RequestRefreshDailyDeal(ByGems));
    }
}
