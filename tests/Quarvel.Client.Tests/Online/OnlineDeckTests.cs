/*
 * Checks that decks and card levels agree between game and server when the line breaks, when the
 * server refuses or when the player is hasty. The tests change something through CardManager or
 * MessageBus and then wait for the server's word. That word is seen as a CardDeskDataPack, a line
 * in the run's log, a toast or a changed value. Where a restart is involved, the listener's list
 * must be empty beforehand, so that a pack in it proves a new sign-in.
 */
using Quarvel.Engine;

namespace Quarvel.Client.Tests;

public class OnlineDeckTests
{
    [Fact]
    public async Task A_deck_is_the_same_wherever_its_player_signs_in()
    {
        await using var server = await ServerForGames.Start();
        using var ann = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy, server.Address);
        ann.Until(() => ServerLine.Now.IsLoggedIn && ann.Game.CardManager.GetAllCardData().Count > 0);
        var (cards, packs) = (ann.Game.CardManager, GameRun.Listen<CardDeskDataPack>());
        var before = cards.GetCardDeckData(0, true)!.CardList;

        cards.SwapCardData(0, before[0], before[5]);
        cards.DispatchChangedDeckData(0);
        // Before the answer can come, the line breaks.
        await server.Restart();
        // The pack of the new sign-in must not put the old order back over a change that had not
        // been answered yet.
        ann.Until(() => packs.Count > 0);
        Assert.Equal(before[5], cards.GetCardDeckData(0, true)!.CardList[0]);

        // From here on the server has confirmed the change, so the second restart tests what the
        // server remembers.
        ann.Until(() => ann.Log.Exists(line => line.EndsWith("Response Change User Deck")));
        packs.Clear();
        await server.Restart();
        ann.Until(() => packs.Count > 0);
        // Read from the newest pack and not from CardManager, whose own copy would hide a server
        // that had forgotten.
        Assert.Equal(before[5], packs[^1].listCardData[0].CardList[0]);
    }

    [Fact]
    public async Task The_deck_that_is_shown_is_the_one_that_fights()
    {
        await using var server = await ServerForGames.Start();
        using var ann = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy, server.Address);
        ann.Until(() => ServerLine.Now.IsLoggedIn && ann.Game.CardManager.GetAllCardData().Count > 0);
        var cards = ann.Game.CardManager;
        cards.ChangeCardDeck(2);
        ann.Until(() => ann.Log.Exists(line => line.EndsWith("Response Change User Deck")));

        // Another machine remembers another one.
        Preferences.SetInt("Current_Deck", 0);
        // Makes the game believe in deck 0 although the server was told 2; after the next sign-in
        // the server's choice must win.
        cards.LoadCacheDeckId();
        var packs = GameRun.Listen<CardDeskDataPack>();
        await server.Restart();
        ann.Until(() => packs.Count > 0);
        Assert.Equal(2, cards.GetCurrentDeckId());

        cards.ChangeCardDeck(1);
        // Cleared before the restart, or the earlier pack would end the wait at once. Nothing
        // waits for an answer to deck 1, so this choice must outlive the break too.
        packs.Clear();
        await server.Restart();
        ann.Until(() => packs.Count > 0);
        Assert.Equal(1, cards.GetCurrentDeckId());
    }

    [Fact]
    public async Task A_refused_deck_is_not_shown_any_longer()
    {
        await using var server = await ServerForGames.Start();
        using var ann = new GameRun(PolicyLocalData.Now.SetUserAcceptPolicy, server.Address);
        ann.Until(() => ServerLine.Now.IsLoggedIn && ann.Game.CardManager.GetAllCardData().Count > 0);
        var cards = ann.Game.CardManager;
        var before = cards.GetCardDeckData(0, true)!.CardList;

        const int someoneElses = 2002;
        cards.ReplaceCardData(0, before[0], someoneElses);
        cards.DispatchChangedDeckData(0);
        // The wait ends when the strange card is out of the deck; the whole list, order included,
        // must then be as before.
        ann.Until(() => !cards.GetCardDeckData(0, false)!.CardList.Contains(someoneElses));
        Assert.Equal(before, cards.GetCardDeckData(0, false)!.CardList);
    }

    [Fact]
    public async Task Who_asks_again_before_the_answer_pays_for_one_level_and_hears_of_no_failure()
    {
        const int baker = 1007;
        await using var server = await ServerForGames.Start();
        using var ann = GameRun.SignedIn(server.Address);
        ann.Until(() => ServerLine.Now.IsLoggedIn && Player.Me.gold > 0 && ann.Game.CardManager.IsCardOwned(baker));
        var (toasts, level, gold) = (GameRun.Listen<ToastPopupData>(), ann.Game.CardManager.GetCardLevel(baker), Player.Me.gold);
        // Both requests go out in one go, with no chance for the game to handle an answer in
        // between.
        for (var i = 0; i < 2; i++) MessageBus.Publish(new RequestUpgradeCardData(baker));
        ann.Until(() => Player.Me.gold < gold && ann.Game.CardManager.GetCardLevel(baker) > level);
        // Leaves time for a second upgrade or a late failure to show: from level 3, say, the card
        // must be at 4 and not at 5.
        ann.Seconds(2);
        Assert.Equal(level + 1, ann.Game.CardManager.GetCardLevel(baker));
        Assert.Empty(toasts);
    }

    [Fact]
    public async Task A_refused_upgrade_is_told_once_and_leaves_the_sign_alive()
    {
        await using var server = await ServerForGames.Start();
        using var ann = GameRun.SignedIn(server.Address);
        var (cards, told, asked) = (ann.Game.CardManager, GameRun.Listen<ToastPopupData>(), GameRun.Listen<RequestUpgradeCardData>());
        ann.Until(() => GameSceneLoader.Instance.currentScene == SceneName.LobbyScene);
        ann.Seconds(2);
        // The server knows that the first hero has no copies yet.
        var card = cards.CurrentDeck.HeroId;
        (cards.GetCardData(card, false)!.CurrentDupCard, Player.Me.gold) = (500, 100_000);

        // The 500 copies and the gold exist in this game alone. They let the click pass as
        // affordable, so that the refusal comes from the server.
        PopupManager.Instance.ShowCardInfo(new(card));
        var sheet = GameLoop.Find<CardInfoPopup>()!;
        // The second round proves that the button still works after a refusal: by round i there
        // must be i requests and i toasts.
        for (var i = 1; i <= 2; i++)
        {
            sheet.OnUpgradeCardBtnClicked();
            ann.Until(() => told.Count == i);
            Assert.Equal((i, Ui.Local("TITLE_CAN_NOT_UPGRADE_CARD")), (asked.Count, told[^1].notifyContent));
            // A few frames for the loading sign to go; if it stayed, it would cover the sheet.
            ann.Frames(3);
            Assert.Null(GameLoop.Find<LoadingPopup>());
        }
    }
}
