/*
 * Answers the battle's questions about cards, maps and templates from the game-wide managers and
 * the current BattleSetup. Init has to run first, since it fetches the player's deck and sets the
 * size of the field.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Rules;

namespace Quarvel.Client.Battle;

public sealed class EngineConfigService : Component, IConfigService
{
    private readonly BattlefieldConfigData _battlefieldConfigData = new();
    private DeckData? userDeckData;

    /// The map's picture hangs here.
    public SceneObject? mapParent;

    public MapFxDatabase _mapFxDatabase = new();

    private static CardManager Cards => GameSingleton.Instance.CardManager;
    private static VisualDatabaseManager Visuals => GameSingleton.Instance.VisualDatabaseManager;

    public void Init()
    {
        userDeckData = Cards.GetDeckData(Cards.GetCurrentDeckId());
        (_battlefieldConfigData.Collums, _battlefieldConfigData.Rows) = BattleSetup.Now.Mode == GameplayMode.LongCastle ? (18, 29) : (32, 48);
    }

    /// <summary>
    /// An effect without a prefab of its own falls back to a path built from its enum name, or from
    /// the bare number when the id has no name.
    /// </summary>
    public string? GetPrefab(AssetType assetType, int id) => assetType switch
    {
        AssetType.VisualFx => Visuals.GetVFX((VFXId)id)?.Prefab ?? "Prefabs/FX/" + (VFXId)id,
        AssetType.Troop => Visuals.GetArtTroopPrefabPath(id),
        _ => null,
    };

    public CardConfigData? GetCardConfigData(int id) => Cards.GetCardConfigData(id, false);
    public BattlefieldConfigData GetBattlefieldConfigData() => _battlefieldConfigData;
    public int[,]? GetMapConfigData(int mapId) => GameSingleton.Instance.MapDatabaseManager.GetCurrentMapData(mapId);
    public void SetMapVisual(int mapId_countFrom1) => Pool.Spawn(GameSingleton.Instance.MapDatabaseManager.GetGameplayMapPrefab(mapId_countFrom1, GetGameplayMode()), mapParent);
    public SceneObject? CreateTroopObject(int cardId, SceneObject? parent) => Pool.Spawn(Visuals.GetArtTroopPrefabPath(cardId), parent);
    /// <summary>
    /// Null until Init has found a deck.
    /// </summary>
    public CardData? GetCardData(int cardId) => userDeckData?.GetCardData(cardId);
    public MapDecoData? GetMapDecoration(int mapId) => _mapFxDatabase.MapDecoDatas.Find(map => map.mapId == mapId);
    public GameplayMode GetGameplayMode() => BattleSetup.Now.Mode;

    /// <summary>
    /// The index drawn from weight is used in mapFxId, so both must keep the same order and
    /// matching lengths. A map without effects gives 0, for which CreateEffectView makes nothing.
    /// </summary>
    public int GetMapEffect(int mapId) => _mapFxDatabase.MapEffectDatas.Find(map => map.mapId == mapId) is { } effects
        ? effects.mapFxId[new CustomRandomService().GetRandomIndex(effects.weight)]
        : 0;

    public int GetMapId() => BattleMaps.Of(BattleSetup.Now.Mode, BattleSetup.Now.Map);
}
