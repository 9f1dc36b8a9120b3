/*
 * Gives the player three cards and checks that CardOrder puts them ahead of the others in each
 * listed order, with the others by rising Unlockatarena.
 */
using Quarvel.Engine;

namespace Quarvel.Client.Tests;

public class CardOrderTests
{
    [Theory]
    [InlineData(CardCollectionCategory.Mana, 1000)]
    [InlineData(CardCollectionCategory.RarityIncrement, 1000)]
    [InlineData(CardCollectionCategory.RarityDecrement, 1025)]
    [InlineData(CardCollectionCategory.Level, 1000)]
    [InlineData(CardCollectionCategory.Arena, 1025)]
    public void Own_cards_come_first_then_the_others_arena_by_arena(CardCollectionCategory order, int first)
    {
        using var run = new GameRun();
        MessageBus.Publish(new CardDataPack([new(1007, 9, 0, true), new(1000, 2, 0, true), new(1025, 9, 0, true)]));
        var cards = run.Game.CardManager;

        var sorted = CardOrder.Sorted(cards.GetAllCardUnused(0, false), order);

        // Sorted again, so this tells only who is in front; the chosen order is judged by the
        // first card alone.
        Assert.Equal([1000, 1007, 1025], sorted.Take(3).Order());
        Assert.Equal(first, sorted[0]);
        var arenas = sorted.Skip(3).Select(card => cards.GetCardConfigData(card)!.Unlockatarena).ToArray();
        Assert.Equal(arenas.Order(), arenas);
    }
}
