/*
 * Checks what the shop sells and gives: daily deals, timed offers, video rewards, developer gifts
 * and packs that wait in chest slots. Tests usually replace the deals or chests in the record with
 * known ones, send requests and compare purse and answers. A purchase of a deal carries the deal
 * as the player saw it, which `Deal` copies from the record at the moment of the call. Time stands
 * still unless a test moves `account.Now`, so waiting times and prices can be compared exactly.
 */
using Quarvel.Simulation;

namespace Quarvel.Tests.Economy;

public class ShopTests
{
    private static ConstantSearchValueHelper Constants => TestAccount.Data.Constants;

    private readonly TestAccount account = new() { Record = { Purse = { Gold = 10_000, Gems = 1000 } } };

    [Fact]
    public void A_deal_is_sold_once_and_a_video_doubles_it_once()
    {
        // The day's deals are fetched first and then replaced, so the purchases below meet known
        // goods.
        account.Ask(new(OperationsCode.UserDailyDeal));
        account.Record.Deals.Deals = [new() { slotId = 1, dealType = DailyDealItemType.Gem, quantity = 5 }, new() { slotId = 2, dealType = DailyDealItemType.CardPack, contentId = 1, quantity = 1 }];
        // Nothing has been bought yet, so there is nothing to double.
        Assert.Equal(ErrorCode.InvalidRequest, account.Refused(Video(RewardType.DoubleDailyDeal)));

        var bought = account.Ask(Deal(1))[0];
        Assert.Equal((1, 5), (bought.Int(ParameterCode.PackId), RecordJson.Read<DailyDealData>(bought.Text(ParameterCode.BonusReward))!.bonusQuantity));
        // The deal has no price: gold stays as it was and 1000 gems become 1005.
        Assert.Equal((10_000, 1005), (account.Record.Purse.Gold, account.Record.Purse.Gems));
        Assert.Equal(ErrorCode.BuyDailyDeal, account.Refused(Deal(1)));
        account.Ask(Video(RewardType.DoubleDailyDeal));
        // The video adds the same 5 gems once more.
        Assert.Equal(1010, account.Record.Purse.Gems);
        Assert.Equal(ErrorCode.InvalidRequest, account.Refused(Video(RewardType.DoubleDailyDeal)));

        Assert.Equal([OperationsCode.BuyDailyDeal, OperationsCode.OpenLootBox], account.Ask(Deal(2)).Take(2).Select(answer => answer.Operation));
    }

    [Fact]
    public void A_video_doubles_what_was_bought_last_though_other_deals_have_come()
    {
        account.Ask(new(OperationsCode.UserDailyDeal));
        account.Record.Deals.Deals = [new() { slotId = 1, dealType = DailyDealItemType.Gem, quantity = 5 }];
        account.Ask(Deal(1));
        // The day passes and the deals are then replaced twice, yet the video must still pay for
        // the old purchase: 1000 + 5 + 5 = 1010. The refresh is one by video, so it takes no gems.
        account.Now = account.Now.AddDays(1);
        account.Ask(new(OperationsCode.UserDailyDeal));
        account.Ask(Refresh(0));
        account.Ask(Video(RewardType.DoubleDailyDeal));
        Assert.Equal(1010, account.Record.Purse.Gems);
        Assert.Equal(ErrorCode.InvalidRequest, account.Refused(Video(RewardType.DoubleDailyDeal)));
    }

    [Fact]
    public void Nobody_buys_a_deal_that_he_has_not_seen()
    {
        account.Ask(new(OperationsCode.UserDailyDeal));
        account.Record.Deals.Deals = [new() { slotId = 1, dealType = DailyDealItemType.Card, contentId = 1000, quantity = 30, priceInGold = 240 }];
        // Built while slot 1 still offers 30 cards for 240 gold. The slot then changes to 10 for
        // 100, and the outdated wish must not buy the new goods.
        var wish = Deal(1);
        account.Record.Deals.Deals = [new() { slotId = 1, dealType = DailyDealItemType.Card, contentId = 1000, quantity = 10, priceInGold = 100 }];
        Assert.Equal(ErrorCode.BuyDailyDeal, account.Refused(wish));
        // Without the deal that the player saw, the slot number alone is not enough.
        Assert.Equal(ErrorCode.InvalidParameters, account.Refused(new(OperationsCode.BuyDailyDeal) { [ParameterCode.PackId] = 1 }));
        // Built after the change, so it matches what is on sale.
        Assert.Equal(OperationsCode.BuyDailyDeal, account.Ask(Deal(1))[0].Operation);
    }

    [Fact]
    public void The_id_of_a_pack_that_was_seen_buys_no_old_pack()
    {
        account.Ask(new(OperationsCode.UserDailyDeal));
        account.Record.Deals.Deals = [new() { slotId = 1, dealType = DailyDealItemType.CardPack, contentId = 1, quantity = 1 }];
        // `Deal` uses the uid "pack" each time, so this pack and the later gem deal share one.
        account.Ask(Deal(1));
        account.Record.Deals.Deals = [new() { slotId = 1, dealType = DailyDealItemType.Gem, quantity = 5, priceInGold = 200 }];
        // The pack was not confirmed, so its uid shows it again and the gem deal stays unsold.
        Assert.Equal(OperationsCode.OpenLootBox, Assert.Single(account.Ask(Deal(1))).Operation);
        // Once confirmed, the uid no longer stands for the old pack and the same request buys.
        account.Ask(new(OperationsCode.ConfirmCardPack) { [ParameterCode.PackUID] = "pack" });
        Assert.Equal(OperationsCode.BuyDailyDeal, account.Ask(Deal(1))[0].Operation);
    }

    [Fact]
    public void New_deals_cost_videos_and_gems_but_bring_no_second_gift()
    {
        account.Record.Created = account.Now;
        account.Ask(new(OperationsCode.UserDailyDeal));
        account.Ask(Refresh(1));
        // The gift was not taken yet, so the paid refresh still offers one.
        Assert.Contains(account.Record.Deals.Deals, deal => deal.priceInGold == 0);
        // Takes the gift; from here on no refresh may bring another.
        account.Ask(Deal(1));
        // The answer counts the videos used, from 1 up to the daily limit, and the next one is
        // refused.
        for (var video = 0; video < Constants.MaxAdsRefreshDailyDeal; video++)
            Assert.Equal(video + 1, account.Ask(Refresh(0))[0].Int(ParameterCode.Param_1));
        Assert.DoesNotContain(account.Record.Deals.Deals, deal => deal.priceInGold == 0);
        Assert.Equal(ErrorCode.DailyDeal, account.Refused(Refresh(0)));
        // Only the first refresh took gems, at the first price in the list.
        Assert.Equal(Constants.GemCostToRefreshDailyDeal[0], account.Record.Purse.GemsSpent);
    }

    [Fact]
    public void An_offer_begins_when_it_is_due_and_ends_sold_out()
    {
        var row = TestAccount.Data.Sheets.Get<OperationConfig>().dataArray[1];
        // With status 0 the offer does not begin, so it cannot be bought yet.
        account.Ask(Offer(0, 1));
        Assert.Equal(ErrorCode.BuyOffer, account.Refused(Buy(1)));
        // Offer 7 is not due, and asking does not start it.
        Assert.Equal(ErrorCode.InvalidRequest, account.Refused(Offer(1, 7)));
        var begun = RecordJson.Read<OfferData[]>(account.Ask(Offer(1, 1))[0].Text(ParameterCode.UserOfferData))!;
        // The end is counted from the moment of the request, with the duration in hours.
        Assert.Equal(account.Now.AddHours(row.Duration).Ticks, Assert.Single(begun).endOfferTime);

        var heard = account.Ask(Buy(1));
        // The changed offers are told before the purchase is confirmed.
        Assert.Equal((EventCode.UserOfferDataChanged, OperationsCode.BuyOffer), (heard[0].Event, heard[1].Operation));
        Assert.Equal((row.Gold, (int)row.Guaranteedcardquantity[0]), (heard[1].Int(ParameterCode.Gold), RecordJson.Read<InventoryCard>(heard[1].Text(ParameterCode.IdCard))!.Numb));
        Assert.True(heard[1].Has(ParameterCode.ContentPack));
        Assert.Equal((int)row.Cost, account.Record.Purse.GemsSpent);
        // One purchase sells the offer out, though its time has not ended.
        Assert.Equal(ErrorCode.BuyOffer, account.Refused(Buy(1)));
    }

    [Fact]
    public void Videos_bring_the_next_key_nearer_a_few_times_a_day()
    {
        // No keys and a clock that starts now, so that all progress comes from the videos.
        account.Record.Keys = new() { LastKey = account.Now };
        for (var video = 0; video < Constants.MaxAdsToReduceKeyCooldown; video++)
            account.Ask(Video(RewardType.DecreaseKeyCooldown));
        // Where keys come fast, some are there already.
        var gained = account.Now - account.Record.Keys.LastKey + account.Record.Keys.Count * TimeSpan.FromMinutes(Constants.Timetorecover1key);
        // Adds the time by which `LastKey` moved back to the full time of each key already gained.
        // If a key took 10 minutes and the videos gave 25, two keys and 5 minutes would make up
        // the 25.
        Assert.Equal(TimeSpan.FromMinutes(Constants.MaxAdsToReduceKeyCooldown * Constants.Timekeyrecoverreducedbyads), gained);
        Assert.Equal(ErrorCode.InvalidRequest, account.Refused(Video(RewardType.DecreaseKeyCooldown)));
    }

    [Fact]
    public void Only_developers_help_themselves()
    {
        // The same wishes are sent twice, so only the developer flag decides between refusal and
        // success.
        Message[] wishes =
        [
            new(OperationsCode.AddGem), new(OperationsCode.AddChestSlot), new(OperationsCode.UnlockCard) { [ParameterCode.IdCard] = (short)1002 },
            new(OperationsCode.OpenLootBox) { [ParameterCode.PackId] = 6, [ParameterCode.PackUID] = "free" },
        ];
        foreach (var wish in wishes)
            Assert.Equal(ErrorCode.InvalidRequest, account.Refused(wish));
        account.IsDeveloper = true;
        foreach (var wish in wishes)
            account.Ask(wish);
        Assert.Contains(account.Record.Cards, card => card.CardId == 1002);
        // The purse began with 1000, so the gems must really have arrived.
        Assert.True(account.Record.Purse.Gems >= 2000);
    }

    [Fact]
    public void A_waiting_pack_opens_in_time_or_for_gems_and_only_once()
    {
        account.Record.Chests = [new() { Slot = 0, Arena = 1, Pack = CardPackType.SilverPack }, new() { Slot = 2, Arena = 1, Pack = CardPackType.SilverPack }];
        // Starts the countdown of slot 0; only one pack may count down at a time, so slot 2 is
        // refused next.
        Assert.Equal(StateChest.CountDown, Chest(OperationsCode.OpenSlot, 0).State);
        Assert.Equal(ErrorCode.OpenSlot, account.Refused(Slot(OperationsCode.OpenSlot, 2)));
        // No time has passed since the start, so the rest is the full opening time less one video.
        // A second video for the same pack is refused.
        Assert.Equal(TestAccount.Data.Packs.GetData(CardPackType.SilverPack)!.Timetoopeninsec - Constants.Unlockchesttimereducebyplayingads, Chest(OperationsCode.ChestReduceTimeByAds, 0).SecondsTimeRemaining);
        Assert.Equal(ErrorCode.OpenSlot, account.Refused(Slot(OperationsCode.ChestReduceTimeByAds, 0)));

        // Long enough for the silver pack to be ready, so opening it with the gem request costs
        // nothing.
        account.Now = account.Now.AddHours(3);
        var content = account.Ask(Slot(OperationsCode.UnlockChestSlotByGem, 0))[0].Text(ParameterCode.ContentPack);
        Assert.Equal(0, account.Record.Purse.GemsSpent);
        // The slot is empty by now, but a prompt repeat shows the same content again.
        Assert.Equal(content, Assert.Single(account.Ask(Slot(OperationsCode.UnlockChestSlotByGem, 0))).Text(ParameterCode.ContentPack));
        // This pack never began its countdown, so it has to be paid for.
        account.Ask(Slot(OperationsCode.UnlockChestSlotByGem, 2));
        Assert.True(account.Record.Purse.GemsSpent > 0);
        // After six minutes the repeat is no longer answered with the old pack.
        account.Now = account.Now.AddMinutes(6);
        Assert.Equal(ErrorCode.OpenSlot, account.Refused(Slot(OperationsCode.UnlockChestSlotByGem, 2)));
    }

    /// <summary>
    /// An hour of a silver pack costs 3 gems: shown 3 or 4, the player pays 3; shown 2 or -5, the
    /// request is refused. Twelve hours of a giant pack cost 10, and a rest of six seconds costs
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData(CardPackType.SilverPack, 60, 3, 3)]
    [InlineData(CardPackType.SilverPack, 60, 4, 3)]
    [InlineData(CardPackType.SilverPack, 60, 2, null)]
    [InlineData(CardPackType.SilverPack, 60, -5, null)]
    [InlineData(CardPackType.GiantPack, 720, 10, 10)]
    [InlineData(CardPackType.SilverPack, 0.1, 0, 0)]
    public void A_waiting_pack_never_costs_more_than_was_shown(CardPackType pack, double minutes, int shown, int? paid)
    {
        account.Record.Chests = [new() { Slot = 1, Arena = 1, Pack = pack, Ready = account.Now.AddMinutes(minutes) }];
        var wish = Slot(OperationsCode.UnlockChestSlotByGem, 1);
        wish[ParameterCode.Gem] = shown;
        if (paid is null) Assert.Equal(ErrorCode.OpenSlot, account.Refused(wish));
        else account.Ask(wish);
        // Paid means the gems are spent and the chest is gone; refused means no gems are spent and
        // the chest remains.
        Assert.Equal((paid ?? 0, paid is null ? 1 : 0), (account.Record.Purse.GemsSpent, account.Record.Chests.Count));
    }

    /// <summary>
    /// Carries out the operation and then reads the slot from the first answer, so each call
    /// changes the chest.
    /// </summary>
    private SlotData Chest(OperationsCode operation, int slot) => RecordJson.Read<SlotData>(account.Ask(Slot(operation, slot))[0].Text(ParameterCode.SlotData))!;

    private static Message Slot(OperationsCode operation, int slot) => new(operation) { [ParameterCode.IdSlot] = slot };

    /// As the player sees it now.
    private Message Deal(int slot) => new(OperationsCode.BuyDailyDeal)
    {
        [ParameterCode.PackId] = slot, [ParameterCode.PackUID] = "pack",
        [ParameterCode.DailyDeal] = RecordJson.Write(Array.Find(account.Record.Deals.Deals, deal => deal.slotId == slot)),
    };

    /// <summary>
    /// Type 0 refreshes for a video, type 1 for gems.
    /// </summary>
    private static Message Refresh(int type) => new(OperationsCode.RefreshDailyDeal) { [ParameterCode.Param_1] = type };

    /// <summary>
    /// The id goes as text in the form of a JSON list, such as "[7]".
    /// </summary>
    private static Message Offer(int status, int id) => new(OperationsCode.CheckUserOffer) { [ParameterCode.Status] = status, [ParameterCode.OfferId] = "[" + id + "]" };

    private static Message Buy(int offer) => new(OperationsCode.BuyOffer) { [ParameterCode.OfferId] = offer };

    /// <summary>
    /// The pack id 1 matches slot 1, whose deal the doubling tests buy before.
    /// </summary>
    private static Message Video(RewardType reward) => new(OperationsCode.ClaimVideoReward) { [ParameterCode.Reward] = reward, [ParameterCode.PackId] = 1 };
}
