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
        var cards = GameSingleton.Instance.CardManager;
        var deck = cards.CurrentDeck;
        var made = new List<SceneObject>();
        Make(deck.HeroId, allocateNumberHero);
        foreach (var card in deck.CardList) Make(card, allocateNumber);
        foreach (var unit in made) Pool.Recycle(unit);

        void Make(int cardId, int count)
        {
            var path = GameSingleton.Instance.VisualDatabaseManager.GetArtTroopPrefabPath(cardId);
            for (; count > 0 && Pool.Spawn(path, Owner) is { } unit; count--) made.Add(unit);
        }
    }
}
