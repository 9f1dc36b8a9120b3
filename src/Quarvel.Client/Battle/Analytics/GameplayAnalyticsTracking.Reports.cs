/*
 * Builds and sends the reports of a decided battle from the counts in trackingData.
 * SendAnalyticEvents is the way in: it works out the match time, sends the reports common to all
 * battles, then the one for a bot or a live rival, and last those of special modes. Card counts
 * come through Played, which picks the server's lists or, during lessons, the local ones. These
 * hold units, so Plays and GetNumberOfCardUse turn them into times that a card was played.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Battle;

public sealed partial class GameplayAnalyticsTracking
{
    /// <summary>
    /// Result, Seconds and ManaBonus are built anew at each use, so gameState and matchTime must be
    /// set before a report reads them.
    /// </summary>
    private GameAnalyticsParamsMixed Result => Report.Text(match_result, trackingData.gameState);
    private GameAnalyticsParamsMixed Seconds => Report.Whole(match_time, trackingData.matchTime);
    private GameAnalyticsParamsMixed ManaBonus => Report.Whole(use_mana_bonus, trackingData.manaBonusUseCount);

    private static bool IsLearning => !Game.TutorialManager.TutorialOver;

    /// <summary>
    /// OnGameState stores the result before it calls this, and catches what this throws. An
    /// exception in one report therefore keeps the later ones from being sent.
    /// </summary>
    public void SendAnalyticEvents()
    {
        // Must come first, since Seconds reads it. Dividing by a float keeps the fraction until
        // the cast cuts it off: at 10 frames a second, frame 304 gives 305 / 10 = 30.5, so 30
        // seconds.
        trackingData.matchTime = (int)((Contexts.sharedInstance.game.gameFrame.value + 1) / (float)BattleConfigs.SERVER_FPS);
        Report.Send(GameAnalyticsEvent.general_end_game_screen);
        SendEvent_progress_match_end();
        SendEvent_battle_match_detail();
        var lessons = Game.TutorialManager;
        if (BattleSetup.Now.IsOffline && lessons.BattleCount == 1 && lessons.GetMode() != 0) LifetimeElement.Instance.LifetimeAnalyticsTracking.SendEvent_progress_tutorial_v1(3);
        if (BattleSetup.Now.IsAgainstBot) SendEvent_progress_bot_battle_end();
        else SendEvent_progress_pvp_battle_end();
        if (HeroCooldownLocalData.Now.GetHeroCooldownMode()) SendHeroUses();
        if (BattleSetup.Now.Mode == GameplayMode.BridgeOfDeath) SendSpecificEvent_BridgeOfDeath();
    }

    private void SendEvent_progress_match_end()
    {
        var (me, ended) = (Player.Me, EndBattleInfo.Last);
        // The server has settled ranked trophies by now, those of a lesson not yet.
        var trophies = me.trophy + (IsLearning ? ended.winTrophyValue : 0);
        // Works back to the trophies before the battle by taking off what the result brought. From
        // 530 after a win worth 30 it gets 500; a loss is subtracted the same way, so a value of
        // -20 turns 500 into 520. A draw changes nothing.
        var before = trophies - trackingData.gameState switch { GameState.Win => ended.winTrophyValue, GameState.Lose => ended.loseTrophyValue, _ => 0 };
        LogMessage.Log($"QVL 268 send old trophy {before} new trophy {trophies}");
        Report.Send(GameAnalyticsEvent.progress_match_end,
            Report.Opponent, Result, Seconds, Report.Whole(retreat_count, me.retreatCount), Report.Whole(user_old_cup, before), Report.Whole(user_cup, trophies), Report.PlayTime, Report.Arena,
            Report.MatchCount, Report.BattlesInMode, Report.Mode, Report.Gameplay, Report.HighestArenaNumber, Report.GameStage, Report.Score);
    }

    private void SendEvent_battle_match_detail()
    {
        // The three nested lists below are built from this one sequence, so the same position in
        // each speaks of the same card.
        var played = Played(true);
        Report.Send(GameAnalyticsEvent.battle_match_detail,
            Report.Cup, IsLearning ? Report.Whole(match_count, Game.TutorialManager.BattleCount) : Report.MatchCount, Report.Arena, Report.PlayTime,
            Report.Whole(count_use_card, GetNumberOfCardUse(played)), Result, Seconds,
            Nested(nested_card_id, played.Select(card => card.Key)), Nested(nested_card_level, played.Select(card => GetLevel(card.Key))),
            Nested(nested_count_use_card, played.Select(card => GetNumberOfCardUse(card.Key, card.Value))),
            Report.Mode, Report.Gameplay, Report.Opponent, ManaBonus, Report.GameStage, Report.Score);
    }

    private void SendEvent_progress_bot_battle_end()
    {
        var (rival, scores) = (BattleSetup.Now.Opponent, BattleSetup.Now.Scores);
        // A lesson's battle sends this report in addition to the bot report below, not in place of
        // it.
        if (IsLearning)
            Report.Send(GameAnalyticsEvent.progress_tutorial_battle, Report.Text(tutorial_bot_name, rival.username ?? ""), Report.Text(type, "End"),
                Report.Whole(tutorial_bot_battle_index, Game.TutorialManager.BattleCount), Report.Cup, Result, Seconds);
        Report.Send(GameAnalyticsEvent.progress_bot_battle_end,
            Report.Cup, Report.PlayerLevel, Report.Real(user_deck_score, scores.myScore), Report.Whole(user_count_use_card, GetNumberOfCardUse(Played(true))),
            Report.Whole(bot_cup, rival.trophy), Report.Whole(bot_level, rival.GetCurrentLevel().level), Report.Real(bot_deck_score, scores.rivalScore),
            Report.Whole(bot_count_use_card, GetNumberOfCardUse(Played(false))),
            Report.Arena, Result, Seconds, Report.Mode, Report.Gameplay, Report.HighestArenaNumber, Report.BattlesInMode, Report.GameStage, Report.Score);
        LogMessage.Log($"QVL 268: bot end user deck score {scores.myScore} !!! opponent deck score {scores.rivalScore} ");
    }

    private void SendEvent_progress_pvp_battle_end()
    {
        // The player's figures come from Player.Me and the rival's from the battle's setup, so
        // that both sides are reported with matching measures.
        var (me, rival, scores) = (Player.Me, BattleSetup.Now.Opponent, BattleSetup.Now.Scores);
        Report.Send(GameAnalyticsEvent.progress_pvp_battle_end,
            Report.Cup, Report.PlayerLevel, Report.Real(user_deck_score, scores.myScore), Report.Whole(user_match_count, me.GetMatchCount()), Report.PlayTime,
            Report.Whole(user_count_use_card, GetNumberOfCardUse(Played(true))), Report.Whole(user_spent_gem, me.gemSpent), Report.Whole(user_spent_gold, me.goldSpent),
            Report.Arena, Result, Seconds,
            Report.Whole(rival_cup, rival.trophy), Report.Whole(rival_level, rival.GetCurrentLevel().level), Report.Real(rival_deck_score, scores.rivalScore),
            Report.Whole(rival_match_count, rival.GetMatchCount()), Report.Whole(rival_play_time, rival.GetTimePlay()),
            Report.Whole(rival_count_use_card, GetNumberOfCardUse(Played(false))), Report.Whole(rival_spent_gem, rival.gemSpent), Report.Whole(rival_spent_gold, rival.goldSpent),
            Report.Mode, Report.Gameplay, Report.HighestArenaNumber, Report.BattlesInMode, Report.GameStage, Report.Score);
        LogMessage.Log($"QVL 268: pvp end user deck score {scores.myScore} !!! opponent deck score {scores.rivalScore} ");
    }

    private static void SendHeroUses()
    {
        // These counts are kept outside trackingData, but ResetData clears them along with it, so
        // they start together.
        var uses = HeroCooldownLocalData.Now;
        Report.Send(GameAnalyticsEvent.batte_hero_cooldown_mode, Report.Whole(use_hero_cooldown, uses.heroUseCount), Report.Whole(use_skill_cooldown, uses.skillUseCount),
            Report.Arena, Report.Cup, Report.PlayTime, Report.PlayerLevel, Report.Real(user_deck_score, BattleSetup.Now.Scores.myScore), Report.GameStage);
        LogMessage.Log("heroUseCount: " + uses.heroUseCount);
        LogMessage.Log("skillUseCount: " + uses.skillUseCount);
    }

    private void SendSpecificEvent_BridgeOfDeath()
    {
        // Takes the server's lists directly, without the choice that Played makes for lessons.
        var (played, hits) = (ServerCardUse(true), trackingData.crystalArcanaHitCount);
        // Made into an array so that the sum and the nested list below share one calculation.
        var uses = played.Select(card => GetNumberOfCardUse(card.Key, card.Value)).ToArray();
        // Teams are 0 and 1, so 1 - Team is the rival's index: for team 1 it gives 0.
        Report.Send(GameAnalyticsEvent.battle_mode_bridge_of_death,
            Report.Cup, Report.Arena, Report.PlayTime, Report.Whole(user_count_use_card, uses.Sum()), Result, Seconds,
            Report.Whole(user_building_hit, hits[BattleSetup.Now.Team]), Report.Whole(rival_building_hit, hits[1 - BattleSetup.Now.Team]),
            Nested(nested_card_id, played.Select(card => card.Key)), Nested(nested_count_use_card, uses),
            Report.Mode, Report.Opponent, ManaBonus, Report.GameStage);
    }

    /// `how`: "Success" once it was opened, "Skip" when it was left behind.
    public static void SendEvent_core_pack_end_game(string how)
    {
        // Without reward data the id becomes -1, which Clamp raises to 0; an id above
        // DualMagicalPack is lowered to it. The name that is sent thus stays within that range.
        var pack = (CardPackType)Math.Clamp(EndBattleInfo.Last.winRewardData?.packId ?? -1, 0, (int)CardPackType.DualMagicalPack);
        Report.Send(GameAnalyticsEvent.core_pack_end_game, Report.Text(pack_name, pack), Report.Text(result, how), Report.Whole(database_version, ServerLine.Now.Version),
            Report.Mode, Report.Gameplay, Report.HighestArenaNumber, Report.Arena, Report.GameStage, Report.Score);
        LogMessage.Log("QVL 268 open card pack success " + pack);
    }

    public static void SendEvent_core_skip_chest() => Report.Send(GameAnalyticsEvent.core_skip_chest,
        Report.Text(pack_name, (CardPackType)(EndBattleInfo.Last.winRewardData?.packId ?? -1)), Report.Cup, Report.PlayTime, Report.Arena, Report.GameStage);

    /// Units of each card that a team played. Servers don't see the battles of lessons.
    private IReadOnlyCollection<KeyValuePair<int, int>> Played(bool isMyTeam) =>
        !IsLearning ? ServerCardUse(isMyTeam) : isMyTeam ? trackingData.offlineUserCardUse : trackingData.offlineBotCardUse;

    /// <summary>
    /// Pairs each card with the units at the same index. Zip stops at the shorter array, so a
    /// surplus on either side is dropped, and the empty arrays that trackingData starts with give
    /// no pairs. A card listed twice stays as two pairs.
    /// </summary>
    private KeyValuePair<int, int>[] ServerCardUse(bool isMyTeam) => [.. GetListCardID(isMyTeam).Zip(GetListTroopUse(isMyTeam), KeyValuePair.Create)];

    /// <summary>
    /// Team 0's list is the right one exactly when IsMyTeam(0) equals the side asked for. If the
    /// player is team 1, IsMyTeam(0) is false: asking for his own cards gives team 1's list, and
    /// asking for the rival's gives team 0's.
    /// </summary>
    public int[] GetListCardID(bool isMyTeam) => Game.IsMyTeam(0) == isMyTeam ? trackingData.listCardID_team0 : trackingData.listCardID_team1;
    /// <summary>
    /// Has to choose by the same test as GetListCardID, or ServerCardUse would pair one team's
    /// cards with the other's units.
    /// </summary>
    public int[] GetListTroopUse(bool isMyTeam) => Game.IsMyTeam(0) == isMyTeam ? trackingData.listCardUse_team0 : trackingData.listCardUse_team1;

    /// A card can bring several units; heroes are counted one by one while they need a rest.
    private static int GetNumberOfCardUse(int cardID, int troopQuantity) =>
        cardID is >= 0 and < 1000 && HeroCooldownLocalData.Now.GetHeroCooldownMode() ? troopQuantity : Plays(cardID, troopQuantity);

    /// <summary>
    /// Totals go straight to Plays, without the rule for heroes in the overload above.
    /// </summary>
    private static int GetNumberOfCardUse(IEnumerable<KeyValuePair<int, int>> played) => played.Sum(card => Plays(card.Key, card.Value));

    /// <summary>
    /// Divides the units by how many one play brings: 12 units of a card with a Count of 4 are 3
    /// plays. The division drops the remainder, so 7 units at a Count of 3 give 2. Lamps, halls and
    /// cards without a row give 0, as does a Count of 0, which would otherwise be divided by.
    /// </summary>
    private static int Plays(int cardID, int units) =>
        cardID is not (Fixtures.Lamp or Fixtures.Hall) && Game.CardManager.GetCardConfigData(cardID, false) is { Count: > 0 } row ? units / row.Count : 0;

    /// Units without a card of their own are as good as the hero.
    private static int GetLevel(int cardID)
    {
        var cards = Game.CardManager;
        return cards.GetCardLevel(cards.IsCardOwned(cardID) ? cardID : cards.CurrentDeck.HeroId);
    }

    /// <summary>
    /// Packs a list into one text value, since a parameter holds a single value: 12, 7 and 30
    /// become "12_7_30".
    /// </summary>
    private static GameAnalyticsParamsMixed Nested(GameAnalyticsParameterName name, IEnumerable<int> values) => Report.Text(name, string.Join('_', values));
}
