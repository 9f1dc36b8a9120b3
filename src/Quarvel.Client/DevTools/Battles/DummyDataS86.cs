using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.DevTools;

/// A long supply of cards out of the player's own deck, to try out hands with.
public static class DummyDataS86
{
    public const int totalSlot = 6, defaultAvailableslot = 4;

    /// In seconds.
    public const int delayTimeGetNewCard = 1, newCardPreparingTime = 3;

    private const int Supply = 100;

    public static List<int> GetListPlayerCardID()
    {
        var deck = GameSingleton.Instance.CardManager.CurrentDeck;
        return [.. Random.Shared.GetItems([.. deck.CardList, deck.HeroId], Supply)];
    }
}
