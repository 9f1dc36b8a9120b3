using Quarvel.Client.App;

namespace Quarvel.Client.Cards;

/// Makes the units of the player's deck before the battle, so that none has to be made in it.
public sealed class PoolHelper : Component
{
    public int allocateNumberHero = 2;
    public int allocateNumber = 5;

    protected override void OnStart() => CreateAllocatedObj();

    public void CreateAllocatedObj()
    {
        var deck = GameSingleton.Instance.CardManager.CurrentDeck;
        Make(deck.HeroId, allocateNumberHero);
        foreach (var card in deck.CardList) Make(card, allocateNumber);

        static void Make(int cardId, int count) => Pool.Warm(GameSingleton.Instance.VisualDatabaseManager.GetArtTroopPrefabPath(cardId), count);
    }
}
