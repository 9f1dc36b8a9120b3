/*
 * Checks how quests advance, pay out and are replaced. The constructor leaves the account with a
 * single known quest, and tests add or swap quests in the record before they claim them through
 * `QuestReward`. Progress comes either from real requests, such as card upgrades, or is set by
 * hand where battles would be needed. Ids and targets refer to rows of the `QuestConfig` sheet.
 */
using Quarvel.Simulation;

namespace Quarvel.Tests.Economy;

public class QuestTests
{
    /// <summary>
    /// Row ids in the quest sheet, not amounts.
    /// </summary>
    private const int UpgradeCards = 51, WinThreeBattles = 35;

    /// <summary>
    /// The purse starts with exactly this many gems, enough for one refill and no second.
    /// </summary>
    private static readonly int Refill = TestAccount.Data.Constants.Gemcosttorefillquests;

    private readonly TestAccount account = new() { Record = { Purse = { Gold = 5000, Gems = Refill } } };

    public QuestTests()
    {
        // Asked before the list is replaced, so that the quests this request brings do not mix
        // with the one under test.
        account.Ask(new(OperationsCode.Quest));
        account.Record.Quests.Quests = [Quest(UpgradeCards, new() { rewardType = RewardType.Gem, rewardQuantity = 10 })];
    }

    [Fact]
    public void What_the_player_does_finishes_a_quest_and_it_pays_once()
    {
        // Upgrades as many different cards as the sheet demands, so the last turn of the loop
        // completes the quest.
        foreach (var card in account.Record.Cards.Skip(1).Take(Array.Find(TestAccount.Data.Sheets.Get<QuestConfig>().dataArray, row => row.Id == UpgradeCards)!.Targetquantity))
        {
            // Before each upgrade the quest is still unfinished, and a claim must fail.
            Assert.Equal(ErrorCode.InvalidRequest, account.Refused(Claim(UpgradeCards)));
            // Enough copies for the upgrade, so that only the quest is being tested.
            card.Numb = 100;
            var told = account.Ask(new(OperationsCode.UpgradeCard) { [ParameterCode.IdCard] = card.CardId });
            // The quest list is sent exactly when this upgrade completed the quest, and not for
            // mere progress.
            Assert.Equal(account.Record.Quests.Quests[0].status == QuestState.Complete, Array.Exists(told, message => message.Operation == OperationsCode.Quest));
        }
        Assert.Equal(UpgradeCards, account.Ask(Claim(UpgradeCards))[0].Int(ParameterCode.QuestId));
        Assert.Equal(Refill + 10, account.Record.Purse.Gems);
        Assert.Equal(ErrorCode.InvalidRequest, account.Refused(Claim(UpgradeCards)));
    }

    [Fact]
    public void A_pack_follows_its_confirmation_and_is_shown_again()
    {
        // Stands for three won battles, since the test fights none.
        var quest = Quest(WinThreeBattles, new() { rewardType = RewardType.Pack, rewardId = 1, rewardQuantity = 1 });
        (quest.progress, quest.status) = (3, QuestState.Complete);
        account.Record.Quests.Quests.Add(quest);
        Assert.Equal([OperationsCode.QuestReward, OperationsCode.OpenLootBox], account.Ask(Claim(WinThreeBattles)).Take(2).Select(answer => answer.Operation));
        // The quest is already paid, so the repeat shows the pack without a new confirmation.
        Assert.Equal(OperationsCode.OpenLootBox, Assert.Single(account.Ask(Claim(WinThreeBattles))).Operation);
    }

    [Fact]
    public void With_a_long_quests_reward_comes_the_next_one()
    {
        const int winForty = 53;
        var quest = Quest(winForty, new() { rewardType = RewardType.Gold, rewardQuantity = 100 });
        // The status alone makes it claimable here; the progress is left untouched.
        quest.status = QuestState.Complete;
        account.Record.Quests.Quests = [quest];
        var told = Array.Find(account.Ask(Claim(winForty)), answer => answer.Operation == OperationsCode.Quest)!;
        var sheet = new GameSheets().Get<QuestConfig>().dataArray;
        // Exactly one long quest must be in the list: none would mean that no successor came, two
        // that the claimed one stayed.
        Assert.Single(RecordJson.Read<List<QuestDataModel>>(told.Text(ParameterCode.Quest))!, one => Array.Find(sheet, row => row.Id == one.Id)!.QUESTTYPE == QuestType.LongTerm);
    }

    [Fact]
    public void Free_places_are_filled_for_gems_before_midnight_and_for_nothing_after()
    {
        var count = account.Ask(new(OperationsCode.BuyQuest))[0].Text(ParameterCode.Quest).Split("Id").Length;
        Assert.True(count > 2);
        // The single refill in the purse is spent.
        Assert.Equal(0, account.Record.Purse.Gems);
        Assert.Equal(ErrorCode.InsufficientGem, account.Refused(new(OperationsCode.BuyQuest)));
        account.Record.Purse.Gems = Refill;
        // With gems again, the refusal now comes from the lack of free places. The call before
        // shows that missing gems are reported first.
        Assert.Equal(ErrorCode.BuyQuest, account.Refused(new(OperationsCode.BuyQuest)));
        account.Now = account.Now.AddDays(1);
        account.Ask(new(OperationsCode.BuyQuest));
        // On the next day the same request costs nothing.
        Assert.Equal(Refill, account.Record.Purse.Gems);
    }

    /// A quest whose deed nobody counts would stand in the window for ever.
    [Fact]
    public void A_day_at_home_advances_every_quest_that_is_not_about_battles()
    {
        var sheet = new GameSheets().Get<QuestConfig>().dataArray;
        // Leaves out quests that count battles and those for arenas above 10. Each quest is kept
        // with its trigger, so that a failure can name the deed.
        var asked = sheet.Where(row => row.Availableatarena <= 10 && QuestKind.Of(row.TRIGGERTYPE).CountBattle is null)
            .Select(row => (Quest: Quest(row.Id, new()), Deed: row.TRIGGERTYPE)).ToArray();
        // Claiming a finished quest is itself a deed that others may count.
        var finished = Quest(WinThreeBattles, new() { rewardType = RewardType.Gold, rewardQuantity = 100 });
        (finished.progress, finished.status) = (3, QuestState.Complete);
        // The record holds the same objects as `asked`, so their progress can be read there after
        // the requests.
        account.Record.Quests.Quests = [.. asked.Select(one => one.Quest), finished];

        account.Ask(Claim(WinThreeBattles));
        account.Ask(new(OperationsCode.ClaimDailyReward) { [ParameterCode.PackUID] = "nest" });
        account.Ask(new(OperationsCode.DailySpin) { [ParameterCode.SpinType] = DailySpinType.FreeSpin, [ParameterCode.Quantity] = 1 });
        account.Ask(new(OperationsCode.UserDailyDeal));
        account.Ask(new(OperationsCode.BuyDailyDeal) { [ParameterCode.PackId] = 1, [ParameterCode.DailyDeal] = RecordJson.Write(account.Record.Deals.Deals[0]), [ParameterCode.PackUID] = "deal" });
        account.Do(player => player.ChangeTrophies(30));
        // One enabled card of each rarity is upgraded, because a quest may ask for a certain one.
        // Gold and copies are topped up in each turn, so that no upgrade fails for want of them.
        foreach (var card in new GameSheets().Get<CardConfig>().dataArray.Where(card => card.Isenableingame).DistinctBy(card => card.RARITY))
        {
            account.Record.Purse.Gold = 100_000;
            account.Do(player => player.GiveCopies(card.Id, 1000));
            account.Ask(new(OperationsCode.UpgradeCard) { [ParameterCode.IdCard] = (short)card.Id });
        }

        // On failure the output lists the triggers that nothing advanced.
        Assert.Empty(asked.Where(one => one.Quest.progress == 0).Select(one => one.Deed));
    }

    private static QuestDataModel Quest(int id, QuestRewardData reward) => new() { Id = id, rewardData = reward };

    private static Message Claim(int id) => new(OperationsCode.QuestReward) { [ParameterCode.QuestId] = id, [ParameterCode.PackUID] = "pack" };
}
