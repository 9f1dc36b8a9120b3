using Quarvel.Client.App;
using Quarvel.Client.Platform;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Online;

/// What analytics hears when a match begins.
internal static class MatchReports
{
    public static void MatchStart() => Report.Send(GameAnalyticsEvent.progress_match_start,
        Report.Cup, Report.Opponent, Report.Arena, Report.PlayTime, Report.MatchCount, Report.BattlesInMode, Report.Mode, Report.Gameplay, Report.HighestArenaNumber, Report.GameStage, Report.Score);

    public static void BattleStart()
    {
        var (rival, isBot) = (BattleSetup.Now.Opponent, BattleSetup.Now.IsAgainstBot);
        Report.Send(isBot ? GameAnalyticsEvent.progress_bot_battle_start : GameAnalyticsEvent.progress_pvp_battle_start,
            Report.Cup, Report.PlayerLevel, Report.Real(user_deck_score, BattleSetup.Now.Scores.myScore), Report.Arena,
            Report.Whole(isBot ? bot_cup : rival_cup, rival.trophy), Report.Whole(isBot ? bot_level : rival_level, rival.GetCurrentLevel().level),
            Report.Real(isBot ? bot_deck_score : rival_deck_score, BattleSetup.Now.Scores.rivalScore), Report.Whole(find_match_time, GameDataTemp.GetFindRivalTime()),
            Report.Mode, Report.Gameplay, Report.HighestArenaNumber, Report.BattlesInMode, Report.GameStage, Report.Score);
        if (!ShopAnalyticsLocalData.Now.GetFirstMatchAfterPurchased()) return;
        ShopAnalyticsLocalData.Now.SetFirstMatchAfterPurchased(0);
        Report.Send(GameAnalyticsEvent.shop_first_match_after_purchased, Report.Cup, Report.Whole(database_version, ServerLine.Now.Version),
            Report.PlayTime, Report.MatchCount, Report.Mode, Report.Gameplay, Report.Arena, Report.HighestArenaNumber, Report.Opponent, Report.GameStage);
    }
}
