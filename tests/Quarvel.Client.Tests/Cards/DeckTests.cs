/*
 * Follows decks and owned cards through CardManager, from the packs the server sends to the deck
 * that goes into battle. WithDeck publishes the cards first and the two decks after them. The
 * tests then read levels, the hero in force and the mark of a new card.
 */
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public class DeckTests
{
    private static GameRun WithDeck()
    {
        var run = new GameRun();
        // Card 1000 comes twice and the first entry counts, so level 4 is expected and not 9. 1001
        // and 1003 are missing here and go into battle at level 1.
        MessageBus.Publish(new CardDataPack([new(1000, 4, 0, true), new(1000, 9, 0, true), new(0, 6, 0, true)]));
        MessageBus.Publish(new CardDeskDataPack([new(0, [1000, 1001, 1003], 0), new(1, [1007], 1)]));
        return run;
    }

    [Fact]
    public void A_deck_goes_into_battle_with_the_players_levels()
    {
        using var run = WithDeck();
        var deck = run.Game.CardManager.GetDeckData(0);

        Assert.Equal((0, 6), (deck.heroData!.cardId, deck.heroData.cardLevel));
        Assert.Equal([(1000, 4), (1001, 1), (1003, 1)], deck.cardDatas.Select(card => (card.cardId, card.cardLevel)));
    }

    [Fact]
    public void Against_another_player_the_servers_deck_counts()
    {
        using var run = WithDeck();
        run.Game.TutorialManager.TutorialOver = true;
        var cards = run.Game.CardManager;
        cards.OnGetDeckDataWhenMatching(new DeckData(new(2, 1), [new(1016, 1)]));
        // The server's deck waits for the gameplay scene: the hero is 0 until then and 2
        // afterwards.
        Assert.Equal(0, cards.GetCardDeckData(0, false)!.HeroId);

        run.Load(SceneName.Gameplay);
        Assert.Equal(2, cards.GetCardDeckData(0, false)!.HeroId);

        BattleSetup.Coming = new() { IsOffline = true };
        // Beginning an offline battle puts the player's own deck back in force.
        BattleSetup.Begin();
        Assert.Equal(0, cards.GetCardDeckData(0, false)!.HeroId);
    }

    [Fact]
    public void A_new_card_stays_new_until_somebody_looks_at_it()
    {
        using var run = WithDeck();
        var (cards, unlocks) = (run.Game.CardManager, GameRun.Listen<CardUnlockedEvent>());

        Assert.True(cards.UnlockCard(1008, Rarity.Rare, true, true));
        Assert.False(cards.UnlockCard(1008, Rarity.Rare, true, true));
        Assert.Single(unlocks);

        // Fresh data from the server must not wipe the mark; opening the card's page does.
        MessageBus.Publish(new CardDataPack([new(1008, 3, 2, true)]));
        Assert.True(cards.GetCardData(1008, false)!.isNewCard);
        MessageBus.Publish(new CardInfoPopupData(1008));
        Assert.False(cards.GetCardData(1008, false)!.isNewCard);
        Assert.Equal(0, cards.TotalNewCard);
    }
}
