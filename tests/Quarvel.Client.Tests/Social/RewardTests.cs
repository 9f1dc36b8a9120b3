/*
 * Checks that rewards from quests, letters, the lucky wheel, the news and the daily nests are
 * claimed, paid and shown the right number of times. The tests put server data straight into the
 * managers and local stores, open the popup, and answer claims by calling the manager or
 * publishing the response. Listen collects the claims and the coin events, and Seconds or Play
 * moves the game on so that animations and queued popups get their turn. Many tests end by looking
 * at Errors, which also catches what went wrong during those waits.
 */
using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Rules;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public sealed class RewardTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new object for each test case, so no case shares a run with another, and
    /// Dispose ends it afterwards.
    /// </summary>
    private readonly GameRun _run = new();

    public void Dispose() => _run.Dispose();

    [Fact]
    public void A_quest_pays_once_however_often_one_taps()
    {
        var (claims, coins) = (GameRun.Listen<RequestQuestReward>(), GameRun.Listen<ItemResourcePurchasedEvent>());
        var quests = _run.Game.QuestManager;
        quests.OnGetQuestDataFromServer([new() { Id = 37, progress = 40, status = QuestState.Complete, rewardData = new() { rewardType = RewardType.Gold, rewardQuantity = 120 } }]);
        PopupManager.Instance.ShowQuestPanel();
        _run.Seconds(0.5f);
        _run.Play("press ClaimButton");
        // This goes past the button straight to the handler. The claim is still unanswered, so no
        // second request may go out.
        GameLoop.Find<QuestItemView>()!.RequestClaimReward();
        Assert.Equal([new(37, "")], claims);

        // Another device had something paid.
        quests.OnServerConfirmQuestComplete(51);
        Assert.Empty(coins);
        quests.OnServerConfirmQuestComplete(37);
        // The first confirmation has already paid the quest, so the repeated one must not publish
        // another coin event.
        quests.OnServerConfirmQuestComplete(37);
        Assert.Equal(CurrencyType.Gold, Assert.Single(coins).currencyType);
        _run.Seconds(3);
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void Who_was_helped_has_nothing_more_to_claim_while_another_says_thanks()
    {
        var (claims, quests) = (GameRun.Listen<RequestQuestReward>(), _run.Game.QuestManager);
        quests.OnGetQuestDataFromServer([Finished(36), Finished(37)]);
        PopupManager.Instance.ShowQuestPanel();
        _run.Seconds(0.5f);
        // left is the number of ClaimButtons expected after each round: 1 once the first quest is
        // paid, 0 after the second.
        for (var left = 1; left >= 0; left--)
        {
            _run.Play("press ClaimButton");
            // The id is taken from the claim itself, so the test doesn't depend on which quest the
            // panel puts first.
            quests.OnServerConfirmQuestComplete(claims[^1].questId);
            // The wait is kept short so that the count falls while the thanks for the quest are
            // still on show. A finished quest must lose its button by then.
            _run.Seconds(0.3f);
            Assert.Equal(left, GameLoop.Find<QuestPanel>()!.Owner.GetAllInChildren<Button>().Count(sign => sign.Owner.Name == "ClaimButton"));
        }
        _run.Seconds(3);
        Assert.Empty(_run.Errors);

        static QuestDataModel Finished(int id) => new() { Id = id, progress = 40, status = QuestState.Complete, rewardData = new() { rewardType = RewardType.Gold, rewardQuantity = 120 } };
    }

    /// The lobby has a purse, too, behind the one of the popup.
    [Fact]
    public void Coins_fly_once_and_bring_the_gold_along()
    {
        _run.Load(SceneName.LobbyScene);
        _run.Seconds(0.5f);
        // The old amount has to be in place before the panel opens, as its counter is expected to
        // start from 100.
        Player.Me.gold = 100;
        PopupManager.Instance.ShowQuestPanel();
        _run.Seconds(0.5f);
        var counter = GameLoop.Find<QuestPanel>()!.GetInChildren<GoldValueUi>()!;

        MessageBus.Publish(new ItemResourcePurchasedEvent(CurrencyType.Gold, default));
        // The gold is raised after the coins have started. The counter must hold the old amount
        // although the change is announced, and follow when the coins arrive: 100 after half a
        // second, something between after one, 200 after two.
        Player.Me.gold = 200;
        MessageBus.Publish(new OnPlayerCurrencyValueChanged(CurrencyType.Gold));
        _run.Seconds(0.5f);
        Assert.Equal("100", counter.valueText!.Text);
        Assert.InRange(PopupManager.Instance.GuiEffectManager.parentRectTransform.Owner.Children.Count(icon => icon.Active && icon.Get<EffectIncreaseItem>() is not null), 1, 10);
        _run.Seconds(0.5f);
        Assert.InRange(int.Parse(counter.valueText.Text), 101, 199);
        _run.Seconds(1);
        Assert.Equal("200", counter.valueText.Text);
    }

    [Fact]
    public void A_letter_with_two_gifts_is_claimed_once()
    {
        var (claims, coins, letters) = (GameRun.Listen<OnRequestClaimMessage>(), GameRun.Listen<ItemResourcePurchasedEvent>(), MailboxLocalData.Now);
        letters.AddRealData(new() { type = MailboxType.Reward, Title = "Market day!", Timestamp = 1, listReward = [new(RewardType.Gold, 0, 500), new(RewardType.Gem, 0, 5)] });
        letters.AddRealData(new() { type = MailboxType.Notification, Title = "Lamps out", Timestamp = 2 });
        PopupManager.Instance.ShowPopup(PopupType.Mailbox);
        _run.Seconds(0.5f);
        _run.Play("press ClaimButton");
        Assert.Single(claims);
        // An answer about another letter comes first, and the last one belongs to nothing.
        var (claimed, other) = (letters.GetListMailboxItems()[0], letters.GetListMailboxItems()[1]);
        foreach (var letter in new[] { other, claimed, claimed }) MessageBus.Publish(new OnRespondClaimMessage(letter));
        // Three answers give two events, one for each gift in the claimed letter. The notification
        // brings none, and neither does the repeated answer.
        Assert.Equal([CurrencyType.Gold, CurrencyType.Gem], coins.Select(coin => coin.currencyType));
        // The notification was named in an answer as well but must stay, since it was not the
        // letter being claimed.
        Assert.Equal("Lamps out", Assert.Single(letters.GetListMailboxItems()).Title);
        Assert.Empty(_run.Errors);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void Who_leaves_the_clock_while_it_strikes_gets_his_prizes(int spins)
    {
        var wheel = LuckySpinLocalData.Now;
        // Integer division gives card 1000 to places 0 to 3 and card 1001 to places 4 to 7. Five
        // spins therefore win both cards, which is why Copies adds up the two.
        SpinReward[] prizes = [.. Enumerable.Range(0, 8).Select(i => new SpinReward(DailySpinItemType.CommonCard1, 1000 + i / 4, i + 1))];
        wheel.SetPreviewDatas(prizes);
        wheel.SetNextTimeGetFreeSpin(DateTime.UtcNow.AddHours(1));
        _run.Load(SceneName.LobbyScene);
        _run.Seconds(2);
        PopupManager.Instance.ShowPopup(PopupType.LuckySpinPopup);
        _run.Seconds(0.5f);
        var before = Copies();
        MessageBus.Publish(new LuckySpinRequest(DailySpinType.GemSpin, spins));
        // AddPrizes hands the prizes over while the response is being built, before the wheel has
        // shown anything. Closing the popup must therefore still show them, and they must be
        // counted once.
        MessageBus.Publish(new LuckySpinRespond(prizes[..spins], Gifts.Now.AddPrizes([.. prizes[..spins].Select(prize => prize.Reward)], "LuckySpin")));
        _run.Seconds(0.6f);
        // After 0.6 seconds the wheel is still turning, so the prizes that appear below are
        // brought by the closing and not by the end of the spin.
        Assert.Null(GameLoop.Find<LuckySpinRewardPopup>());
        GameLoop.Find<LuckySpinPopup>()!.ClosePopup();
        _run.Seconds(0.2f);
        Assert.NotNull(GameLoop.Find<LuckySpinRewardPopup>());
        Assert.Equal(before + prizes[..spins].Sum(prize => prize.contentCapacity), Copies());
        Assert.Empty(_run.Errors);

        // A card the player doesn't own may have no data yet and counts as zero.
        int Copies() => new[] { 1000, 1001 }.Sum(card => _run.Game.CardManager.GetCardData(card, false)?.CurrentDupCard ?? 0);
    }

    [Fact]
    public void Prizes_come_to_the_clock_when_the_server_has_told_them()
    {
        PopupManager.Instance.ShowPopup(PopupType.LuckySpinPopup);
        _run.Seconds(3);
        Assert.Empty(Prizes());
        LuckySpinLocalData.Now.SetPreviewDatas([.. Enumerable.Range(0, 8).Select(i => new SpinReward(DailySpinItemType.Gold1, 0, i + 1))]);
        LuckySpinLocalData.Now.SetNextTimeGetFreeSpin(DateTime.UtcNow.AddHours(1));
        Assert.Equal(8, Prizes().Count());
        Assert.Empty(_run.Errors);

        // The popup is searched anew at each call, so the same function serves before and after
        // the data arrives.
        IEnumerable<LuckySpinRewardPreviewItem> Prizes() => GameLoop.Find<LuckySpinPopup>()!.Owner.GetAllInChildren<LuckySpinRewardPreviewItem>().Where(prize => prize.IsShow());
    }

    /// The hand always ends at what was won, and the prizes come out of the hat by themselves.
    [Fact]
    public void The_clock_strikes_what_the_server_gave()
    {
        var wheel = LuckySpinLocalData.Now;
        SpinReward[] prizes = [.. Enumerable.Range(0, 8).Select(i => new SpinReward(DailySpinItemType.Gold1, 0, i + 1))];
        wheel.SetPreviewDatas(prizes);
        wheel.SetNextTimeGetFreeSpin(DateTime.UtcNow.AddHours(1));
        PopupManager.Instance.ShowPopup(PopupType.LuckySpinPopup);
        // Steps of three try places 0, 3 and 6, so each later spin starts from where the last one
        // ended.
        for (var won = 0; won < prizes.Length; won += 3)
        {
            MessageBus.Publish(new LuckySpinRespond([prizes[won]]));
            _run.Seconds(3.7f);
            // Eight prizes stand 45 degrees apart, and the angle runs against their order. Place 3
            // lies at 135, which is an Angle of 225. The remainder turns the 360 of an Angle of 0
            // back into 0.
            Assert.Equal(won * 45, (360 - GameLoop.Find<LuckyWheel>()!.Angle) % 360, 0.5);
            _run.Seconds(1.5f);
            GameLoop.Find<LuckySpinRewardPopup>()!.ClosePopup();
        }
        Assert.Empty(_run.Errors);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void Only_first_copies_come_out_of_the_hat_as_new(int owned, bool isNew)
    {
        const int BearCarter = 1014;
        if (owned > 0) _run.Game.CardManager.TakeCopies(BearCarter, owned, "Pack");
        // Two copies are won at once, yet the card counts as new if none was owned before. What
        // matters is the stock before the gift, not after it.
        PopupManager.Instance.ShowPrizes(Gifts.Now.AddPrizes([new(RewardType.Card, BearCarter, 2)], "LuckySpin"));
        _run.Seconds(1);
        Assert.Equal(isNew, GameLoop.Find<LuckySpinRewardPopup>()!.Owner.GetAllInChildren<Label>().Any(label => label.Text == Ui.Local("TITLE_CARD_NEW")));
    }

    [Fact]
    public void A_second_hat_swallows_nothing_of_the_first()
    {
        var (coins, taken) = (GameRun.Listen<ItemResourcePurchasedEvent>(), 0);
        PopupManager.Instance.ShowLuckySpinRewardPopup([new(RewardType.Gold, 0, 100)], () => taken++);
        _run.Seconds(0.5f);
        // Opening the second popup must settle the first at once: its gold is announced and its
        // callback has run by the next line, with no time passing between.
        PopupManager.Instance.ShowLuckySpinRewardPopup([new(RewardType.Gem, 0, 5)], () => taken++);
        Assert.Equal((CurrencyType.Gold, 1), (Assert.Single(coins).currencyType, taken));
        _run.Seconds(0.5f);
        GameLoop.Find<LuckySpinRewardPopup>()!.ClosePopup();
        _run.Seconds(0.5f);
        // The second popup pays its own gems on closing. A count of 2 shows that the first
        // callback wasn't run again.
        Assert.Equal((CurrencyType.Gem, 2), (coins[^1].currencyType, taken));
        Assert.Empty(_run.Errors);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(3, true)]
    public void News_come_once_to_whoever_has_played(int battles, bool comes)
    {
        (_run.Game.TutorialManager.TutorialOver, Player.Me.matchCount) = (true, battles);
        _run.Load(SceneName.LobbyScene);
        _run.Seconds(2);
        Assert.Equal(comes, GameLoop.Find<UserNewsPopup>() is not null);
        if (comes) _run.Play("press ReadButton");
        // The second visit must stay quiet in both cases: the news has been read, or the player
        // still hasn't fought a battle.
        _run.Load(SceneName.LobbyScene);
        _run.Seconds(2);
        Assert.Null(GameLoop.Find<UserNewsPopup>());
    }

    [Theory]
    [InlineData(1, true, false)]
    [InlineData(2, true, true)]
    [InlineData(2, false, false)]
    public void The_nests_show_themselves_when_a_pack_waits(int arena, bool isWaiting, bool shows)
    {
        _run.Load(SceneName.LobbyScene);
        _run.Game.TutorialManager.TutorialOver = true;
        Player.Me.arenaData = new() { currentArena = arena };
        var days = DailyRewardLocalData.Now;
        // The day is set on top of the configuration, and the statuses are refreshed last so that
        // they reflect both. The other nest tests keep the same order.
        days.SetDataConfig();
        days.SetCurrentDayData(9, isWaiting);
        days.RefreshListDataStatus();
        Assert.Equal(shows, days.ConditionAutoOpenPopup());
    }

    [Fact]
    public void Midnight_between_two_weeks_brings_the_next_nests()
    {
        _run.Load(SceneName.LobbyScene);
        // Days count from 0 here and from 1 on the signs, so 6 is shown as Day 7, the last of its
        // week, and 7 opens the next week as Day 8.
        Come(6, false);
        PopupManager.Instance.ShowDailyRewardPopup();
        _run.Play("wait 1\ncheck \"Day 7\"");
        Come(7, true);
        _run.Play("wait 1\ncheck \"Day 8\"\ncheck no \"Day 7\"\ncheck CollectButton");

        static void Come(int day, bool isWaiting)
        {
            var days = DailyRewardLocalData.Now;
            days.SetDataConfig();
            days.SetCurrentDayData(day, isWaiting);
            days.RefreshListDataStatus();
        }
    }

    /// It can't be closed before its pack is taken, and no pack comes without a line.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_nests_go_when_the_line_breaks(bool waitTheirTurn)
    {
        _run.Load(SceneName.LobbyScene);
        var days = DailyRewardLocalData.Now;
        days.SetDataConfig();
        days.SetCurrentDayData(9, true);
        days.RefreshListDataStatus();
        // With this popup in front the nests have to queue and open after ReadButton. Without it
        // they open at once, and the news below waits behind them.
        if (waitTheirTurn) PopupManager.Instance.ShowNewsPopup();
        PopupManager.Instance.ShowDailyRewardPopup();
        PopupManager.Instance.ShowNewsPopup();
        _run.Seconds(1);
        if (waitTheirTurn) _run.Play("press ReadButton");
        _run.Seconds(1);
        Assert.NotNull(GameLoop.Find<DailyRewardPopup>());

        GameSceneLoader.Instance.BackToFirstScene();
        _run.Seconds(2);
        Assert.Null(GameLoop.Find<DailyRewardPopup>());
        // The news still waiting in the queue must go too, and not step forward when the nests
        // disappear.
        Assert.Null(GameLoop.Find<UserNewsPopup>());
        Assert.Empty(_run.Errors);
    }
}
