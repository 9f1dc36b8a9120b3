/*
 * Turns game state into named, typed values and publishes them as GameAnalyticsData on the
 * MessageBus, where BaseGameAnalytics picks them up, adds the database version and queues them.
 * The properties read the player, the tutorial or the battle anew at each access, so that state
 * must exist before a report is put together.
 */
using System.Globalization;
using Quarvel.Client.App;
using Quarvel.Client.Net;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Platform;

/// Writes analytics reports, and the values that most of them carry.
public static class Report
{
    public static GameAnalyticsParamsMixed Cup => Whole(user_cup, Player.Me.trophy);
    public static GameAnalyticsParamsMixed PlayTime => Whole(user_play_time, Player.Me.GetTimePlay());
    public static GameAnalyticsParamsMixed Arena => Whole(arena_id, CurrentArena);
    public static GameAnalyticsParamsMixed HighestArena => Text(highest_arena_id, CurrentArena);
    public static GameAnalyticsParamsMixed HighestArenaNumber => Whole(highest_arena_id, CurrentArena);
    public static GameAnalyticsParamsMixed PlayerLevel => Whole(user_level, Player.Me.GetCurrentLevel().level);
    public static GameAnalyticsParamsMixed MatchCount => Whole(match_count, Player.Me.GetMatchCount());
    /// <summary>
    /// The enum member's name becomes the text, so renaming passed_tutorial or tutorial changes
    /// what is reported and what GetGameStage returns.
    /// </summary>
    public static GameAnalyticsParamsMixed GameStage => Text(game_stage, GameSingleton.Instance.TutorialManager.TutorialOver ? passed_tutorial : tutorial);
    public static GameAnalyticsParamsMixed Opponent => Text(match_type, BattleSetup.Now.IsAgainstBot ? bot : user);
    public static GameAnalyticsParamsMixed Mode => Text(game_mode, BattleSetup.Now.GameMode);
    public static GameAnalyticsParamsMixed Gameplay => Text(gameplay_mode, BattleSetup.Now.Mode);
    public static GameAnalyticsParamsMixed Score => Text(gameplay_score_mode, BattleSetup.Now.ScoreMode);
    public static GameAnalyticsParamsMixed BattlesInMode => Whole(mode_count, Player.Me.GetMatchCountByGameplayMode());
    public static GameAnalyticsParamsMixed Scene => Text(location, GameSceneLoader.Instance.currentScene);

    /// <summary>
    /// Without arena data the arena counts as 0, but Player.Me itself must not be null.
    /// </summary>
    private static int CurrentArena => Player.Me.arenaData?.currentArena ?? 0;

    /// <summary>
    /// The values are already worked out when this runs; a report without values is allowed, as
    /// general_finished_loading shows.
    /// </summary>
    public static void Send(GameAnalyticsEvent what, params BaseAnalyticsParams[] values) => MessageBus.Publish(new GameAnalyticsData(what, values));

    /// A video that is offered, shown or rewarded.
    public static void Video(GameAnalyticsEvent what, object category, int worth, RewardType spot) => Send(what,
        Text(ad_id, MarketingConfig.ADS_PLACEMENT), Text(reward_category, category), Whole(reward_value, worth), Text(ad_location, spot), Cup, PlayTime, Arena, HighestArenaNumber, GameStage);

    public static GameAnalyticsParamsMixed Whole(GameAnalyticsParameterName name, int value) => new(ParameterValueType.intType, name.ToString(), value.ToString(CultureInfo.InvariantCulture));
    /// <summary>
    /// The invariant culture keeps the decimal point: 0.5 is written as "0.5" even where the
    /// system's language would put a comma.
    /// </summary>
    public static GameAnalyticsParamsMixed Real(GameAnalyticsParameterName name, float value) => new(ParameterValueType.floatType, name.ToString(), value.ToString(CultureInfo.InvariantCulture));
    /// <summary>
    /// Takes enums and numbers as well and sends them as strings, so a RewardType goes out by its
    /// member name. The value must not be null, because ToString is called on it.
    /// </summary>
    public static GameAnalyticsParamsMixed Text(GameAnalyticsParameterName name, object value) => new(ParameterValueType.stringType, name.ToString(), value.ToString()!);
}
