/*
 * Decides whether a rewarded video may be offered, from remote switches, a pause for each reward
 * type, a daily limit and the readiness of the ad service. Counts and time stamps live in
 * Preferences and outlast the run; the bonus data, the pack and the cached reward are held in
 * memory for the screens that need them around a video. Making the object starts a new day's count
 * if one has begun. Counting a video and stamping its time are separate calls,
 * IncreaseAdsTurnCount and SetTimeUseFeature, and neither makes the other.
 */
using Quarvel.Client.App;
using Quarvel.Client.Platform;
using Quarvel.Rules;

namespace Quarvel.Client.Shop;

/// When the next rewarded video may be offered, and what it may add to.
public sealed class VideoRewardLocalData
{
    private const string key_ads_watch = "qvl_ads_watch_current";
    private const string key_lasttime_use_ad = "key_lasttime_use_ad";
    /// <summary>
    /// The reward type's name is appended to this prefix. Renaming a RewardType member therefore
    /// loses its stamp, and the type counts as never used.
    /// </summary>
    private const string keysave = "saved_delay_";
    private const int PauseOfDevelopers = 30, VideosOfDevelopers = 3;

    public static VideoRewardLocalData Now => Engine.Run.Get<VideoRewardLocalData>();

    private SpinReward? spinBonusData;
    private List<Reward>? packBonusData;
    private DailyDealData? dailyDealBonusData;

    /// The pack that the last video adds to.
    public OpenedPack? videoPack;

    /// The reward as it was before the video: from there the screen counts up.
    private Reward? cacheValueBeforeAds;

    public VideoRewardLocalData()
    {
        if (CheckIfNewsDayPassed()) ResetAdsTurnCount();
    }

    private static bool IsDevelopment => GameSingleton.Instance.GameConfigManager.platformData.devBranch;
    private static IRemoteConfigService? Remote => PlatformServicesProvider.Instance.RemoteConfigService;

    /// <summary>
    /// The pause is compared with &gt;=, so a type without a stamp passes: its time span is then
    /// reported as the pause itself.
    /// </summary>
    public bool IsFeatureAvailable(RewardType type) => GetTimeSpanFromLastTimeUseFeature(type) >= GetConfigTimeDelay(type) && IsFeatureAvailableCustomTimeDelay(type);

    /// For who keeps an own pause between videos.
    public bool IsFeatureAvailableCustomTimeDelay(RewardType type) =>
        IsFeatureEnable(type) && PlatformServicesProvider.Instance.gameAdReward?.IsVideoRewardReady() == true && IsAdsTurnLeft();

    /// <summary>
    /// A type without keys, or a missing remote config service, counts as switched off.
    /// </summary>
    public bool IsFeatureEnable(RewardType type) => Keys(type) is { } keys && Remote?.GetBoolValue(keys.Switch) == true;

    /// Seconds between two videos for the same thing.
    public int GetConfigTimeDelay(RewardType type) => IsDevelopment ? PauseOfDevelopers : Keys(type) is { } keys ? Remote?.GetIntValue(keys.Pause) ?? 0 : 0;

    /// Whoever set his clock back is not held up until it catches up.
    public int GetTimeSpanFromLastTimeUseFeature(RewardType type) =>
        Preferences.GetString(keysave + type) is var last and not "" && GameTime.GetSecondSubtract(last) is var passed and >= 0 ? passed : GetConfigTimeDelay(type);

    /// A stamp; "" before the first one.
    public string GetLastTimeUseAds() => Preferences.GetString(key_lasttime_use_ad);

    /// <summary>
    /// Without a remote config service the limit is 0, which leaves no turns at all.
    /// </summary>
    public int GetAdsTurnMax() => IsDevelopment ? VideosOfDevelopers : Remote?.GetIntValue(MarketingConfig.KEY_MAX_ADS_PER_DAY) ?? 0;
    public int GetAdsTurnCount() => Preferences.GetInt(key_ads_watch);
    /// <summary>
    /// With a limit of 3, counts 0, 1 and 2 still allow a video; 3 does not.
    /// </summary>
    public bool IsAdsTurnLeft() => GetAdsTurnCount() < GetAdsTurnMax();
    public void ResetAdsTurnCount() => Preferences.SetInt(key_ads_watch, 0);

    public void IncreaseAdsTurnCount()
    {
        Preferences.SetInt(key_ads_watch, GetAdsTurnCount() + 1);
        Preferences.Save();
    }

    public void SetTimeUseFeature(RewardType type)
    {
        var now = GameTime.Stamp();
        // The first stamp serves the pause of this one type. The second is shared by all types and
        // tells CheckIfNewsDayPassed when a new day has begun.
        Preferences.SetString(keysave + type, now);
        Preferences.SetString(key_lasttime_use_ad, now);
    }

    /// <summary>
    /// Compares the seconds since the last stamp with the seconds since midnight. At 10:00 that is
    /// 36000: a stamp 32400 seconds old is from today, one 39600 seconds old is from yesterday. No
    /// stamp, or one that lies in the future, counts as a new day too.
    /// </summary>
    public bool CheckIfNewsDayPassed() => Preferences.GetString(key_lasttime_use_ad) is var last && (last == "" || GameTime.GetSecondSubtract(last) is var passed && (passed < 0 || passed > GameTime.Now.TimeOfDay.TotalSeconds));

    public void SetSpinBonusData(SpinReward data) => spinBonusData = data;
    public SpinReward? GetSpinBonusData() => spinBonusData;
    public void SetPackBonusData(List<Reward> data) => packBonusData = data;
    public List<Reward>? GetPackBonusData() => packBonusData;
    public void SetDailyDealBonusData(DailyDealData data) => dailyDealBonusData = data;
    public DailyDealData? GetDailyDealData() => dailyDealBonusData;
    /// <summary>
    /// Leaves videoPack and the cached reward as they are.
    /// </summary>
    public void ClearBonusData() => (spinBonusData, packBonusData, dailyDealBonusData) = (null, null, null);

    public void SetCacheValueBeforeAds(Reward reward) => cacheValueBeforeAds = reward;
    public Reward? GetCacheValueBeforeAds() => cacheValueBeforeAds;

    /// <summary>
    /// The card range goes by the numeric order of DailySpinItemType, so a member put between
    /// CommonCard1 and EHLCard becomes a card. Whatever is neither gem nor card falls to gold.
    /// </summary>
    public static RewardType GetConvertData(DailySpinItemType itemType) => itemType switch
    {
        DailySpinItemType.Gem => RewardType.Gem,
        >= DailySpinItemType.CommonCard1 and <= DailySpinItemType.EHLCard => RewardType.Card,
        _ => RewardType.Gold,
    };

    /// <summary>
    /// A new kind of video needs its pair of keys here. Null keeps the type switched off and,
    /// outside development, gives it a pause of 0.
    /// </summary>
    private static (string Switch, string Pause)? Keys(RewardType type) => type switch
    {
        RewardType.DoubleLuckySpinReward => (MarketingConfig.KEY_ENABLE_ADREWARD_LUCKYSPIN, MarketingConfig.KEY_TIMEDELAY_ADREWARD_LUCKYSPIN),
        RewardType.ExtraCard => (MarketingConfig.KEY_ENABLE_ADREWARD_CARDPACK, MarketingConfig.KEY_TIMEDELAY_ADREWARD_CARDPACK),
        RewardType.DecreaseKeyCooldown => (MarketingConfig.KEY_ENABLE_ADREWARD_KEY, MarketingConfig.KEY_TIMEDELAY_ADREWARD_KEY),
        RewardType.DoubleDailyDeal => (MarketingConfig.KEY_ENABLE_ADREWARD_DAILYDEAL, MarketingConfig.KEY_TIMEDELAY_ADREWARD_DAILYDEAL),
        RewardType.LuckySpinSpinAds => (MarketingConfig.KEY_ENABLE_ADREWARD_SPIN_LUCKYSPIN, MarketingConfig.KEY_TIMEDELAY_ADREWARD_SPIN_LUCKYSPIN),
        RewardType.LuckySpinRefeshAds => (MarketingConfig.KEY_ENABLE_ADREWARD_REFRESH_LUCKYSPIN, MarketingConfig.KEY_TIMEDELAY_ADREWARD_REFRESH_LUCKYSPIN),
        RewardType.RefreshDailyDeal => (MarketingConfig.KEY_ENABLE_ADREWARD_REFRESH_DAILYDEAL, MarketingConfig.KEY_TIMEDELAY_ADREWARD_REFRESH_DAILYDEAL),
        _ => null,
    };
}
