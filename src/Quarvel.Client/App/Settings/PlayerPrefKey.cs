/*
 * Names entries in Preferences. A value is found again only under the same text, so changing one
 * of these strings loses what is already stored under it.
 */
namespace Quarvel.Client.App;

/// Stored preferences that several screens share.
public static class PlayerPrefKey
{
    public const string KEY_OPEN_SHOP = "open_shop";
    public const string KEY_OPEN_LUCKYSPIN = "open_luckyspin";
    public const string KEY_SHOW_DAILYREWARD = "show_daily_reward";
    public const string KEY_SHOW_RATE_WIN_COUNT = "show_rate_wincount";
    public const string KEY_SHOW_RATE_POPUP_COUNT = "show_rate_popup_count";
    public const string TraitSetting = "TraitSetting";
    public const string ClientVersion = "cache_client_version_key";
}
