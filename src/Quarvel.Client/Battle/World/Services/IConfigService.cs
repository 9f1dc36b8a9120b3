using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// What the battle needs of cards, maps and templates.
public interface IConfigService
{
    void Init();

    /// The template's path; null for none.
    string? GetPrefab(AssetType assetType, int id);

    CardConfigData? GetCardConfigData(int id);
    BattlefieldConfigData GetBattlefieldConfigData();
    int[,]? GetMapConfigData(int mapId);
    void SetMapVisual(int mapId_countFrom1);
    SceneObject? CreateTroopObject(int cardId, SceneObject? parent);

    /// The card as the player's deck has it.
    CardData? GetCardData(int cardId);

    int GetMapEffect(int mapId);
    MapDecoData? GetMapDecoration(int mapId);
    GameplayMode GetGameplayMode();
    int GetMapId();
}
