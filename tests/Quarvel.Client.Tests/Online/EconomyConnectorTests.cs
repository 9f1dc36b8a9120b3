using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public class EconomyConnectorTests
{
    [Fact]
    public void What_failed_for_lack_of_gold_is_tried_again_with_each_new_balance_until_it_works()
    {
        using var run = new GameRun();
        run.Load(SceneName.LobbyScene);
        var line = new OwnLine(server => new PurseConnector(server));
        var (tries, changes) = (0, GameRun.Listen<OnPlayerCurrencyValueChanged>());
        void Try()
        {
            tries++;
            if (Player.Me.gold < 100) MessageBus.Publish(new NotEnoughResourceEvent(ResourceType.Gold, 100 - Player.Me.gold, Try, null));
        }
        Try();

        foreach (var gold in new[] { 50, 120, 130 }) line.Tell(EventCode.UserBalance, new() { [ParameterCode.Gem] = 0, [ParameterCode.Gold] = gold, [ParameterCode.Reason] = "" });

        Assert.Equal(3, tries);
        Assert.Equal(Enumerable.Repeat(CurrencyType.Gold, 3), changes.Select(change => change.type));
    }

    [Fact]
    public void A_code_that_no_connector_sends_is_refused_and_not_forgotten()
    {
        using var run = new GameRun();
        var line = new OwnLine(server => new MailConnector(server), server => new QuestConnector(server));

        TCPServer.Instance.SendRequestToServer(OperationsCode.Quest);
        Assert.Throws<ArgumentException>(() => TCPServer.Instance.SendRequestToServer(OperationsCode.Mail));

        Assert.Equal([OperationsCode.Quest], line.Asked.Select(request => request.Operation));
    }

    [Fact]
    public void Only_what_was_sold_hears_of_it_and_only_once()
    {
        using var run = new GameRun();
        var line = new OwnLine(server => new ShopConnector(server));
        Thing gold = new(), pack = new(), deal = new();
        MessageBus.Publish(new RequestBuyItem(ShopPackId.CardPack2, pack));
        MessageBus.Publish(new RequestBuyDailyDeal(new() { slotId = 1 }, deal));
        MessageBus.Publish(new RequestBuyItem(ShopPackId.GoldPack1, gold));
        MessageBus.Publish(new RequestBuyItem(ShopPackId.GemPack1, new Thing()));
        Assert.Equal([OperationsCode.BuyCardPack, OperationsCode.BuyDailyDeal, OperationsCode.BuyGoldPack], line.Asked.Select(wish => wish.Operation));

        for (var i = 0; i < 2; i++) line.Answer(OperationsCode.BuyCardPack);
        line.Answer(OperationsCode.BuyDailyDeal);

        Assert.Equal((0, 1, 1), (gold.Sold, pack.Sold, deal.Sold));
    }

    /// The line hangs, the waiting cover has gone, and he presses again.
    [Fact]
    public void What_costs_something_is_not_bought_again_while_its_answer_is_on_the_way()
    {
        using var run = new GameRun();
        var line = new OwnLine(server => new ShopConnector(server), server => new QuestConnector(server), server => new LuckySpinConnector(server), server => new LoginConnector(server));
        Dictionary<OperationsCode, Action> wishes = new()
        {
            [OperationsCode.BuyGoldPack] = () => MessageBus.Publish(new RequestBuyItem(ShopPackId.GoldPack1, new Thing())),
            [OperationsCode.BuyDailyDeal] = () => MessageBus.Publish(new RequestBuyDailyDeal(new() { slotId = 1 }, new Thing())),
            [OperationsCode.BuyOffer] = () => MessageBus.Publish(new RequestBuyOffer(1, new Thing())),
            [OperationsCode.BuyGoldFree] = () => MessageBus.Publish(new RequestGoldExchange(50)),
            [OperationsCode.RefreshDailyDeal] = () => MessageBus.Publish(new RequestRefreshDailyDeal(DailyDealBar.ByGems)),
            [OperationsCode.RefreshSpinReward] = () => MessageBus.Publish(new LuckySpinRequestRefresh(0)),
            [OperationsCode.DailySpin] = () => MessageBus.Publish(new LuckySpinRequest(DailySpinType.GemSpin, 5)),
            [OperationsCode.BuyQuest] = () => MessageBus.Publish(new RequestBuyQuest()),
            [OperationsCode.ChangeName] = () => MessageBus.Publish(new ChangeNameData("Ann", false)),
        };
        foreach (var (code, press) in wishes)
        {
            line.Asked.Clear();
            for (var i = 0; i < 3; i++)
            {
                press();
                run.Seconds(6);
            }
            Assert.Equal([code], line.Asked.Select(wish => wish.Operation).Where(wish => wish == code));
            MessageBus.Publish(new RequestRefused(code, ""));
            press();
            Assert.Equal(2, line.Asked.Count(wish => wish.Operation == code));
        }
        line.Answer(OperationsCode.BuyQuest);
        Assert.Null(GameLoop.Find<LoadingPopup>());
        wishes[OperationsCode.BuyQuest]();
        Assert.Equal(OperationsCode.BuyQuest, line.Asked[^1].Operation);
    }

    [Fact]
    public void A_sold_deal_stays_sold_and_its_bonus_waits_for_a_video()
    {
        using var run = new GameRun();
        var line = new OwnLine(server => new ShopConnector(server), server => new AdRewardConnector(server));
        DailyDealData[] deals = [new() { slotId = 1, dealType = DailyDealItemType.Card, contentId = 1000, quantity = 5 }, new() { slotId = 2, dealType = DailyDealItemType.Gem, quantity = 3 }];
        line.Answer(OperationsCode.UserDailyDeal, new() { [ParameterCode.DateTime] = 1L, [ParameterCode.Param_1] = 0, [ParameterCode.Param_2] = 0, [ParameterCode.DailyDeal] = RecordJson.Write(deals) });
        var cards = GameRun.Listen<ItemCardTroopPurchasedEvent>();

        var copies = run.Game.CardManager.GetCardData(1000, false)?.CurrentDupCard ?? 0;
        foreach (var deal in run.Game.ShopDataManager.DailyDealItems) deal.BuyItem();
        line.Answer(OperationsCode.BuyDailyDeal, new() { [ParameterCode.PackId] = 1, [ParameterCode.BonusReward] = RecordJson.Write(new DailyDealData { slotId = 1, contentId = 1000, bonusQuantity = 2 }) });
        MessageBus.Publish(new RequestClaimAdReward(RewardType.DoubleDailyDeal));

        Assert.Equal([new(1000, 5)], cards);
        Assert.Equal(1, line.Asked[^1].Int(ParameterCode.PackId));
        line.Answer(OperationsCode.ClaimVideoReward);
        Assert.Equal(copies + 7, run.Game.CardManager.GetCardData(1000, false)!.CurrentDupCard);
        run.Game.ShopDataManager.Init();
        Assert.Equal([true, false], run.Game.ShopDataManager.DailyDealItems.Select(deal => deal.isCollected));
    }

    [Fact]
    public void Deals_that_come_a_moment_before_midnight_are_asked_for_again()
    {
        using var run = new GameRun();
        var line = new OwnLine(server => new ShopConnector(server));
        for (var i = 0; i < 3; i++) MessageBus.Publish(new RequestGetDailyDealData(true));
        run.Seconds(9);
        Assert.Single(line.Asked);
        run.Seconds(12);
        Assert.Equal(2, line.Asked.Count);
    }

    [Fact]
    public void Each_video_gets_its_own_reward_even_when_one_is_refused()
    {
        using var run = new GameRun();
        var line = new OwnLine(server => new AdRewardConnector(server));
        var (bonuses, keys) = (GameRun.Listen<ResponseClaimAdReward>(), GameRun.Listen<RequestUpdateKeyUI>());
        foreach (var video in new[] { RewardType.ExtraCard, RewardType.DecreaseKeyCooldown }) MessageBus.Publish(new RequestClaimAdReward(video));

        MessageBus.Publish(new RequestRefused(OperationsCode.ClaimVideoReward, ""));
        line.Answer(OperationsCode.ClaimVideoReward, new() { [ParameterCode.KeyPack] = 4, [ParameterCode.TimeKey] = "7/3/2024 16:05:09" });

        Assert.Equal((0, 1, 4), (bonuses.Count, keys.Count, run.Game.CardPackDataManager.GetCurrentKey()));
        MessageBus.Publish(new RequestClaimAdReward(RewardType.ExtraCard));
        line.Answer(OperationsCode.ClaimVideoReward);
        Assert.Single(bonuses);
    }

    [Fact]
    public void The_purse_waits_for_the_coins_of_a_video_that_was_paid()
    {
        using var run = new GameRun();
        var line = new OwnLine(server => new AdRewardConnector(server));
        var expected = GameRun.Listen<CoinsExpected>();
        VideoRewardLocalData.Now.SetDailyDealBonusData(new() { slotId = 1, dealType = DailyDealItemType.Gold, bonusQuantity = 50 });
        MessageBus.Publish(new RequestClaimAdReward(RewardType.DoubleDailyDeal));
        MessageBus.Publish(new RequestRefused(OperationsCode.ClaimVideoReward, ""));
        Assert.Empty(expected);
        MessageBus.Publish(new RequestClaimAdReward(RewardType.DoubleDailyDeal));
        line.Answer(OperationsCode.ClaimVideoReward);
        Assert.Equal(CurrencyType.Gold, Assert.Single(expected).type);
    }

    [Fact]
    public void A_pack_counts_once_when_a_login_follows_it_and_its_film_waits_at_home_for_who_has_left()
    {
        const int baker = 1007;
        using var run = new GameRun();
        _ = LobbyEntry.Instance;
        var line = new OwnLine(server => new InventoryConnector(server), server => new PackConnector(server), server => new AdRewardConnector(server));
        int Copies() => run.Game.CardManager.GetCardData(baker, false)!.CurrentDupCard;
        CardPackContentData pack = new(CardPackType.SilverPack) { cardDatas = [new(CardType.CardUnit, 4, baker)], bonusCardData = [new(CardType.CardUnit, 2, baker)] };
        line.Answer(OperationsCode.OpenLootBox, new() { [ParameterCode.ContentPack] = RecordJson.Write(pack), [ParameterCode.PackUID] = "cut" });
        line.Answer(OperationsCode.Login, new() { [ParameterCode.Cards] = RecordJson.Write(new InventoryCard[] { new(baker, 3, 10) }) });
        run.Frames(3);
        Assert.Equal(10, Copies());

        var gift = Gifts.Now.FindPack("cut")!;
        VideoRewardLocalData.Now.videoPack = gift.Pack;
        MessageBus.Publish(new RequestClaimAdReward(RewardType.ExtraCard));
        line.Answer(OperationsCode.ClaimVideoReward);
        Assert.Equal((12, "cut"), (Copies(), line.Asked[^1].Text(ParameterCode.PackUID)));
        Assert.Empty(gift.Pack!.Bonus);
    }

    [Theory]
    [InlineData(5, false, RewardStatus.Collected)]
    [InlineData(5, true, RewardStatus.Collected)] // told before the claim arrived
    [InlineData(6, true, RewardStatus.CanCollect)] // the answer came after midnight
    public void A_claimed_day_is_over_and_the_next_one_is_not(int day, bool isDue, RewardStatus status)
    {
        using var run = new GameRun();
        var line = new OwnLine(server => new DailyRewardConnector(server));
        void Tell(int today, bool due) => line.Tell(EventCode.UserDailyRewardData, new() { [ParameterCode.DailyReward] = today, [ParameterCode.Status] = due, [ParameterCode.DateTime] = 0L });
        Tell(5, true);
        Assert.True(DailyRewardLocalData.Now.IsTodayRewardAvailable());

        MessageBus.Publish(new RequestClaimDailyReward(5, 0, ""));
        Tell(day, isDue);

        var days = DailyRewardLocalData.Now.GetListData();
        Assert.Equal([RewardStatus.Collected, status, RewardStatus.CannotCollectYet], [days[day - 1].rewardStatus, days[day].rewardStatus, days[day + 1].rewardStatus]);
    }

    [Fact]
    public void A_damaged_answer_shows_nothing_and_holds_up_nobody()
    {
        using var run = new GameRun();
        var line = new OwnLine(server => new PackConnector(server), server => new MailConnector(server));
        var packs = GameRun.Listen<PackDataResponseFromServer>();
        line.Answer(OperationsCode.OpenLootBox, new() { [ParameterCode.ContentPack] = "{\"cardDatas\":" });
        line.Answer(OperationsCode.OpenLootBox, new() { [ParameterCode.ContentPack] = RecordJson.Write(new CardPackContentData(CardPackType.GiantPack)), [ParameterCode.PackUID] = "a" });
        Assert.Equal("a", Assert.Single(packs).currentTimePackUID);

        MailboxItemData[] mails = [new(MailboxType.Reward, "", "", 1, "[{"), new(MailboxType.Notification, "", "", 2, RecordJson.Write(new[] { new MailRewardData(RewardType.Gold, 0, 10) }))];
        for (var i = 0; i < 2; i++) line.Answer(OperationsCode.Mail, new() { [ParameterCode.Mail] = RecordJson.Write(mails) });
        Assert.Equal([MailboxType.Notification, MailboxType.Reward], MailboxLocalData.Now.GetListMailboxItems().Select(mail => mail.type));
    }

    [Fact]
    public void A_letter_goes_when_it_is_paid_though_nobody_has_the_mailbox_open()
    {
        using var run = new GameRun();
        var line = new OwnLine(server => new MailConnector(server));
        MailboxItemData[] mails = [new(MailboxType.Reward, "", "", 1, ""), new(MailboxType.Reward, "", "", 2, "")];
        line.Answer(OperationsCode.Mail, new() { [ParameterCode.Mail] = RecordJson.Write(mails) });

        // As it was remembered with its pack before the game was closed.
        MessageBus.Publish(new OnRequestClaimMessage(new() { Timestamp = 1 }));
        line.Answer(OperationsCode.MailReward, new() { [ParameterCode.DateTime] = 1.0 });

        Assert.Equal(2, Assert.Single(MailboxLocalData.Now.GetListMailboxItems()).Timestamp);
    }

    [Fact]
    public void A_letter_speaks_the_language_of_the_game()
    {
        using var run = new GameRun();
        var line = new OwnLine(server => new MailConnector(server));
        MailboxItemData[] mails = [new(MailboxType.Notification, "LETTER_ABSENCE_TITLE", "LETTER_ABSENCE", 1, "") { Values = ["10 min"] }, new(MailboxType.Notification, "", "From an {older} server", 2, "")];
        line.Answer(OperationsCode.Mail, new() { [ParameterCode.Mail] = RecordJson.Write(mails) });
        run.Game.ReadWriteDataSetting.SetLanguageSetting((int)LANGUAGE_KEY.FR);
        var letters = MailboxLocalData.Now.GetListMailboxItems().OrderBy(letter => letter.Timestamp).Select(letter => letter.Read()).ToList();
        Assert.Equal("On nettoie les lanternes", letters[0].Title);
        Assert.Contains("10min", letters[0].Content);
        Assert.Equal("From an {older} server", letters[1].Content);
    }

    private sealed class Thing : IShopItem
    {
        public int Sold { get; private set; }

        public void BuyItem(string packUID) { }
        public void OnItemPurchased() => Sold++;
        public void OnItemPurchaseFailed() { }
    }
}
