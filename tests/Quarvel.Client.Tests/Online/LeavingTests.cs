/*
 * Checks that purchases, prizes, won packs and broken battles outlast a game that is closed or
 * sent back to its start at a bad moment, and that nothing is paid twice. Where a restart matters,
 * one GameRun is disposed and another opened on the same folder, while the server, if there is
 * one, keeps running. Requests go out through Tell or the game's own objects, and Until runs the
 * game until the answer shows in shared state such as Player.Me, Gifts.Now or the open popups.
 */
using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

/// Players who close the window at the wrong moment, on a real server.
public sealed class LeavingTests : IDisposable
{
    /// <summary>
    /// The test framework creates a new instance for each test, so the folder is shared by the runs
    /// within a test but not between tests.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("quarvel-leaving").FullName;

    private static (int Gold, int Gems) Purse => (Player.Me.gold, Player.Me.gem);
    private static bool IsAtHome => GameSceneLoader.Instance is { currentScene: SceneName.LobbyScene, isLoaded: true };
    /// <summary>
    /// Summed over all cards, so cards handed out a second time show up whichever they are.
    /// </summary>
    private static int Copies => GameSingleton.Instance.CardManager.GetAllCardData().Sum(card => card.CurrentDupCard);
    private static OpenCardPackPopup? Pack => GameLoop.Find<OpenCardPackPopup>();

    public void Dispose() => Directory.Delete(_folder, true);

    /// <summary>
    /// Signs in with the policy accepted and the tutorial skipped, so that the run lands in the
    /// lobby. It returns only when the daily deals have arrived too, since tests use the shop at
    /// once.
    /// </summary>
    private GameRun Start(ServerForGames server)
    {
        var run = GameRun.SignedIn(server.Address, () =>
        {
            DataFolder.Open(_folder);
            PolicyLocalData.Now.SetUserAcceptPolicy();
            TutorialViewController.skipTut = true;
        });
        run.Until(() => IsAtHome && GameSingleton.Instance.ShopDataManager.DailyDealItems.Count > 0);
        return run;
    }

    private static void Tell(Message wish) => TCPServer.Instance.peer!.Send(wish);

    [Fact]
    public void Who_closed_the_game_in_a_battle_that_nobody_remembers_hears_of_it_once()
    {
        using (GameRun ann = new(() => DataFolder.Open(_folder)))
        {
            // In the run that began the battle there is nothing to tell yet, so Take gives false.
            // The battle is begun again and saved, and the next run on the same folder gets true
            // once and then false.
            BrokenBattle.Begin();
            Assert.False(BrokenBattle.Take());
            BrokenBattle.Begin();
            Preferences.Save();
        }
        using GameRun again = new(() => DataFolder.Open(_folder));
        Assert.True(BrokenBattle.Take());
        Assert.False(BrokenBattle.Take());
    }

    [Fact]
    public void Who_must_sign_in_anew_in_a_battle_hears_that_it_broke_off()
    {
        using GameRun ann = new();
        BrokenBattle.Begin();
        // Going back to the first scene is enough to count as breaking off; no restart is needed.
        GameSceneLoader.Instance.BackToFirstScene();
        Assert.True(BrokenBattle.Take());
    }

    [Fact]
    public void What_waits_at_one_server_is_not_shown_at_the_next()
    {
        using GameRun ann = new();
        // Both the broken battle and the prize belong to the account that was set when they came
        // in. Under "elsewhere" neither is visible, and back under "at-home" both still wait.
        Player.Account = new("at-home");
        BrokenBattle.Begin();
        BrokenBattle.Leave();
        Gifts.Now.AddPrizes([new(RewardType.Gold, 0, 5)], "");
        Player.Account = new("elsewhere");
        Assert.Equal((false, null), (BrokenBattle.IsUntold, Gifts.Now.Next));
        Player.Account = new("at-home");
        Assert.True(BrokenBattle.IsUntold && Gifts.Now.Next is not null);
    }

    [Fact]
    public async Task A_pack_that_was_paid_but_not_seen_opens_at_the_next_start_and_is_paid_once()
    {
        await using var server = await ServerForGames.Start(isForDevelopers: true);
        int gems;
        using (var ann = Start(server))
        {
            Tell(new(OperationsCode.AddGem));
            ann.Until(() => Purse.Gems > 1000);
            gems = Purse.Gems;
            TestConfig.Instance.TestBlockPackFromServer = true;
            var pack = ann.Game.ShopDataManager.ShopCardPackItems[0];
            new ShopPurchase(pack, default).Buy();
            // The run ends as soon as the gems fall: the pack is paid for, but nobody has opened
            // it. The lower amount is kept as the measure for the next run.
            ann.Until(() => Purse.Gems < gems);
            gems = Purse.Gems;
        }
        using var again = Start(server);
        // An open popup is not enough; a card in it must be active, which shows that the contents
        // have arrived.
        again.Until(() => Pack?._cardVisuals.Exists(card => card.Owner.Active) == true);
        // Counted while the pack is open. Waiting, closing it and going home once more must change
        // neither this number nor the gems, or the pack was given or charged again.
        var copies = Copies;
        again.Seconds(12);
        Pack!.ClosePopup();
        again.Seconds(3);
        Assert.Null(Pack);
        Assert.Equal((gems, copies), (Purse.Gems, Copies));
        GameSceneLoader.Instance.BackToFirstScene();
        again.Until(() => IsAtHome);
        again.Seconds(3);
        Assert.Null(Pack);
        Assert.Equal((gems, copies), (Purse.Gems, Copies));
        Assert.Empty(again.Errors);
    }

    [Fact]
    public async Task A_won_pack_is_offered_at_home_until_it_is_opened()
    {
        await using var server = await ServerForGames.Start();
        using (var ann = Start(server))
        {
            // The victory is reported by hand instead of being played; the trophies show that the
            // server has booked it.
            Tell(new(OperationsCode.GameOverTutorial) { [ParameterCode.Result] = 2, [ParameterCode.TutVer] = 4 });
            ann.Until(() => Player.Me.trophy > 0);
        }
        // This run only sees the offer and leaves it unopened, so the next one must be offered the
        // pack again.
        using (var ann = Start(server))
        {
            ann.Until(() => GameLoop.Find<CardPackInfoPopupV2>() is not null);
        }
        using var again = Start(server);
        again.Until(() => GameLoop.Find<CardPackInfoPopupV2>() is not null);
        // Opening costs keys, so a smaller number afterwards proves that the pack was really
        // opened and not just shown.
        var keys = again.Game.CardPackDataManager.GetCurrentKey();
        again.Play("press OpenButton");
        again.Until(() => Pack?._cardVisuals.Exists(card => card.Owner.Active) == true);
        Assert.True(again.Game.CardPackDataManager.GetCurrentKey() < keys);
        Pack!.ClosePopup();
        GameSceneLoader.Instance.BackToFirstScene();
        again.Until(() => IsAtHome);
        again.Seconds(3);
        Assert.Null(GameLoop.Find<CardPackInfoPopupV2>());
        Assert.Empty(again.Errors);
    }

    [Fact]
    public async Task What_came_with_an_offer_is_there_from_the_answer_on()
    {
        await using var server = await ServerForGames.Start(isForDevelopers: true);
        int copies;
        using (var ann = Start(server))
        {
            // One request is enough to pass 1000 gems; five are sent to pass 5000, so that the
            // offer can be afforded.
            for (var i = 0; i < 5; i++) Tell(new(OperationsCode.AddGem));
            ann.Until(() => Purse.Gems > 5000);
            ann.Game.UserOfferManager.RefreshShopOfferData(true);
            OfferShopItem? offer = null;
            // The list is searched anew at each check because the refresh is answered later. The
            // offer must cost gems and hold both a pack and gold, hence a Packid of 0 or more and
            // Gold above 0.
            ann.Until(() => (offer = ann.Game.UserOfferManager.OfferList.Find(offer => offer.GetConfigData() is { CURRENCYTYPE: CurrencyType.Gem, Packid: >= 0, Gold: > 0 })) is not null);
            var answers = GameRun.Listen<BuyOfferResponseEvent>();
            offer!.BuyItem();
            ann.Until(() => answers.Count == 1);
            // Counted after the answer but before the pack opens. The next run must find the same
            // number, so the cards are credited with the answer and opening the pack only shows
            // them.
            copies = Copies;
            Assert.NotNull(Gifts.Now.Next?.Pack);
            Assert.Null(Pack);
            // Nothing can be pressed until it opens.
            Assert.NotNull(ScreenCover.Instance.currentPopupOnTop);
        }
        using var again = Start(server);
        again.Until(() => Pack?._cardVisuals.Exists(card => card.Owner.Active) == true);
        Assert.Equal(copies, Copies);
        Assert.Empty(again.Errors);
    }

    [Fact]
    public async Task A_waiting_pack_goes_by_the_servers_clock_alone()
    {
        await using var server = await ServerForGames.Start(isForDevelopers: true);
        using var ann = Start(server);
        // Reads the first slot afresh at each call, so a changed state is noticed; null means that
        // the slot is empty.
        static SlotData? Slot() => HomeChestSlotData.Now.GetChestSlotData(0);
        Tell(new(OperationsCode.AddChestSlot));
        ann.Until(() => Slot() is { State: StateChest.CountDown, SecondsTimeRemaining: > 0 });

        // Here it seems ready: it comes back unopened and unpaid.
        var gems = Purse.Gems;
        (Slot()!.State, Slot()!.SecondsTimeRemaining) = (StateChest.Ready, 0);
        // The local state says Ready, but the server still counts down. Its answer puts CountDown
        // back, the pack popup goes away, and equal gems show that opening early was not charged.
        GameLoop.Find<ChestGroupController>()!.chestSlots[0].OnClick();
        ann.Until(() => Slot() is { State: StateChest.CountDown });
        ann.Until(() => Pack is null);
        Assert.Equal(gems, Purse.Gems);

        // The computer slept through the night.
        server.Pass(TimeSpan.FromHours(25));
        // Only the server's clock was moved. The slot turns Ready without the test touching it,
        // and the same click now opens the pack and empties the slot.
        ann.Until(() => Slot() is { State: StateChest.Ready });
        GameLoop.Find<ChestGroupController>()!.chestSlots[0].OnClick();
        ann.Until(() => Pack?._cardVisuals.Exists(card => card.Owner.Active) == true);
        Assert.Null(Slot());
    }

    [Fact]
    public async Task Nobody_pays_for_a_deal_that_changed_before_his_eyes()
    {
        await using var server = await ServerForGames.Start();
        using var ann = Start(server);
        // A free deal would prove nothing here, so one with a price above 0 is taken.
        var deal = ann.Game.ShopDataManager.DailyDealItems.Find(deal => deal.itemData is { price: > 0 })!;
        var toasts = GameRun.Listen<ToastPopupData>();
        // The purchase popup is opened before the day passes, so that it has to close by itself
        // once its deal is gone.
        PopupManager.Instance.ShowBuyItemPopup(new(deal, default));
        server.Pass(TimeSpan.FromDays(1), ann);
        var cards = GameRun.Listen<ItemCardTroopPurchasedEvent>();
        // The server has others by now, the game doesn't know it yet.
        deal.BuyItem();
        // Both signs are awaited: the player is told by a toast, and the old deal has left the
        // list. No card may have been bought by then, and no new deal may be marked as collected.
        ann.Until(() => toasts.Count > 0 && !ann.Game.ShopDataManager.DailyDealItems.Contains(deal));
        ann.Seconds(1);
        Assert.Null(GameLoop.Find<BaseConfirmBuyItemPopup>());
        Assert.Empty(cards);
        Assert.DoesNotContain(ann.Game.ShopDataManager.DailyDealItems, other => other.isCollected);
        Assert.Empty(ann.Errors);
    }

    [Fact]
    public async Task Whoever_leaves_the_clock_before_it_answers_finds_his_prizes_at_home()
    {
        await using var server = await ServerForGames.Start();
        using var ann = Start(server);
        // Signing in can bring up popups of its own; the clock is opened only when none is on top
        // and a free turn is left.
        ann.Until(() => LuckySpinLocalData.Now.IsFreeTurnLeft() && ScreenCover.Instance.currentPopupOnTop is null);
        PopupManager.Instance.ShowPopup(PopupType.LuckySpinPopup);
        ann.Seconds(0.5f);
        MessageBus.Publish(new LuckySpinRequest(DailySpinType.FreeSpin, 1));
        // Closed right after the request, with no frame run in between, so the answer finds the
        // clock already gone. The prizes must then appear in their own popup.
        GameLoop.Find<LuckySpinPopup>()!.ClosePopup();
        ann.Until(() => GameLoop.Find<LuckySpinRewardPopup>() is not null);
        GameLoop.Find<LuckySpinRewardPopup>()!.ClosePopup();
        ann.Frames(5);
        // Once the prizes were seen and closed, nothing may stay queued, or they would be shown
        // again.
        Assert.Null(Gifts.Now.Next);
        Assert.Empty(ann.Errors);
    }
}
