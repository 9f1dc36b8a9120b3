namespace Quarvel.Client.Platform;

public static class RemoteConfigKeys
{
    /// 1 gives heroes a cooldown in battle.
    public const string HeroCooldown_RemoteConfigKey = "GameplayFooterVersion";

    /// Which lessons new players get: 0 for the first series.
    public const string TutVersion = "TutVersion";

    public const string RATEGAME_FIRST_WIN_COUNT = "rategame_first_win_count";
    public const string RATEGAME_NORMAL_WIN_COUNT = "rategame_normal_win_count";
    public const string RATEGAME_ENABLE_KEY = "rategame_enable";

    /// Where the game's server is.
    public const string KEY_IP_SERVER = "key_ip_server";

    /// The arena from which the casual modes are open.
    public const string ARENA_UNLOCK_PLAYGROUND_KEY = "arena_unlock_playground_key";
}
