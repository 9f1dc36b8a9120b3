using Quarvel.Client.App;

namespace Quarvel.Client.Cards;

/// The order in which cards hang on the wall.
public enum CardCollectionCategory { Mana, RarityIncrement, RarityDecrement, Level, Arena }

public static class CardOrder
{
    /// The player's own cards first, then those still to be found, by the arena that has them.
    public static List<int> Sorted(IEnumerable<int> cards, CardCollectionCategory order)
    {
        var manager = GameSingleton.Instance.CardManager;
        var rows = cards.Select(card => manager.GetCardConfigData(card)!).ToLookup(row => manager.IsCardOwned(row.Id));
        return
        [
            .. rows[true].OrderBy(row => order switch
            {
                CardCollectionCategory.Mana => row.Manacost,
                CardCollectionCategory.RarityIncrement => (int)row.RARITY,
                CardCollectionCategory.RarityDecrement => -(int)row.RARITY,
                CardCollectionCategory.Level => manager.GetCardLevel(row.Id),
                _ => -CardManager.GetUnlockArena(row),
            }).Select(row => row.Id),
            .. rows[false].OrderBy(CardManager.GetUnlockArena).ThenBy(row => order switch
            {
                CardCollectionCategory.Mana => row.Manacost,
                CardCollectionCategory.RarityIncrement => (int)row.RARITY,
                _ => -(int)row.RARITY,
            }).Select(row => row.Id),
        ];
    }
}
