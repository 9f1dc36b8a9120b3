/*
 * Checks cooldowns, card levels and the dealing of hands. Most tests build a deck, call Init with
 * a seeded random service and then play or deal cards; Init comes first because it brings in the
 * config and the randomness. Hands hold card indices, not card ids.
 */
namespace Quarvel.Simulation.Tests;

public class DeckTests
{
    private static readonly BaseServerConfigManager Config = TestBattle.PlainConfig;

    [Fact]
    public void The_hero_may_leave_once_its_first_cooldown_is_over()
    {
        var deck = TestBattle.Deck();
        deck.Init(Config, new CustomRandomService(1));
        var frames = 0;
        for (; deck.IsCooldown(SimulatorTools.cardIndexForHero); frames++)
            deck.OnUpdate(frames, 0.2f);
        // Five updates of 0.2 seconds make one second, so the cooldown times 5 is the expected
        // count. One frame of tolerance takes up the rounding of the added floats.
        Assert.Equal(Config.GetInitHeroCooldown(0) * 5, frames, 1.0);

        // Deployed on that very frame: the level must still fit its bits.
        deck.StartRunCardCooldown(SimulatorTools.cardIndexForHero);
        Assert.Equal(7, deck.GetEncodedCooldownTime(SimulatorTools.cardIndexForHero, 7));
        deck.StopRunCardCooldown(SimulatorTools.cardIndexForHero);
        Assert.Equal(0, deck.GetEncodedCooldownTime(SimulatorTools.cardIndexForHero, 7));
    }

    [Fact]
    public void The_fifth_hero_raises_expensive_cards()
    {
        var cards = new[] { 1000, 1014, 1018 }.Select(id => new CardData(id, 3)).ToList();
        new DeckData(new CardData(5, 3), cards).Init(Config, new CustomRandomService(1));
        // Cards that cost 5 mana or more rise from level 3 to 4, the others stay at 3.
        Assert.Equal(cards.Select(card => Config.GetCardConfigData(card.cardId)!.Manacost >= 5 ? 4 : 3), cards.Select(card => card.cardLevel));
    }

    [Fact]
    public void Every_card_stays_in_the_round()
    {
        var generator = new DeckDataGenerator();
        generator.Init(6, new CustomRandomService(3));
        var seen = new HashSet<int>(generator.CardsInHand);
        for (var i = 0; i < 20; i++)
        {
            // TroopId is the place in the hand here; i % 4 plays each of the four places five
            // times.
            generator.OnDeployCardInHand(new DeployTroop(UserInputType.DeployCardInHand, 0) { TroopId = i % 4 }, null!, instant: true);
            Assert.Equal(4, generator.CardsInHand.Distinct().Count());
            seen.UnionWith(generator.CardsInHand);
        }
        Assert.Equal([2, 3, 4, 5, 6, 7, 8], seen.Order());
    }

    [Fact]
    public void A_lesson_gets_its_cards_and_loses_none()
    {
        var deck = TestBattle.Deck();
        deck.Init(Config, new CustomRandomService(2));
        var generator = deck.DeckDataGenerator;
        generator.InitForTutorial(deck.GetListCardId(), [1005, 1000], deck.CardIndexInHandToCardId, [1001], true);
        // Assert.Subset takes the larger set first: the hand must contain 3, 4 and 7, in any
        // place.
        Assert.Subset(generator.CardsInHand.ToHashSet(), new HashSet<int> { 3, 4, 7 });
        // Playing the same place three times must still leave four different cards in hand.
        for (var i = 0; i < 3; i++)
            generator.OnDeployCardInHand(new DeployTroop(UserInputType.DeployCardInHand, 0) { TroopId = 3 }, null!, instant: true);
        Assert.Equal(4, generator.CardsInHand.Distinct().Count());
    }

    [Fact]
    public void A_lessons_hero_takes_no_place_in_its_first_hand()
    {
        // Eight seeds, so that one lucky shuffle cannot pass the test.
        for (var seed = 1; seed < 9; seed++)
        {
            var deck = TestBattle.Deck();
            deck.Init(Config, new CustomRandomService(seed));
            var wanted = deck.GetListCardId().TakeLast(3).ToList();
            // The hero stands first in the list on purpose: it must be passed over, so that the
            // three wanted cards fill the first three places in their order.
            FirstHand.Deal(deck, [deck.heroData!.cardId, .. wanted]);
            Assert.Equal(wanted, deck.DeckDataGenerator.CardsInHand.Take(3).Select(index => deck.CardIndexInHandToCardId[index]));
        }
    }
}
