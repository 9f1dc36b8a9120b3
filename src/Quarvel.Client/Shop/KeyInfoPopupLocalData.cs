/*
 * Keeps the number of watched videos and the time from which the next one is allowed.
 * GetDataFromServer sets both, but reads the time from the device's preferences, where
 * SetNextResetAdsTime stored it.
 */
using System.Globalization;
using Quarvel.Client.App;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Shop;

/// How many videos for keys were watched, and when the next one may be.
public sealed class KeyInfoPopupLocalData
{
    public const string NEXT_RESET_ADS_TIME = "NEXT_RESET_ADS_TIME";

    public static KeyInfoPopupLocalData Now => Engine.Run.Get<KeyInfoPopupLocalData>();

    public int currentAdsWatch;
    public DateTime nextAdsTime;

    public void GetDataFromServer(int currentAdsWatch, long resetAdsTimeTicks)
    {
        this.currentAdsWatch = currentAdsWatch;
        // If nothing readable is stored, the time is now, so there is no wait.
        nextAdsTime = DateTime.TryParse(Preferences.GetString(NEXT_RESET_ADS_TIME), CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var stored) ? stored : GameTime.UtcNow;
    }

    public void SetNextResetAdsTime()
    {
        // Without a config service the delay is 0 seconds.
        nextAdsTime = GameTime.UtcNow.AddSeconds(PlatformServicesProvider.Instance.RemoteConfigService?.GetIntValue(MarketingConfig.KEY_TIMEDELAY_ADREWARD_KEY) ?? 0);
        Preferences.SetString(NEXT_RESET_ADS_TIME, nextAdsTime.ToString("O", CultureInfo.InvariantCulture));
    }
}
