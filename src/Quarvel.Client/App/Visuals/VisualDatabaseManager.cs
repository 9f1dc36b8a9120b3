/*
 * Answers lookups in two ways: by searching the configured tables for a key, or by building a
 * resource path from an id, which is either returned or loaded as a sprite. PosInit copies the
 * table references from GameConfigManager, so a lookup that reads a table works only after it has
 * run, while one that just formats a path doesn't depend on it. Callers have to be ready for a
 * null sprite or row; the two card name colours fall back to white instead.
 */
namespace Quarvel.Client.App;

/// Finds the picture, colour or template for anything that is shown. What has none gives null, or white.
public sealed class VisualDatabaseManager : IManager
{
    /// <summary>
    /// The {0} takes the troop's id: 1039 gives "Prefabs/CharacterPrefabs/1039Prefab".
    /// </summary>
    private const string troopPrefabPath = "Prefabs/CharacterPrefabs/{0}Prefab";

    /// <summary>
    /// These four are null until PosInit has run, whatever their types say: null! silences the
    /// compiler and checks nothing.
    /// </summary>
    private CardPackTimelineConfig cardPackTimelineConfig = null!;
    private GameplayVisualDatabase gameplayVisuals = null!;
    private VFXDatabase vFXDatabase = null!;
    private SpriteDatabase spriteDatabase = null!;

    public void Init() { }

    /// <summary>
    /// Reads another manager through GameSingleton, so GameConfigManager must hold its databases by
    /// the time this is called.
    /// </summary>
    public void PosInit()
    {
        var config = GameSingleton.Instance.GameConfigManager;
        gameplayVisuals = config.GameplayVisualDatabase;
        // Despite the property's name, what comes from it are the pack timelines that
        // GetCardPackTimeLine searches.
        cardPackTimelineConfig = config.AbilitiesRankDatabase;
        spriteDatabase = config.VisualDatabase.spriteDatabase;
        vFXDatabase = config.VisualDatabase.vFXDatabase;
    }

    public void OnDisable() { }

    // Effects and templates
    public VFXData? GetVFX(VFXId id) => vFXDatabase.GetVFX(id);
    public BeHitData GetBeHitData() => vFXDatabase.BehitData;
    public string GetExtrapolateView() => vFXDatabase.extrapolateView;
    public string GetChatMessageObjectWorldspace() => vFXDatabase.chatMessageObjectWorldspace;
    public string GetShowDamageblock() => vFXDatabase.showDamageBlock;
    public string GetArtTroopPrefabPath(int troopId) => string.Format(troopPrefabPath, troopId);
    public string GetArenaSkeletalAsset(int arenaId) => $"Prefabs/ArenaIcons/Arena{arenaId}";
    public GameplayVisualDataItem? GetTroopVisualDataItem(int cardId) => gameplayVisuals.ListTroopVisual.Find(troop => troop.cardId == cardId);
    public CastleVisualProfile? GetCastleVisualProfile(GameplayMode mode) => gameplayVisuals.CastleVisualProfiles.Find(profile => profile.GamepMode == mode);
    public CardPackTimelineConfigData? GetCardPackTimeLine(CardPackType type) => cardPackTimelineConfig.dataConfigs.Find(pack => pack.type == type);

    // Pictures by what they stand for
    public Sprite? GetNotiIcon(NotificationIconType type) => Find(spriteDatabase.ListNotificationSprite, type);
    public Sprite? GetStatIcon(StatType type) => Find(spriteDatabase.ListStatTypeSprite, type);
    /// <summary>
    /// Shares its name with the lookup above; the enum type of the argument decides which table is
    /// searched.
    /// </summary>
    public Sprite? GetStatIcon(SkillValueType type) => Find(spriteDatabase.ListStatSkillSprite, type);
    public Sprite? GetResourceSprite(ResourceType type) => Find(spriteDatabase.ResourceSpriteDatas, type);
    public Sprite? GetCardRectangleFrameSprite(Rarity rarity) => Find(spriteDatabase.ListCardRectangleFrameData, rarity);
    public Sprite? GetCardSquareFrameSprite(Rarity rarity) => Find(spriteDatabase.ListCardSquareFrameData, rarity);
    public Sprite? GetCardFooterFrameSprite(Rarity rarity) => Find(spriteDatabase.ListCardFooterFrameData, rarity);
    public Sprite? GetCardIconByRarity(Rarity rarity) => Find(spriteDatabase.CardIconSpriteDatas, rarity);
    /// <summary>
    /// A pack that the price rules know is drawn by its CARDPACKTYPE, so packs of one type share a
    /// picture. Other ids are looked up in the shop table.
    /// </summary>
    public Sprite? GetShopSpriteData(ShopPackId id) => GameSingleton.Instance.Data.Rules.Prices.GetCardPack(id) is { } pack
        ? Resources.Load<Sprite>("GUI/PackReward/" + pack.CARDPACKTYPE)
        : Find(spriteDatabase.shopSpriteDatas, id);
    public Sprite? GetLobbyBackground(LobbyTabCode tab) => Find(spriteDatabase.lobbyBackgroundSprites, tab);
    public Color GetCardNameColorByRarity(Rarity rarity) => spriteDatabase.CardNameColorData.Find(row => row.rarity == rarity)?.color ?? Color.White;
    public Color GetCardNameBackgroundColorByRarity(Rarity rarity) => spriteDatabase.CardNameBackgroundColorData.Find(row => row.rarity == rarity)?.color ?? Color.White;

    /// The currency's place among the little pictures that prices use.
    public int GetResourcesIconID(ResourceType type) => type switch
    {
        ResourceType.Gold => 0,
        ResourceType.Key => 3,
        _ => 1,
    };

    // Pictures by their resource paths
    public Sprite? GetSpriteByPath(string path) => Resources.Load<Sprite>(path);
    public Sprite? GetArenaIcon(int arena) => GetSpriteByPath($"GUI/RomanizeNumbers/{arena}");
    public Sprite? GetArenaIconWhite(int arena) => GetSpriteByPath($"GUI/RomanizeNumbersWhite/{arena}");
    public Sprite? GetArenaSIcon(int arena) => GetSpriteByPath($"GUI/ArenaBadges/badge_arena_{arena}");
    public Sprite? GetCardRectangleAvatar(int cardId) => GetSpriteByPath($"GUI/Troop-Rectangle-Avatar/card_{cardId}");
    public Sprite? GetCardSquareAvatar(int cardId) => GetSpriteByPath($"GUI/Troop-Square-Avatar/card_{cardId}");
    /// <summary>
    /// The big avatar is the same picture as the rectangle one, so replacing that file changes
    /// both.
    /// </summary>
    public Sprite? GetHeroBigAvatar(int cardId) => GetCardRectangleAvatar(cardId);
    public Sprite? GetHeroIconTutorialRoadBar(int cardId) => GetSpriteByPath($"GUI/TutorialRoadBar/hero{cardId}");
    public Sprite? GetPackPNG(int packType) => GetSpriteByPath($"GUI/CardPackPNG/PackPNG_{packType}");
    /// <summary>
    /// Enum names become part of the path: Square and Gold give "GUI/Resource-Square-Avatar/Gold".
    /// Renaming a member would therefore break the lookup.
    /// </summary>
    public Sprite? GetGameResourceSprite(CardAvatarType avatarType, ResourceType type) => GetSpriteByPath($"GUI/Resource-{avatarType}-Avatar/{type}");
    public Sprite? GetCastleShadow(GameplayMode mode) => GetSpriteByPath($"Troops/Castle/{CastleFolder(mode)}/CastleShadow");
    public Sprite? GetAttackTypeIcon(string attackTypeName) => GetSpriteByPath($"GUI/AttackTypeIcon/{attackTypeName}");
    public Sprite? GetTimelineRewardGround(int arenaId) => GetSpriteByPath($"GUI/RoadmapVer2/arena{arenaId}/ground");
    public Sprite? GetTimelineRewardObjectOnGround(int arenaId, int objectIndex) => GetSpriteByPath($"GUI/RoadmapVer2/arena{arenaId}/{objectIndex}");
    public Sprite? GetPackRewardBattleTab(CardPackType type) => GetSpriteByPath($"GUI/PackReward/{type}");

    /// <summary>
    /// The rival's fallen castle in LongCastle gives
    /// "Troops/Castle/LongCastle/CastleVisual_Enemy_Destroyed". GetCastlePaths spells out the same
    /// names so that BattleSupplies can order them ahead of the battle; change both together.
    /// </summary>
    public Sprite? GetCastleSprite(GameplayMode mode, CastleSide side, bool isDestroyed) =>
        GetSpriteByPath($"Troops/Castle/{CastleFolder(mode)}/CastleVisual_{side}_{(isDestroyed ? "Destroyed" : "Normal")}");

    /// <summary>
    /// Whatever isn't Rectangle counts as square, here and in GetCardFrame, so a new avatar type
    /// would get square pictures until it has a case of its own.
    /// </summary>
    public Sprite? GetCardAvatar(CardAvatarType type, int cardId) => type == CardAvatarType.Rectangle ? GetCardRectangleAvatar(cardId) : GetCardSquareAvatar(cardId);
    public Sprite? GetCardFrame(CardAvatarType type, Rarity rarity) => type == CardAvatarType.Rectangle ? GetCardRectangleFrameSprite(rarity) : GetCardSquareFrameSprite(rarity);

    /// Both halls, standing and fallen, and what they stand on.
    public IEnumerable<string> GetCastlePaths(GameplayMode mode) =>
        new[] { "Shadow", "Visual_Ally_Normal", "Visual_Ally_Destroyed", "Visual_Enemy_Normal", "Visual_Enemy_Destroyed" }.Select(part => $"Troops/Castle/{CastleFolder(mode)}/Castle{part}");

    /// <summary>
    /// Modes other than LongCastle share the Classic folder, so a new mode shows the classic castle
    /// without needing pictures.
    /// </summary>
    private static string CastleFolder(GameplayMode mode) => mode == GameplayMode.LongCastle ? "LongCastle" : "Classic";

    /// <summary>
    /// Gives the sprite of the first row whose type equals the key; a later row with the same key
    /// is never reached, and no row gives null. The comparer is there because == can't be applied
    /// to a bare type parameter, and it compares enums without boxing them.
    /// </summary>
    private static Sprite? Find<TKey>(List<SpriteRow<TKey>> rows, TKey key) where TKey : struct, Enum =>
        rows.Find(row => EqualityComparer<TKey>.Default.Equals(row.type, key))?.sprite;
}
