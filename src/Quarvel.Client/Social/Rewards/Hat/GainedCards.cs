using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Social;

internal static class GainedCards
{
    /// Copies that the server has given join the player's collection; it tells of them only at the next login.
    public static void Take(int card, int copies, string source)
    {
        var cards = GameSingleton.Instance.CardManager;
        if (cards.GetCardConfigData(card) is not { } row) return;
        if (!cards.IsCardOwned(card)) cards.UnlockCard(card, row.RARITY, true, false);
        if (cards.GetCardData(card, false) is not { } owned) return;
        owned.CurrentDupCard += copies;
        cards.SaveData();
        cards.SendEvent_core_earn_card(source, card, owned.Level, copies);
    }
}
