/*
 * Builds the analytics events for the start of a match and of its battle. The small properties
 * read CacheTool each time they are used, so the match data has to be in place before MatchStart
 * or BattleStart is called. Both methods only gather values and hand them to Report. BattleStart
 * also clears a flag in the shop's local data.
 */
using System.Globalization;
using Quarvel.Client.App;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Online;

/// What analytics hears when a match begins.
internal static class MatchReports
{
    private static GameAnalyticsParamsMixed Opponent => Report.Text(match_type, CacheTool.isOpponentBot ? bot : user);
    private static GameAnalyticsParamsMixed Mode => Report.Text(game_mode, CacheTool.GameMode);
    private static GameAnalyticsParamsMixed Gameplay => Report.Text(gameplay_mode, CacheTool.GameplayMode);
    private static GameAnalyticsParamsMixed Score => Report.Text(gameplay_score_mode, CacheTool.GameplayScoreMode);
    private static GameAnalyticsParamsMixed BattlesInMode => Report.Whole(mode_count, CacheTool.myData.GetMatchCountByGameplayMode());

    public static void MatchStart() => Report.Send(GameAnalyticsEvent.progress_match_start,
        Report.Cup, Opponent, Report.Arena, Report.PlayTime, Report.MatchCount, BattlesInMode, Mode, Gameplay, Report.HighestArena, Report.GameStage, Score);

    public static void BattleStart()
    {
        // One flag picks the event and the names of the opponent's values together. Against a bot,
        // a trophy count of 300 is sent as bot_cup in progress_bot_battle_start; against a player,
        // as rival_cup in progress_pvp_battle_start.
        var (rival, isBot) = (CacheTool.opponentData, CacheTool.isOpponentBot);
        Report.Send(isBot ? GameAnalyticsEvent.progress_bot_battle_start : GameAnalyticsEvent.progress_pvp_battle_start,
            Report.Cup, Report.PlayerLevel, Decks(user_deck_score, CacheTool.userScoreLocalData.myScore), Report.Arena,
            Report.Whole(isBot ? bot_cup : rival_cup, rival.trophy), Report.Whole(isBot ? bot_level : rival_level, rival.GetCurrentLevel().level),
            Decks(isBot ? bot_deck_score : rival_deck_score, CacheTool.userScoreLocalData.rivalScore), Report.Whole(find_match_time, GameDataTemp.GetFindRivalTime()),
            Mode, Gameplay, Report.HighestArena, BattlesInMode, Report.GameStage, Score);
        if (!CacheTool.shopAnalyticsLocalData.GetFirstMatchAfterPurchased()) return;
        // Cleared before sending, so the event goes out once for each time the flag is set; the
        // next battle returns at the check above.
        CacheTool.shopAnalyticsLocalData.SetFirstMatchAfterPurchased(0);
        Report.Send(GameAnalyticsEvent.shop_first_match_after_purchased, Report.Cup, Report.Whole(database_version, CacheTool.serverVersionInt),
            Report.PlayTime, Report.MatchCount, Mode, Gameplay, Report.Arena, Report.HighestArena, Opponent, Report.GameStage);
    }

    /// <summary>
    /// The invariant culture keeps the decimal point: 12.5 is sent as "12.5" on a device whose
    /// language would write "12,5".
    /// </summary>
    private static GameAnalyticsParamsMixed Decks(GameAnalyticsParameterName name, float score) =>
        new(ParameterValueType.floatType, name.ToString(), score.ToString(CultureInfo.InvariantCulture));
}
