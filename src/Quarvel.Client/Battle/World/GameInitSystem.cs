/*
 * Fills the game context with the unique components of a fresh battle, builds the battlefield from
 * the map's configuration, runs GameInit on the ClientInOutManager, and last warms sounds and
 * pooled prefabs. The Set calls expect a context that does not hold these components yet, so
 * Contexts.Reset belongs between two battles.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;

namespace Quarvel.Client.Battle;

/// Prepares the world for a battle.
public sealed class GameInitSystem(Contexts contexts) : IInitializeSystem
{
    private readonly GameContext game = contexts.game;

    public void Initialize()
    {
        game.SetGameState(GameState.Ready);
        game.SetSnapshotQueue([]);
        game.SetEntityList([], []);
        game.SetSnapshotSet(null, null);
        game.SetGameFrame(0);
        game.SetSnapshotProcessSpeed(1);
        game.SetMonitor(new());
        game.SetHeroStatus([true, true]);
        game.SetHeroCooldown(new int[4], new bool[4]);
        game.SetTeamSide(BattleSetup.Now.Team);
        game.SetGameEntityCount(0);
        game.SetManaValue(new int[2]);
        InitMap();
        GameSingleton.Instance.ClientInOutManager.GameInit();
        WarmUp();
    }

    private void InitMap()
    {
        var config = contexts.meta.configService.instance;
        var mapId = config.GetMapId();
        LogMessage.Log($"MapId>>>>>>>>>{mapId}");
        var field = new BattleFieldManager();
        field.InitBattleField(config.GetBattlefieldConfigData(), config.GetGameplayMode());
        field.InitMapData(config.GetMapConfigData(mapId));
        game.SetBattlefield(field);
        config.SetMapVisual(BattleSetup.Now.Arena);
    }

    /// Nothing has to be made or loaded while the battle runs.
    private void WarmUp()
    {
        var singleton = GameSingleton.Instance;
        var cards = singleton.CardManager;
        var cast = cards.CurrentDeck.CardList.Append(cards.CurrentDeck.HeroId);
        var opponent = BattleSetup.Now.Opponent;
        // Offline, or with a negative hero number, the opponent's cards are left out; 0 counts as
        // a hero.
        var isKnown = !BattleSetup.Now.IsOffline && opponent.heroID >= 0;
        if (isKnown) cast = [.. cast, .. (opponent.cardInDesks ?? []).Select(card => card.cardId), opponent.heroID];
        singleton.SoundToolManager.CacheOnly([.. cast, Fixtures.Hall, Fixtures.Lens]);
        // They stand there from the first moment on.
        Pool.Warm(singleton.VisualDatabaseManager.GetArtTroopPrefabPath(Fixtures.Lens), 2);
        // Without a known opponent, warming ends with the lens prefab; the deck's troops and the
        // health bars are not pooled in advance.
        if (!isKnown) return;
        LogMessage.Log("Load sounds for troops!");
        // A missing list counts as empty and cards without a configuration are skipped; the others
        // get twice their row.Count, so 3 gives 6 pooled prefabs.
        foreach (var card in Player.Me.cardInDesks ?? [])
            if (cards.GetCardConfigData(card.cardId, false) is { } row)
                Pool.Warm(singleton.VisualDatabaseManager.GetArtTroopPrefabPath(card.cardId), 2 * row.Count);
        if (singleton.VisualDatabaseManager.GetVFX(VFXId.HealthBar_Troop) is { } bar) Pool.Warm(bar.Prefab, 10);
    }
}
