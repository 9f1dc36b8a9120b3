/*
 * Checks the rules by which players and cards advance: upgrades, experience, trophies, arenas, the
 * reward road, seasons and the choice of opponents. The tests share one set of sheets and one
 * GameRules, and change only cards and decks they have made themselves. Many expected values are
 * read from the sheets, so a changed number there need not break a test, while thresholds written
 * here as literals must be changed along with the sheets.
 */
namespace Quarvel.Rules.Tests;

public class ProgressTests
{
    private static readonly GameSheets Sheets = new();
    private static readonly SheetConfigManager Config = new(Sheets);
    private static readonly GameRules Rules = new(Sheets, Config);

    [Fact]
    public void A_card_grows_with_its_copies()
    {
        var card = new InventoryCard(1000, 1, 3);
        var price = Rules.Upgrades.PriceOf(card)!;

        Rules.Upgrades.Upgrade(card, price);

        Assert.Equal((2, 3 - price.duplicationRequire), (card.Level, card.Numb));
        // What is left of the three copies does not pay for level 3, and at the highest level even
        // 9999 copies find no price.
        Assert.Null(Rules.Upgrades.PriceOf(card));
        Assert.Null(Rules.Upgrades.PriceOf(new(1000, (byte)Config.constantSearchValueHelper.Unitmaxlevel, 9999)));
    }

    [Fact]
    public void Experience_can_lift_a_player_several_levels_but_not_above_the_last()
    {
        var levels = Config.GetCastleConfigDatas();

        // One point completes level 1, the next row's full amount completes level 2, and 7 remain
        // at level 3. Row 0 belongs to level 1.
        var (level, exp, reached) = Rules.Upgrades.AddExperience(1, levels[0].Expfornextlv - 1, 1 + levels[1].Expfornextlv + 7);
        Assert.Equal((3, 7), (level, exp));
        Assert.Equal([2, 3], reached.Select(row => row.Level));

        // At the last level experience stays at 0 instead of piling up.
        Assert.Equal((levels.Length, 0), (Rules.Upgrades.AddExperience(levels.Length - 1, 0, 1_000_000).Level, Rules.Upgrades.AddExperience(levels.Length, 0, 5).Exp));
    }

    /// <summary>
    /// The difference picks the row, but the trophies can overrule it: at 299 a defeat costs
    /// nothing, and at 3001 an equal opponent is treated like a weaker one, in victory and defeat
    /// alike.
    /// </summary>
    [Theory]
    [InlineData(BattleResult.Win, 0, 500, "equal")]
    [InlineData(BattleResult.Win, -80, 500, "weaker")]
    [InlineData(BattleResult.Win, 80, 500, "stronger")]
    [InlineData(BattleResult.Lose, 0, 500, "equal")]
    [InlineData(BattleResult.Lose, 0, 299, "nothing")]
    [InlineData(BattleResult.Draw, 0, 500, "nothing")]
    [InlineData(BattleResult.Win, 0, 3001, "weaker")]
    [InlineData(BattleResult.Lose, 0, 3001, "weaker")]
    public void Trophies_follow_the_scores(BattleResult result, float difference, int trophies, string opponent)
    {
        // The sheet goes from the weakest to the strongest.
        var rewards = Sheets.Get<TrophyRewardConfig>().dataArray.Where(row => row.Iswinning == (result == BattleResult.Win))
            .OrderBy(row => row.Scoredifferencerange[0]).Select(row => row.Trophyreward).ToArray();
        var change = opponent switch { "weaker" => rewards[0], "equal" => rewards[1], "stronger" => rewards[2], _ => 0 };
        Assert.Equal(change, Rules.Trophies.GetChange(result, difference, trophies));
    }

    /// <summary>
    /// 90 is the first number of trophies in arena 2, and a number far beyond the table still gives
    /// arena 10.
    /// </summary>
    [Fact]
    public void Three_tutorial_wins_lead_out_of_the_first_arena() =>
        Assert.Equal([1, 1, 2, 10], new[] { 0, 89, 90, 99999 }.Select(Rules.Trophies.GetArena));

    [Fact]
    public void The_road_is_taken_step_by_step()
    {
        var choice = Sheets.Get<RoadmapRewardConfig>().dataArray.First(row => row.Rewardidoptions.Length > 1);

        // One trophy too few gives no step, and neither does a step whose predecessor was not
        // taken, whatever the trophies.
        Assert.Null(Rules.Road.GetNext(choice.Id, choice.Id - 1, choice.Trophy - 1));
        Assert.Null(Rules.Road.GetNext(choice.Id, choice.Id - 2, 9999));
        // The row offers several rewards, so any one of its options is accepted.
        Assert.Contains(Rules.Road.GetReward(Rules.Road.GetNext(choice.Id, choice.Id - 1, choice.Trophy)!).Id, choice.Rewardidoptions);
    }

    [Fact]
    public void A_new_season_takes_half_of_what_lies_above_the_threshold()
    {
        // Only the part above 1000 is halved: 2000 becomes 1000 + 1000 / 2 = 1500. The way back
        // doubles it again.
        Assert.Equal([999, 1000, 1500], new[] { 999, 1000, 2000 }.Select(Rules.Seasons.GetTrophiesInNewSeason));
        Assert.Equal(2000, Rules.Seasons.GetTrophyBeforeDowngrade(1500));
    }

    [Fact]
    public void A_bot_gets_levels_that_suit_the_player()
    {
        DeckData Deck(int level) => new(new CardData(0, Math.Max(level, 6)), [.. Config.constantSearchValueHelper.Defaultcardids.Select(id => new CardData(id, level))]);
        // One bot starts too strong and the other too weak, so the fitting has to work in both
        // directions.
        foreach (var (bot, player) in new[] { (Deck(12), Deck(7)), (Deck(4), Deck(9)) })
        {
            Rules.Opponents.FitLevels(bot, player);
            Assert.True(Opponents.CanMeet(Opponents.GetLevels(bot), Opponents.GetLevels(player)));
        }
        Assert.Equal(AIDeckSetupType.ToWinUser, Opponents.GetBotIntention(3));
        Assert.Equal(AIDeckSetupType.ToLoseUser, Opponents.GetBotIntention(2));
    }

    /// <summary>
    /// From step 1 a quick, full victory skips to 3, but from step 2 it also ends at 3. In arena 3
    /// a hall of 0.6 leaves the step as it is, in arena 4 a hall of 0.5 is enough to rise. A hall
    /// of 0 stands for a defeat here and leads one step down.
    /// </summary>
    [Theory]
    [InlineData(2, 3, 1, 120, 3)]
    [InlineData(1, 3, 1, 50, 3)]
    [InlineData(2, 3, 1, 50, 3)]
    [InlineData(2, 3, 0.6f, 50, 2)]
    [InlineData(2, 4, 0.5f, 120, 3)]
    [InlineData(2, 4, 0.1f, 120, 2)]
    [InlineData(2, 4, 0, 120, 1)]
    public void Who_wins_without_danger_meets_somebody_better_the_sooner_the_quicker_and_after_the_first_arenas_a_clear_victory_is_enough(int step, int arena, float hall, int seconds, int next) =>
        Assert.Equal(next, Opponents.GetNextStep(step, hall > 0 ? BattleResult.Win : BattleResult.Lose, hall, seconds, arena));
}
