/*
 * Feeds small hand-made rows to the two helpers that bots use, one for places to deploy and one
 * for counter values and levels, and checks how rows are merged, summed or replaced by defaults.
 * The last test runs on the real sheets instead, where both helpers have to agree on one deck. Two
 * made-up groups are shared by the tests, and the expected sums follow from who is in them.
 */
namespace Quarvel.Simulation.Tests;

public class BotSheetTests
{
    private const int Tanks = 500000;
    private const int Archers = 500001;

    /// <summary>
    /// Card 1 is in both groups, card 2 only in Tanks and card 3 only in Archers.
    /// </summary>
    private static readonly AITargetGroupConfigData[] groups =
        [new() { Groupid = Tanks, Cardids = [1, 2] }, new() { Groupid = Archers, Cardids = [3, 1] }];

    [Fact]
    public void Neighbouring_rows_of_one_option_are_one_position_with_more_bonuses()
    {
        // Priority repeats the option, so the priorities in the result tell which rows came
        // through.
        AIPositionScoreData Row(int id, AIPlayStyle style, int option, int bonus = -1) => new()
        {
            Id = id, AIPLAYSTYLE = style, Spawnoption = option, Priority = option, Combobonuswhendeploywith = bonus, Offsetfrompos = [1, 2, 3],
        };
        // Card 1 gets rows through both of its groups and one under its own id. The first two
        // share option 1 and melt into one position with bonuses 7 and 8. Style `both` puts option
        // 2 into both lists, hence 1, 2, 3 for offence and only 2 for defence.
        var positions = new AIPositionScoreSearchHelper(
            [Row(Tanks, AIPlayStyle.offensive, 1, 7), Row(Tanks, AIPlayStyle.offensive, 1, 8), Row(Archers, AIPlayStyle.both, 2), Row(1, AIPlayStyle.offensive, 3)],
            groups);

        var card = Assert.Single(positions.GetAIDeckData([1]));
        Assert.Equal([1, 2, 3], card.preferOffensivePosList.Select(position => position.priority));
        Assert.Equal([2], card.preferDefensivePosList.Select(position => position.priority));
        Assert.Equal([7, 8], card.preferOffensivePosList[0].comboBonuses.Select(bonus => bonus.cardId));
        Assert.Single(card.preferOffensivePosList[0].offsetList!);
    }

    [Fact]
    public void Cards_counter_each_other_as_their_groups_do()
    {
        var values = Values([new() { Groupid = Tanks, Countervalues = [5, 3] }, new() { Groupid = Archers, Countervalues = [0, 2] }]);

        // Card 2 is only in Tanks, so one number counts: the first value in the row of Tanks.
        Assert.Equal(5, values.GetCounterValue(2, 2));
        // Card 1 is in both groups, so everything adds up.
        Assert.Equal(5 + 3 + 0 + 2, values.GetCounterValue(1, 1));
        // Card 9 is in no group and adds nothing, rather than failing.
        Assert.Equal(0, values.GetCounterValue(9, 1));
    }

    [Fact]
    public void An_arena_without_bots_or_levels_still_gets_an_answer()
    {
        var values = Values([]);

        Assert.Equal(AIBotId.AggressiveBot, values.GetRandomBotId(AIDeckSetupType.HaveMinLevel, 2, 3, 180));
        // With no rows for the arena, the level comes from the delegate that `Values` passes,
        // which says 9 for each rarity.
        Assert.Equal(9, values.GetDefaultLevel(Rarity.Legendary, 4));
        Assert.Equal(1, values.GetCastleLevel(4));
    }

    [Fact]
    public void The_strongest_deck_beats_the_players()
    {
        var config = new SheetConfigManager();
        var player = new DeckData(config.GetConstantsConfigData());
        var userDeck = AIValueSearchHelper.GetUserCardIdList(player);

        var strongest = config.aIValueSearchHelper.GetStrongestAIDeck(player, 1);

        // Breaking even is not enough, the sum has to be above 0.
        Assert.True(config.aIValueSearchHelper.CalculateDeckCounterValue(strongest, userDeck) > 0);
        Assert.Equal(8, config.aiPositionScoreSearchHelper.GetAIDeckData(strongest).Count);
    }

    private static AIValueSearchHelper Values(AICounterConfigData[] counters) =>
        new(counters, [], [], [], groups.ToDictionary(group => group.Groupid), _ => 9);
}
