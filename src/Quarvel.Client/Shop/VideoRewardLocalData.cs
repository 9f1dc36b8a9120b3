using System.Globalization;

namespace Quarvel.Client.Shop;

/// <summary>Rewarded videos of today, and what the next one may double.</summary>
public sealed class VideoRewardLocalData
{
    private const string key_ads_watch = "qvl_ads_watch_current";
    private const string key_lasttime_use_ad = "key_lasttime_use_ad";

    private List<CardFromCardPackData>? packBonusData;

    public VideoRewardLocalData()
    {
        if (CheckIfNewsDayPassed()) ResetAdsTurnCount();
    }

    public int GetAdsTurnCount() => Preferences.GetInt(key_ads_watch);
    public void IncreaseAdsTurnCount() => Preferences.SetInt(key_ads_watch, GetAdsTurnCount() + 1);
    public void ResetAdsTurnCount() => Preferences.SetInt(key_ads_watch, 0);

    public bool CheckIfNewsDayPassed() =>
        DateTime.TryParseExact(Preferences.GetString(key_lasttime_use_ad), "d/M/yyyy HH:mm:ss", CultureInfo.InvariantCulture, DateTimeStyles.None, out var last) && last.Date != DateTime.Today;

    public void SetPackBonusData(List<CardFromCardPackData> data) => packBonusData = data;
    public List<CardFromCardPackData>? GetPackBonusData() => packBonusData;
}
