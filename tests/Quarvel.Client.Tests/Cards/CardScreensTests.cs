/*
 * Drives the card popups as a player would and watches the messages that come of it. WithDeck
 * returns a GameRun with owned cards and two decks of the same six; a test then opens a popup,
 * publishes choices or feeds the pointer, and lets time pass before it looks. GameRun.Listen
 * collects events from its call on, so it comes before the step that causes them. The tests also
 * play the server and publish its answers and refusals themselves.
 */
using Quarvel.Engine;
using Quarvel.Protocol;

namespace Quarvel.Client.Tests;

public class CardScreensTests
{
    private const int BakerGuard = 1007, SlingScout = 1001, PepperCook = 2001;

    private static GameRun WithDeck()
    {
        var run = new GameRun();
        int[] deck = [BakerGuard, 1000, SlingScout, 1005, 1042, 1003];
        // PepperCook is owned but in neither deck, so it can be the newcomer. Cards 0 and 1 get 0
        // where the others get 500, which the test about missing copies relies on.
        MessageBus.Publish(new CardDataPack([.. deck.Append(PepperCook).Select(card => new CardDatabaseItem(card, 4, 500, true)), new(0, 6, 0, true), new(1, 6, 0, true)]));
        MessageBus.Publish(new CardDeskDataPack([new(0, [.. deck], 0), new(1, [.. deck], 1)]));
        return run;
    }

    [Fact]
    public void The_server_learns_of_an_edited_deck_once_and_only_if_it_changed()
    {
        using var run = WithDeck();
        var (cards, sent, shown) = (run.Game.CardManager, GameRun.Listen<DeckDataChangedEvent>(), GameRun.Listen<FocusOnNewCardSlot>());

        PopupManager.Instance.ShowChangeCardPopup(new(0, PepperCook));
        Move(run, SlingScout, 2, BakerGuard, 0);
        // Undoes the move before it, so the deck closes as it was opened and nothing may be sent.
        Move(run, BakerGuard, 2, SlingScout, 0);
        GameLoop.Find<ChangeCardPopup>()!.ClosePopup();
        run.Frames(3);
        Assert.Empty(sent);

        PopupManager.Instance.ShowChangeCardPopup(new(0, PepperCook));
        MessageBus.Publish(new OnCardSelected(SlingScout, null, 2));
        // This choice comes while the first is still being carried out and must be ignored:
        // PepperCook takes slot 2, and BakerGuard keeps slot 0.
        MessageBus.Publish(new OnCardSelected(BakerGuard, null, 0));
        run.Seconds(1);
        Assert.Null(GameLoop.Find<ChangeCardPopup>());
        Assert.Equal([BakerGuard, 1000, PepperCook, 1005, 1042, 1003], Assert.Single(sent).changedData.CardList);
        Assert.Equal([new(PepperCook)], shown);
        Assert.Empty(run.Errors);
    }

    /// The case opens below the finger that holds the card.
    [Theory]
    [InlineData(0, false)]
    [InlineData(0.02f, false)]
    [InlineData(0.2f, true)]
    public void A_held_card_joins_the_deck_only_where_it_was_carried(float way, bool joins)
    {
        using var run = WithDeck();
        var popup = PopupManager.Instance.ShowChangeCardPopup(new(0, PepperCook))!;
        run.Seconds(0.5f);
        var place = Pointer.PlaceOf(popup.deckSlots[1].Owner);
        // The finger goes down at a distance of way from slot 1 and is lifted right on it. With 0
        // it does not move, 0.02 is too little, and 0.2 counts as carrying.
        Pointer.Feed(place + new System.Numerics.Vector2(0, way), true);
        run.Frames(2);
        popup.TakeUp(Pointer.Touches[0]);
        run.Frames(10);
        Pointer.Feed(place, true);
        run.Frames(10);
        Pointer.Feed(place, false);
        run.Seconds(1);
        Assert.Equal(joins, run.Game.CardManager.IsCardStayOnDeck(PepperCook, false));
        Assert.Equal(joins, GameLoop.Find<ChangeCardPopup>() is null);
    }

    [Fact]
    public void The_choice_of_heroes_takes_its_first_tap()
    {
        using var run = new GameRun();
        var picks = GameRun.Listen<PickHeroEvent>();
        // The login is announced twice, and even so the first tap on the popup has to count.
        for (var i = 0; i < 2; i++) MessageBus.Publish(new ServerStatusDataTrigger(EventCode.UserLoggedIn));
        for (var i = 0; i < 600 && GameLoop.Find<PickHeroPopup>() is null; i++) run.Frames(1);

        // She stays to cheer until her battle comes.
        for (var i = 0; i < 2; i++)
        {
            GameLoop.Find<PickHeroPopup>()!.OnConfirmPickHero();
            run.Seconds(1);
        }

        // Confirmed twice, a second apart, but picked once.
        Assert.Equal([new(0)], picks);
    }

    [Fact]
    public void A_slip_about_a_skill_is_there_each_time_beside_what_was_tapped()
    {
        using var run = WithDeck();
        // Opened twice, as the second slip could otherwise come back with the transparency the
        // first one was closed with.
        for (var time = 0; time < 2; time++)
        {
            PopupManager.Instance.ShowSkillInfoPopup(5, 0, new(0, -4, 0));
            run.Seconds(0.3f);
            var slip = GameLoop.Find<SkillInforPopup>()!;
            // Without a CanvasGroup nothing can fade the slip, so it counts as fully visible.
            Assert.Equal(1, slip.Owner.Get<CanvasGroup>()?.Alpha ?? 1);
            Assert.InRange(slip.RectTransform.AnchoredPosition.Y - slip.RectTransform.Size.Y / 2, -400, -250);
            slip.ClosePopup();
            run.Seconds(0.3f);
        }
    }

    [Fact]
    public void Cards_of_a_deck_change_places_and_nobody_joins_or_leaves()
    {
        using var run = WithDeck();
        var sent = GameRun.Listen<DeckDataChangedEvent>();
        var popup = PopupManager.Instance.ShowChangeCardPopup(new(0, SlingScout, isSwapMode: true))!;
        Assert.False(popup.baseSlot.Owner.Active);

        Move(run, SlingScout, 2, BakerGuard, 0);
        // In swap mode a choice brings nobody in, so the deck sent below differs only by the
        // exchange of slots 0 and 2.
        MessageBus.Publish(new OnCardSelected(SlingScout, null, 0));
        run.Seconds(1);
        popup.DoClose();
        run.Frames(3);

        Assert.Equal([SlingScout, 1000, BakerGuard, 1005, 1042, 1003], Assert.Single(sent).changedData.CardList);
    }

    [Fact]
    public void An_upgrade_is_asked_for_once_or_again_after_a_refusal_and_counts_also_when_nobody_waits_for_it()
    {
        using var run = WithDeck();
        var (cards, asked) = (run.Game.CardManager, GameRun.Listen<RequestUpgradeCardData>());
        // Plenty of gold, so that the purse is no reason for a missing request.
        Player.Me.gold = 100000;
        PopupManager.Instance.ShowCardInfo(new(BakerGuard));
        var info = GameLoop.Find<CardInfoPopup>()!;
        info.OnUpgradeCardBtnClicked();
        // The first request is still unanswered, so this click must not send another.
        info.OnUpgradeCardBtnClicked();
        Assert.Single(asked);
        // The refusal ends the wait, and the next click may ask again.
        MessageBus.Publish(new RequestRefused(OperationsCode.UpgradeCard, ""));
        info.OnUpgradeCardBtnClicked();
        Assert.Equal(2, asked.Count);

        info.ClosePopup();
        run.Seconds(1);
        // The popup is closed by now, so level 5 and 3 copies must reach the card data without it.
        MessageBus.Publish(new ServerResponseUpgradeCardData(new(BakerGuard, 5, 3)));
        Assert.Equal((5, 3), (cards.GetCardLevel(BakerGuard), cards.GetCardData(BakerGuard, false)!.CurrentDupCard));
    }

    [Fact]
    public void Whoever_taps_through_the_ceremony_pays_for_no_second_level()
    {
        using var run = WithDeck();
        var asked = GameRun.Listen<RequestUpgradeCardData>();
        Player.Me.gold = 100000;
        PopupManager.Instance.ShowCardInfo(new(BakerGuard));
        var info = GameLoop.Find<CardInfoPopup>()!;
        info.OnUpgradeCardBtnClicked();
        // With 5000 copies left the next level is within reach, so a lack of copies cannot be what
        // holds back the second request.
        MessageBus.Publish(new ServerResponseUpgradeCardData(new(BakerGuard, 5, 5000)));
        run.Seconds(1);
        for (var i = 0; i < 2; i++) GameLoop.Find<UpgradeCardPopup>()!.OnClickPopupBackground();
        run.Seconds(0.4f);
        // Only 0.4 seconds after the taps this click must still be ignored; a second later the
        // same click asks for the next level.
        info.OnUpgradeCardBtnClicked();
        Assert.Single(asked);
        run.Seconds(1);
        info.OnUpgradeCardBtnClicked();
        Assert.Equal(2, asked.Count);
    }

    [Fact]
    public void Without_enough_copies_nothing_is_asked_of_the_server_or_the_purse()
    {
        using var run = WithDeck();
        var (asked, missing) = (GameRun.Listen<RequestUpgradeCardData>(), GameRun.Listen<NotEnoughResourceEvent>());
        // Card 0 has no copies to spend, so the click may cause neither a request nor a
        // NotEnoughResourceEvent.
        PopupManager.Instance.ShowCardInfo(new(0));
        GameLoop.Find<CardInfoPopup>()!.OnUpgradeCardBtnClicked();
        Assert.Empty(asked);
        Assert.Empty(missing);
    }

    /// <summary>
    /// The slots are those at the time of the call, so a second move must name the cards where the
    /// first one left them. The wait lets the exchange finish before the next step.
    /// </summary>
    private static void Move(GameRun run, int card, int from, int onto, int to)
    {
        MessageBus.Publish(new OnCardReplaced(new(CardSlotType.DeckSlot, card, from), new(CardSlotType.DeckSlot, onto, to)));
        run.Seconds(0.4f);
    }
}
