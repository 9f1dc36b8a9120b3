using System.Numerics;

namespace Quarvel.Client.App;

public sealed partial class GameConfigManager
{
    // For cards that no sheet knows
    private static readonly int[] CommonPrey = [1000, 1001, 1002, 1004, 1005, 2000];
    private static readonly int[] CommonHunters = [1001, 1002, 1004, 1005];

    public ConstantSearchValueHelper constantSearchValueHelper { get; private set; } = null!;
    public HeroOnCastleConfigHelper heroOnCastleConfigHelper { get; private set; } = null!;
    public SkillSpellValueSearchHelper skillSpellValueSearchHelper { get; private set; } = null!;
    public UpgradeUnitSearchHelper upgradeUnitSearchHelper { get; private set; } = null!;
    public CardPackGeneralDataSearchHelper cardPackGeneralDataSearchHelper { get; private set; } = null!;
    public SpawnFormationHelper spawnFormationHelper { get; private set; } = null!;
    public CardConfigValueSearchHelper cardConfigValueSearchHelper { get; private set; } = null!;
    public CastleLevelDataSearchHelper castleLevelDataSearchHelper { get; private set; } = null!;
    public RoadmapRewardSearchHelper roadmapRewardSearchHelper { get; private set; } = null!;
    public ArenaConfigDataSearchHelper arenaConfigDataSearchHelper { get; private set; } = null!;
    public SeasonRewardDataSearchHelper seasonRewardDataSearchHelper { get; private set; } = null!;
    public DailyRewardDataSearchHelper dailyRewardDataSearchHelper { get; private set; } = null!;
    public SeasonConfigDataSearchHelper seasonConfigDataSearchHelper { get; private set; } = null!;
    public TutorialCardPackSearchHelper tutorialCardPackSearchHelper { get; private set; } = null!;
    public CardPackValueSearchHelper cardPackValueSearchHelper { get; private set; } = null!;
    public ManaOutputProfile[] manaOutputProfiles { get; private set; } = [];

    public CardConfigData[] CardConfig => Sheets.Get<CardConfig>().dataArray;
    public ConstantConfigV2Data[] ConstantConfigData => Sheets.Get<ConstantConfigV2>().dataArray;
    public ConstantSearchValueHelper ConstantsConfig => constantSearchValueHelper;
    public SkillSpellValueConfigData[] SkillSpellConfig => Sheets.Get<SkillSpellValueConfig>().dataArray;
    public CharacterArtConfigData[] CharacterArtConfig => Sheets.Get<CharacterArtConfig>().dataArray;
    public HeroConfigsData[] HeroConfigDatas => builtIn.heroConfig.dataArray;
    public SpawnFormationConfigData[] FormationConfigDatas => builtIn.formationConfig.dataArray;
    public CastleLevelConfigData[] CastleLevelConfigDatas => builtIn.castleLevelConfig.dataArray;
    public CardPackConfig cardPackConfig => builtIn.cardPackConfig;
    public UpgradeUnitConfig upgradeUnitConfig => builtIn.upgradeUnitConfig;
    public ArenaConfig arenaConfig => builtIn.arenaConfig;
    public ChestCycleConfig chestCycleConfig => builtIn.chestCycleConfig;
    public PlatformData platformData => builtIn.platformData;
    public VisualDatabase VisualDatabase => builtIn.visualDatabase;
    public GameplayVisualDatabase GameplayVisualDatabase => builtIn.gameplayVisualDatabase;
    public CardPackTimelineConfig AbilitiesRankDatabase => builtIn.cardPackTimelineConfig;

    private void CreateHelpers()
    {
        constantSearchValueHelper = new(ConstantConfigData, new EngineLogService());
        heroOnCastleConfigHelper = new(HeroConfigDatas, constantSearchValueHelper.Unitmaxlevel);
        skillSpellValueSearchHelper = new(SkillSpellConfig, CardConfig, HeroConfigDatas);
        upgradeUnitSearchHelper = new(upgradeUnitConfig.dataArray, constantSearchValueHelper);
        cardPackGeneralDataSearchHelper = new(builtIn.cardPackGeneralConfig.dataArray);
        spawnFormationHelper = new();
        spawnFormationHelper.InitData(FormationConfigDatas);
        cardConfigValueSearchHelper = new(CardConfig, HeroConfigDatas);
        castleLevelDataSearchHelper = new(CastleLevelConfigDatas);
        roadmapRewardSearchHelper = new(builtIn.roadmapRewardConfig.dataArray);
        arenaConfigDataSearchHelper = new(arenaConfig.dataArray);
        seasonRewardDataSearchHelper = new(builtIn.seasonRewardConfig.dataArray, constantSearchValueHelper);
        dailyRewardDataSearchHelper = new(builtIn.dailyRewardConfig.dataArray);
        seasonConfigDataSearchHelper = new(builtIn.seasonConfig.dataArray);
        tutorialCardPackSearchHelper = new(builtIn.tutorialCardPackConfig.dataArray);
        cardPackValueSearchHelper = new(cardPackConfig.dataArray);
    }

    // Cards
    public CardConfigData? GetCardConfigData(int cardId) => cardConfigValueSearchHelper.cardIdToCardData.GetValueOrDefault(cardId);
    public CharacterArtConfigData? GetArtConfigData(int cardId) => characterArtConfigDict.GetValueOrDefault(cardId);
    public DeployRuleConfigsData? GetDeployRuleConfigsData(int id) => _deployRuleConfigsDatas.GetValueOrDefault(id);
    public Trait GetTraitId(int cardId) => _traitDatas.GetValueOrDefault(cardId);
    public AttackType GetAttackType(int cardId) => _attackTypeDatas.GetValueOrDefault(cardId);
    public IReadOnlyList<int> GetCardIdsCounterByCardId(int cardId) => GetCardConfigData(cardId)?.Efficientagainst ?? CommonPrey;
    public IReadOnlyList<int> GetCardIdsCounterThisCardId(int cardId) => GetCardConfigData(cardId)?.Inefficientagainst ?? CommonHunters;
    public Dictionary<SkillValueType, SkillSpellValueConfigData>? GetSkillSpellValues(int cardId) => skillSpellValueSearchHelper.GetSkillSpellValues(cardId);
    public float GetSkillSpellValue(int cardId, SkillValueType skillValueType, int cardLevel) => skillSpellValueSearchHelper.GetSkillSpellValue(cardId, skillValueType, cardLevel);
    public string GetSkillSpellValueString(int cardId, SkillValueType skillValueType, int cardLevel) => skillSpellValueSearchHelper.GetSkillSpellValueString(cardId, skillValueType, cardLevel);
    public NextLvRequirementAndReward? GetNextLvRequirementAndReward(int curLevel_countFrom1, Rarity rarity) => upgradeUnitSearchHelper.GetNextLvRequirementAndReward(curLevel_countFrom1, rarity);
    public Vector2 GetOffsetWithFormation(int formationId, int position) => spawnFormationHelper.GetOffsetData(formationId, position);

    // Packs, castles, offers, players
    public List<CardPackConfigData>? GetCardPackConfigData(CardPackType type) => cardPackValueSearchHelper.GetCardPackConfigData(type);
    public CardPackConfigData? GetCardPackConfigData(CardPackType type, int arenaID) => cardPackValueSearchHelper.GetCardPackConfigData(type, arenaID);
    public CardPackGeneralConfigData? GetCardPackGeneralConfigData(int packID) => cardPackGeneralDataSearchHelper.GetCardPackGeneralConfigData(packID);
    public CastleLevelConfigData? GetCastleLevelConfigData(int level) => castleLevelDataSearchHelper.GetCastleLevelConfigData(level);
    public int GetCastleMaxLevel() => castleLevelDataSearchHelper.GetMaxLevel();
    public OperationConfigData? GetOperationConfigData(int id) => Array.Find(GetAllOfferConfig(), offer => offer.Id == id);
    public OperationConfigData[] GetAllOfferConfig() => Sheets.Get<OperationConfig>().dataArray;
    public PlayerAvatarDatabase PlayerAvatarDatabase => builtIn.playerAvatarDatabase;
    public PlayerAvatarCellData? GetPlayerAvatarData(int index) => PlayerAvatarDatabase.GetAvatar(index);

    // Battle
    public ManaOutputProfile GetManaOutputProfile(int gamePhases) => manaOutputProfiles[Math.Min(LastManaPhase, gamePhases)];
    public float GetRetreatCooldown() => ConstantsConfig.Retreatcooldown;
    public int GetBurndownTime() => ConstantsConfig.Burndownstarttime;
    public float GetManaReturnValue() => ConstantsConfig.Retreatreturnmana;
    public int GetMaxUnit() => ConstantsConfig.Maxunitperteam;
    public float GetTemporaryDefogDuration() => ConstantsConfig.Temporarydefogduration;
    public float GetTemporaryDefogRatio() => ConstantsConfig.Temporarydefogratio;
    public int[] GetGamephaseStartTime() => ConstantsConfig.Gamephasestarttime;
    public int GetHeroDefaultManaOutput() => ConstantsConfig.Manaoutput[0];
    public int GetManaSpringManaOutput() => ConstantsConfig.Manaoutput[1];
    public int GetSpecialManaSpringManaOutput() => ConstantsConfig.Manaoutput[2];
    public float GetGetNewCardPreparingTime() => ConstantsConfig.Newcardpreparetime;
    public float GetDelayTimeToGetNewCard() => 1;

    // Prices and limits
    public int RarityToLevel(Rarity rarity) => ConstantsConfig.Startlevelbyrarity[(int)rarity];
    public float GetMinuteToGemCost() => ConstantsConfig.Minutetogemcost;
    public int GetUnlockChestReduceTimeByPlayingAds() => ConstantsConfig.Unlockchesttimereducebyplayingads;
    public int GetTotalCardDeckSlot() => ConstantsConfig.Totalcarddeckslot;
    public int GetDefaultAvailableCardDeckSlot() => ConstantsConfig.Defaultcarddeckslot;
    public int GetChangeNameCost() => ConstantsConfig.Changenamecost;
    public float GetGoldToGemRate() => ConstantsConfig.Goldtogemrate;
    public int GetGemCostToOpenBySecond(float totalTimeBySecond) => (int)MathF.Ceiling(totalTimeBySecond / 60 * GetMinuteToGemCost());
    public int GetGemExchangeFromGold(int goldAmount) => (int)MathF.Ceiling(GetGoldToGemRate() * goldAmount);
}
