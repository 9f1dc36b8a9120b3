/*
 * Checks how quests are dealt, advanced, paid and exchanged. QuestRules works on a QuestLog that
 * it changes in place, and the time is passed in with each call, so a test walks through days by
 * adding to a fixed noon. Rules and log are new for each test, the sheets are shared. The last
 * test does the same for GiantQuest, which keeps its state in UserCasualModeData.
 */
namespace Quarvel.Rules.Tests;

public class QuestTests
{
    private static readonly DateTime Tuesday = new(2026, 12, 22, 12, 0, 0, DateTimeKind.Utc);
    private static readonly GameSheets Sheets = new();
    private static readonly SheetConfigManager Config = new(Sheets);

    private readonly QuestRules rules = new(Config, Sheets.Get<QuestConfig>().dataArray);
    private readonly QuestLog log = new();

    [Fact]
    public void Midnight_exchanges_only_what_was_not_begun()
    {
        rules.Update(log, 1, 1, Tuesday);
        // These are the log's own objects, not copies, so setting progress on one changes the log.
        var (begun, untouched) = (Short()[0], Short()[1]);
        begun.progress = 1;

        // Noon plus 11 hours is still the same day and changes nothing, while plus 12 is midnight.
        rules.Update(log, 1, 1, Tuesday.AddHours(11));
        Assert.Equal([begun, untouched], Short());
        rules.Update(log, 1, 1, Tuesday.AddHours(12));

        Assert.Contains(begun, Short());
        // Compares ids, since a new object for the same quest would also be no exchange.
        Assert.DoesNotContain(Short(), quest => quest.Id == untouched.Id);
        Assert.Equal(2, Short().Count);
    }

    /// <summary>
    /// Levels 1, 3 and 5 open two, three and four places. At level 9 nothing is locked, so the list
    /// is empty.
    /// </summary>
    [Theory]
    [InlineData(1, 2, new[] { 3, 5 })]
    [InlineData(3, 3, new[] { 5 })]
    [InlineData(9, 4, new int[0])]
    public void A_locked_place_names_the_level_that_opens_it(int level, int places, int[] opensAt)
    {
        Assert.Equal(places, rules.GetPlaces(level));
        Assert.Equal(opensAt, rules.GetLevelsOfLockedPlaces(level));
    }

    [Fact]
    public void A_finished_quest_pays_once_and_leaves_its_place_free_until_midnight()
    {
        rules.Update(log, 1, 1, Tuesday);
        var quest = Short()[0];
        // An unfinished quest pays nothing, so the claim returns null.
        Assert.Null(rules.Claim(log, quest.Id));
        (quest.progress, quest.status) = (Row(quest).Targetquantity, QuestState.Complete);

        Assert.True(rules.Claim(log, quest.Id) is { Quantity: > 0 });
        Assert.Null(rules.Claim(log, quest.Id));
        // An ordinary update on the same day must not fill the place of the paid quest, otherwise
        // a player could earn without end. Only the refill does that, and a second one reports
        // false.
        rules.Update(log, 1, 1, Tuesday);
        Assert.Single(Short());

        Assert.True(rules.Refill(log, 1, 1));
        Assert.False(rules.Refill(log, 1, 1));
        // Level 3 has a third place, which is filled at once without waiting for midnight.
        rules.Update(log, 3, 1, Tuesday);
        Assert.Equal(3, Short().Count);
    }

    [Fact]
    public void There_is_one_long_quest_and_one_event_a_week()
    {
        for (var day = 0; day < 60; day++)
        {
            rules.Update(log, 5, 10, Tuesday.AddDays(day));
            Assert.Single(log.Quests, quest => Row(quest).QUESTTYPE == QuestType.LongTerm);
            Assert.DoesNotContain(log.Quests, quest => Row(quest).TRIGGERTYPE == TriggerType.PurchaseGem1);
            // Single fails on none as well as on two, so the old event must go on the very day the
            // new one comes.
            var happening = Assert.Single(log.Quests, quest => Row(quest).QUESTTYPE == QuestType.EventQuest);
            Assert.Equal(DayOfWeek.Monday, DateTimeOffset.FromUnixTimeSeconds(happening.EndEpochTime).DayOfWeek);
            Assert.NotNull(happening.rewardData);
        }
    }

    [Fact]
    public void No_long_quest_and_no_event_follows_itself()
    {
        int[] last = [];
        for (var week = 0; week < 50; week++)
        {
            rules.Update(log, 5, 1, Tuesday.AddDays(week * 7));
            int[] now = [.. log.Quests.FindAll(quest => Row(quest).QUESTTYPE is QuestType.LongTerm or QuestType.EventQuest).Select(quest => quest.Id)];
            // Both ids must be new each week. In the first week the list of the last ones is
            // empty, so both count.
            Assert.Equal(2, now.Except(last).Count());
            last = now;
            // Taken out by hand so that the next update has to deal another, which must differ
            // although the old one is no longer in the log.
            log.Quests.RemoveAll(quest => Row(quest).QUESTTYPE == QuestType.LongTerm);
        }
    }

    [Fact]
    public void A_battle_advances_the_quests_that_ask_for_what_was_played()
    {
        DeckData Deck() => new(Config.constantSearchValueHelper);
        var battle = new BattleHost(new(Config, GameplayMode.BridgeOfDeath, 2000, Deck(), Deck())).Simulator;
        // Has to exist before the event is published, or it would not hear of the spawned troop.
        var statistics = new GamePlayStatisticModule(battle, SilentLog.Instance);
        battle.eventBus.Publish(new SpawnTroopEvent(1000, 0, TroopType.Troop, Rarity.Common, 3));
        // One quest for each row of the sheet, so a trigger that advances wrongly shows up as
        // well.
        log.Quests = [.. Sheets.Get<QuestConfig>().dataArray.Select(row => new QuestDataModel { Id = row.Id })];

        rules.CountBattle(log, rules.GetDeeds(statistics, 0, hasWon: true));

        TriggerType[] counted =
        [
            TriggerType.PlayCommon, TriggerType.PlayTroop, TriggerType.PlayLessThanMana, TriggerType.PlayWithManaAt, TriggerType.PlayCardWithId,
            TriggerType.WinBattle, TriggerType.WinBattleWithCardId, TriggerType.WinBattleWithTwoCardIds, TriggerType.LetsBattle,
        ];
        // Order sorts by the value of the enum, so the list above has to keep that order.
        Assert.Equal(counted, log.Quests.Where(quest => quest.progress > 0).Select(quest => Row(quest).TRIGGERTYPE).Distinct().Order());
    }

    [Fact]
    public void The_giant_eats_what_a_mode_has_and_pays_once()
    {
        var giant = new GiantQuest(Config.constantSearchValueHelper, new(Sheets.Get<SeasonConfig>().dataArray));
        var quest = new UserCasualModeData();
        giant.Renew(quest, 1, Tuesday);

        // One mode feeds the giant five times, then its wins bring 0 until the renewal 24 hours
        // after the start.
        Assert.Equal([1, 1, 1, 1, 1, 0], Enumerable.Range(0, 6).Select(_ => giant.Win(quest, GameplayMode.FogOfWar)));
        Assert.False(giant.Claim(quest));
        giant.Renew(quest, 1, Tuesday.AddHours(24));
        Assert.Equal(1, giant.Win(quest, GameplayMode.FogOfWar));
        // The giant's time is over after 48 hours, but a full one that was not yet claimed stays,
        // so the reward can still be fetched at 54. Once claimed, it is kept at 47 hours and
        // emptied at 48.
        giant.Renew(quest, 1, Tuesday.AddHours(54));
        Assert.Equal((true, false), (giant.Claim(quest), giant.Claim(quest)));
        giant.Renew(quest, 1, Tuesday.AddHours(47));
        Assert.Equal(6, quest.RewardProgress);
        giant.Renew(quest, 1, Tuesday.AddHours(48));
        Assert.Equal((0, 0), (quest.RewardProgress, quest.RewardState));
    }

    private static QuestConfigData Row(QuestDataModel quest) => Sheets.Get<QuestConfig>().dataArray.First(row => row.Id == quest.Id);
    private List<QuestDataModel> Short() => log.Quests.FindAll(quest => Row(quest).QUESTTYPE is QuestType.ShortTerm or QuestType.ShortTermOneTime);
}
