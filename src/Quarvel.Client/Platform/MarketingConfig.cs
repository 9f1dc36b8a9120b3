/*
 * Gathers web addresses, advertising settings and the key strings by which remote values are asked
 * for. The addresses come from GameLinks at each access and are empty where none is named. The
 * remote config services match the keys in their switches, and the Open methods hand addresses to
 * Device.
 */
namespace Quarvel.Client.Platform;

/// The game's places on the web, and the names of its remote switches.
public static class MarketingConfig
{
    public static string LINK_TERMOFSERVICES => GameLinks.Get("terms");
    public static string LINK_PRIVACY => GameLinks.Get("privacy");
    public static string LINK_SOCIAL_FANPAGE_WEB => GameLinks.Get("fanPage");
    public static string LINK_SOCIAL_FANPAGE_APP => GameLinks.Get("fanPageApp");
    public static string LINK_COMMUNITY_GROUP => GameLinks.Get("community");
    public static string gameLinkWeb => GameLinks.Get("web");
    public static string gameLinkApp => GameLinks.Get("store");
    public const string PACKAGE_NAME = "example.quarvel";
    /// <summary>
    /// Sent as ad_id by Report.Video and VideoReports.Rewarded, so a change here shows up in those
    /// reports.
    /// </summary>
    public const string ADS_PLACEMENT = "DefaultRewardedVideo";

    /// Keys of advertising services belong to a build's settings, not to its code.
    public static string ATTRIBUTION_DEV_KEY => Environment.GetEnvironmentVariable("QUARVEL_ATTRIBUTION_KEY") ?? "";
    /// <summary>
    /// Read from the environment at each access; an unset variable gives an empty key instead of
    /// null.
    /// </summary>
    public static string ADS_APP_KEY => Environment.GetEnvironmentVariable("QUARVEL_ADS_KEY") ?? "";

    /// <summary>
    /// The remote keys that GetIntValue uses as switch patterns must stay const and differ from one
    /// another, or those switches no longer compile.
    /// </summary>
    public const string KEY_FUNCTION_LUCKYSPIN = "key_enable_luckyspin";
    public const string KEY_FUNCTION_NOTIFICATION = "key_enable_notification";
    public const string KEY_FUNCTION_ROADMAP = "key_enable_roadmap";
    /// <summary>
    /// The seven video rewards have an enabling key here and a delay key below. Their strings
    /// follow two patterns, "video_reward" and "adreward", so copy them exactly instead of deriving
    /// them from the constant's name.
    /// </summary>
    public const string KEY_ENABLE_ADREWARD_LUCKYSPIN = "key_enable_video_reward_luckyspin";
    public const string KEY_ENABLE_ADREWARD_CARDPACK = "key_enable_video_reward_cardpack";
    public const string KEY_ENABLE_ADREWARD_DAILYDEAL = "key_enable_video_reward_dailydeal";
    public const string KEY_ENABLE_ADREWARD_KEY = "key_enable_video_reward_key";
    public const string KEY_ENABLE_ADREWARD_REFRESH_DAILYDEAL = "key_enable_adreward_refresh_dailydeal";
    public const string KEY_ENABLE_ADREWARD_SPIN_LUCKYSPIN = "key_enable_adreward_spin_luckyspin";
    public const string KEY_ENABLE_ADREWARD_REFRESH_LUCKYSPIN = "key_enable_adreward_refresh_luckyspin";
    public const string KEY_ENABLE_DAILYREWARD = "key_enable_daily_reward_key";
    public const string KEY_TIMEDELAY_ADREWARD_LUCKYSPIN = "key_timedelay_video_reward_luckyspin";
    public const string KEY_TIMEDELAY_ADREWARD_CARDPACK = "key_timedelay_video_reward_cardpack";
    public const string KEY_TIMEDELAY_ADREWARD_DAILYDEAL = "key_timedelay_video_reward_dailydeal";
    /// <summary>
    /// DummyRemoteConfigService answers 120 for this delay, while the other six fall to its default
    /// of 1.
    /// </summary>
    public const string KEY_TIMEDELAY_ADREWARD_KEY = "key_timedelay_video_reward_key";
    public const string KEY_TIMEDELAY_ADREWARD_REFRESH_DAILYDEAL = "key_timedelay_adreward_refresh_dailydeal";
    public const string KEY_TIMEDELAY_ADREWARD_SPIN_LUCKYSPIN = "key_timedelay_adreward_spin_luckyspin";
    public const string KEY_TIMEDELAY_ADREWARD_REFRESH_LUCKYSPIN = "key_timedelay_adreward_refresh_luckyspin";
    /// <summary>
    /// LocalRemoteConfigService answers 12 itself and doesn't ask the service it wraps.
    /// </summary>
    public const string KEY_MAX_ADS_PER_DAY = "maxtotal_ad_per_day";
    public const string KEY_TIMEOUT_OPEN_CARD_PACK = "key_timeout_open_card_pack";
    public const string KEY_FUNCTION_ASK_POLICY = "key_enable_ask_policy";
    /// <summary>
    /// LocalRemoteConfigService answers 6 when no server runs inside the game; otherwise the
    /// question goes on to the wrapped service.
    /// </summary>
    public const string KEY_MATCH_MAKING_TIME = "key_match_making_time";
    /// <summary>
    /// LocalRemoteConfigService answers false whatever the wrapped service says, so turning it on
    /// there has no effect.
    /// </summary>
    public const string KEY_ENABLE_TUT_STEP_LOGIN = "key_enable_tut_step_login";
    public const string KEY_ENABLE_PICK_HERO = "key_enable_pick_hero";

    /// A stored preference, not a remote switch.
    public const string KEY_PRIVACY_ACCEPT = "key_privacy_accept";

    /// <summary>
    /// Without a store address nothing opens and the caller isn't told; DummyAppStore relies on
    /// this check and makes none of its own.
    /// </summary>
    public static void OpenGameStore()
    {
        if (gameLinkApp != "") Device.OpenLink(gameLinkApp);
    }

    /// In the network's own program, where there is one.
    public static void OpenFanpage() =>
        Device.OpenLink(LINK_SOCIAL_FANPAGE_APP != "" && IPhone.Here?.HasApp(GameLinks.Get("socialApp")) == true ? LINK_SOCIAL_FANPAGE_APP : LINK_SOCIAL_FANPAGE_WEB);

    public static void OpenCommunityGroup() => Device.OpenLink(LINK_COMMUNITY_GROUP);
}
