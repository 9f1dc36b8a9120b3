using Quarvel.Client.App;

namespace Quarvel.Client.Cards;

/// <summary>What this room adds to the hubs that everybody uses.</summary>
public static class CardsExtras
{
    extension(GameSingleton game)
    {
        public CardManager CardManager => Run.Get<CardManager>();
    }

    extension(CacheTool)
    {
        public static PickHeroLocalData pickHeroLocalData => Run.Get<PickHeroLocalData>();
    }
}
