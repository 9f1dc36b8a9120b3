/*
 * Turns the sheets supplied by the abstract getters into lookups by id, level, rarity and arena.
 * Init has to run before the lookups are used, and running it again replaces what was loaded.
 * Parsed maps and the two AI helpers are built on first request and dropped by Init. Unknown
 * cards, heroes and castle levels are answered with null, 0 or a default, whereas an unknown map
 * throws.
 */
using System.Collections.Concurrent;
using System.Numerics;

namespace Quarvel.Simulation;

/// All configuration that a battle and the shared reward rules read. Whoever hosts them hands in the sheets.
public abstract class BaseServerConfigManager
{
    /// <summary>
    /// Stands in for each of the four hero timings when the hero has no row.
    /// </summary>
    private const float DefaultHeroCooldown = 20;

    private Dictionary<int, CardConfigData> _cardConfigDataDictionary = [];
    private Dictionary<int, CharacterArtConfigData> characterArtConfigDict = [];
    private Dictionary<int, AITargetGroupConfigData> groupIdToGroupConfigData = [];
    /// <summary>
    /// Concurrent because GetMapData adds entries while battles are asking, not only Init.
    /// </summary>
    private readonly ConcurrentDictionary<int, MapData> mapIdToMapData = new();
    private readonly Dictionary<Rarity, List<CardConfigData>> rarityToTroopList = [];
    private AIPositionScoreSearchHelper? _aiPositionScoreSearchHelper;
    private AIValueSearchHelper? _aIValueSearchHelper;
    private HeroConfigsData[] heroConfigs = [];
    private CastleLevelConfigData[] castleLevels = [];

    public ManaOutputProfile[] manaOutputProfiles { get; private set; } = [];
    /// <summary>
    /// Null until Init has run, as are the helpers below.
    /// </summary>
    public UpgradeUnitSearchHelper upgradeUnitSearchHelper { get; private set; } = null!;
    public SpawnFormationHelper spawnFormationHelper { get; private set; } = null!;
    public CardConfigValueSearchHelper cardConfigValueSearchHelper { get; private set; } = null!;
    public CardPackValueSearchHelper cardPackValueSearchHelper { get; private set; } = null!;
    public ConstantSearchValueHelper constantSearchValueHelper { get; private set; } = null!;

    // Only battles with a bot need these two.
    public AIPositionScoreSearchHelper aiPositionScoreSearchHelper =>
        _aiPositionScoreSearchHelper ??= new(GetAIPositionScoreDatas(), GetAITargetGroupConfigDatas());
    /// <summary>
    /// The group dictionary is handed over as it is at first use, so a helper built before a new
    /// Init would keep the old groups.
    /// </summary>
    public AIValueSearchHelper aIValueSearchHelper => _aIValueSearchHelper ??= new(
        GetAICounterConfigDatas(), GetAIDeckConfigDatas(), GetAIDefaultByArenaConfigDatas(), GetAIBotConfigDatas(), groupIdToGroupConfigData, RarityToLevel);

    public abstract CardConfigData[] GetCardConfigDatas();
    public abstract ConstantSearchValueHelper GetConstantsConfigData();
    public abstract CharacterArtConfigData[] GetArtsConfigData();
    public abstract CardPackConfigData[] GetCardPackConfigData();
    public abstract UpgradeUnitConfigData[] GetUpgradeUnitConfigDatas();
    public abstract ArenaConfigData[] GetArenaConfigDatas();
    public abstract ChestCycleConfigData[] GetChestCycleConfigDatas();
    public abstract SpawnFormationConfigData[] GetFormationConfigDatas();
    public abstract CastleLevelConfigData[] GetCastleConfigDatas();
    public abstract HeroConfigsData[] GetHeroConfigsDatas();
    public abstract ShopDailyDealConfigData[] GetShopDailyDealConfigDatas();
    public abstract DailyDealItemConfigData[] GetDealItemConfigDatas();
    public abstract TutorialCardPackConfigData[] GetTutorialCardpack();
    public abstract AITargetGroupConfigData[] GetAITargetGroupConfigDatas();
    public abstract AIPositionScoreData[] GetAIPositionScoreDatas();
    public abstract AIDefaultByArenaConfigData[] GetAIDefaultByArenaConfigDatas();
    public abstract AICounterConfigData[] GetAICounterConfigDatas();
    public abstract AIDeckConfigData[] GetAIDeckConfigDatas();
    public abstract AIBotConfigData[] GetAIBotConfigDatas();
    public abstract DeployRules? GetDeployRule(int cardId);
    public abstract int[,]? GetRawMapData(int mapId);
    public abstract float GetSkillSpellValue(int skillId, SkillValueType valueType, int level);
    public abstract float GetCastleHpScaleValue(int teamId);

    public virtual bool IsBurnHpTower() => constantSearchValueHelper.Burnhptower;
    public virtual bool IsDoingTutorial() => false;
    public virtual int GetDefaultManaValue() => constantSearchValueHelper.Defaultmanaquantity;

    /// The row is everybody's: ask for a clone before you change it.
    public virtual CardConfigData? GetCardConfigData(int cardId, bool deepClone = false)
    {
        // Without a clone, an unknown id gives null and a known one gives the shared row itself.
        var card = _cardConfigDataDictionary.GetValueOrDefault(cardId);
        return deepClone ? Cloner.DeepClone(card) : card;
    }

    public void Init()
    {
        var cards = GetCardConfigDatas();
        // Must come before ManaOutputProfile.ListPhases and UpgradeUnitSearchHelper, which are
        // both given the constants.
        constantSearchValueHelper = GetConstantsConfigData();
        heroConfigs = GetHeroConfigsDatas();
        castleLevels = GetCastleConfigDatas();

        _cardConfigDataDictionary = cards.ByKey(card => card.Id);
        characterArtConfigDict = GetArtsConfigData().ByKey(art => art.Id);
        groupIdToGroupConfigData = GetAITargetGroupConfigDatas().ByKey(group => group.Groupid);
        // Otherwise GetMapData would go on returning maps parsed from the earlier sheets.
        mapIdToMapData.Clear();

        manaOutputProfiles = ManaOutputProfile.ListPhases(constantSearchValueHelper);
        upgradeUnitSearchHelper = new(GetUpgradeUnitConfigDatas(), constantSearchValueHelper);
        spawnFormationHelper = new();
        spawnFormationHelper.InitData(GetFormationConfigDatas());
        cardConfigValueSearchHelper = new(cards, heroConfigs);
        cardPackValueSearchHelper = new(GetCardPackConfigData());
        InitTroopLists(cards);
        // Dropping both makes the next access build them from the new sheets and the new group
        // dictionary.
        _aiPositionScoreSearchHelper = null;
        _aIValueSearchHelper = null;
    }

    /// <summary>
    /// A result of 0 can mean an unknown card as well as a card whose Index is 0.
    /// </summary>
    public int GetCardIndexById(int cardId) => _cardConfigDataDictionary.GetValueOrDefault(cardId)?.Index ?? 0;
    public CharacterArtConfigData? GetArtConfigData(int cardId) => characterArtConfigDict.GetValueOrDefault(cardId);
    public AITargetGroupConfigData? GetAITargetGroupConfig(int groupId) => groupIdToGroupConfigData.GetValueOrDefault(groupId);

    public HeroConfigsData? GetHeroConfig(int heroId) => Array.Find(heroConfigs, hero => hero.Id == heroId);
    public float GetHeroCooldown(int heroId) => GetHeroConfig(heroId)?.Cooldown ?? DefaultHeroCooldown;
    public float GetInitHeroCooldown(int heroId) => GetHeroConfig(heroId)?.Initherocooldown ?? DefaultHeroCooldown;
    public float GetHeroSkillCooldown(int heroId) => GetHeroConfig(heroId)?.Skillcooldown ?? DefaultHeroCooldown;
    public float GetInitHeroSkillCooldown(int heroId) => GetHeroConfig(heroId)?.Initheroskillcooldown ?? DefaultHeroCooldown;

    /// <summary>
    /// A level without a row gives 0. Otherwise the hp is scaled for the team and cut to a whole
    /// number: 1001 at a scale of 1.5 gives 1501.
    /// </summary>
    public int GetCastleHp(int level, int teamId)
    {
        var row = Array.Find(castleLevels, castle => castle.Level == level);
        return row == null ? 0 : (int)(GetCastleHpScaleValue(teamId) * row.Castlehp);
    }

    /// <summary>
    /// Team 1 gets the formation turned by half a circle, so (1, 2) becomes (-1, -2); other teams
    /// get it as stored.
    /// </summary>
    public Vector2 GetOffsetWithFormation(int formationId, int position, int teamId)
    {
        var offset = spawnFormationHelper.GetOffsetData(formationId, position);
        return teamId == 1 ? -offset : offset;
    }

    /// <summary>
    /// Includes cards of earlier arenas too: arena 3 gives those unlocked at 3 or below. The list
    /// is new on each call and may be changed, but the rows in it are the shared ones.
    /// </summary>
    public List<CardConfigData> GetTroopsList(int arena, Rarity rarity) =>
        rarityToTroopList.TryGetValue(rarity, out var cards) ? [.. cards.Where(card => card.Unlockatarena <= arena)] : [];

    /// <summary>
    /// Keeps the order of the rarities given; a rarity named twice brings its cards twice.
    /// </summary>
    public List<CardConfigData> GetTroopsList(int arena, Rarity[] rarities) =>
        [.. rarities.SelectMany(rarity => GetTroopsList(arena, rarity))];

    public CardPackConfigData? GetCardPackConfigData(CardPackType packType, int arenaId) =>
        cardPackValueSearchHelper.GetCardPackConfigData(packType, arenaId);

    public bool IsSkill(int cardId) => SimulatorTools.IsSkillId(cardId);
    /// <summary>
    /// A skill id needs no card row to count. Any other id must have a row of type Spell, so an
    /// unknown card gives false.
    /// </summary>
    public bool IsSkillSpell(int cardId) => IsSkill(cardId) || GetCardConfigData(cardId)?.TROOPTYPE == TroopType.Spell;

    public bool IsTargetTowerWhenDeploy() => constantSearchValueHelper.Targettowerondeploy;
    /// <summary>
    /// Manaoutput is read by position here and in the next two methods, so the constants must keep
    /// at least three entries in this order.
    /// </summary>
    public int GetHeroDefaultManaOutput() => constantSearchValueHelper.Manaoutput[0];
    public int GetManaSpringManaOutput() => constantSearchValueHelper.Manaoutput[1];
    public int GetManaSpringSpecialManaOutput() => constantSearchValueHelper.Manaoutput[2];
    public int GetBurndownTime() => constantSearchValueHelper.Burndownstarttime;
    public float GetHpBurnValue() => constantSearchValueHelper.Burndownspeed;
    public float GetRetreatManaReturnValue() => constantSearchValueHelper.Retreatreturnmana;
    public float GetPunishmentTime() => constantSearchValueHelper.Punishmentheroduration;

    public float GetMoveSpeed(MoveSpeedLevel level, GameplayMode mode) => constantSearchValueHelper.GetMoveSpeed(level, mode);

    /// Cards of that rarity begin with it.
    public int RarityToLevel(Rarity rarity) => constantSearchValueHelper.Startlevelbyrarity[(int)rarity];

    /// <summary>
    /// Builds a new EntityStat on each call; level and mode come from the caller, the base values
    /// from the row.
    /// </summary>
    public EntityStat GetTroopStat(CardData cardData, CardConfigData cardRow, GameplayMode mode) =>
        new(cardData.cardLevel, cardRow, this, mode);

    /// <summary>
    /// Parsed on first request, after which callers share one MapData until Init clears it.
    /// Simultaneous first calls may parse the same map more than once, but only one result is kept.
    /// A missing map throws and stores nothing, so a later call tries again.
    /// </summary>
    public MapData GetMapData(int mapId) => mapIdToMapData.GetOrAdd(mapId, id =>
        MapData.FromRawGrid(GetRawMapData(id) ?? throw new InvalidDataException($"There is no map {id}")));

    private void InitTroopLists(CardConfigData[] cards)
    {
        rarityToTroopList.Clear();
        foreach (var card in cards)
        {
            // The list is made before the card is filtered, so a rarity whose cards are all left
            // out has an empty list here.
            if (!rarityToTroopList.TryGetValue(card.RARITY, out var list))
                rarityToTroopList[card.RARITY] = list = [];
            // Cards left out here are missing only from GetTroopsList; GetCardConfigData still
            // finds them by id.
            if (card.Isenableingame && card.TROOPTYPE is not (TroopType.Castle or TroopType.ManaSpring or TroopType.HeroSkill))
                list.Add(card);
        }
    }
}
