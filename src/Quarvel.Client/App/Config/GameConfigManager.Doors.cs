using System.Numerics;

namespace Quarvel.Client.App;

/// Short ways to what `Data` holds. Nothing is worked out here: a rule belongs to `GameRules`, a lookup to its sheet.
public sealed partial class GameConfigManager
{
    private const int LastManaPhase = 2;

    // For cards that no sheet knows
    private static readonly int[] CommonPrey = [1000, 1001, 1002, 1004, 1005, 2000];
    private static readonly int[] CommonHunters = [1001, 1002, 1004, 1005];

    public ConstantSearchValueHelper ConstantsConfig => Data.Constants;
    public ConstantSearchValueHelper constantSearchValueHelper => Data.Constants;
    public CardConfigValueSearchHelper cardConfigValueSearchHelper => Data.Config.cardConfigValueSearchHelper;
    public RoadmapRewardSearchHelper roadmapRewardSearchHelper => Data.Road;
    public ArenaConfigDataSearchHelper arenaConfigDataSearchHelper => Data.Arenas;
    public SeasonRewardDataSearchHelper seasonRewardDataSearchHelper => Data.SeasonRewards;
    public DailyRewardDataSearchHelper dailyRewardDataSearchHelper => Data.DailyRewards;
    public SeasonConfigDataSearchHelper seasonConfigDataSearchHelper => Data.Rules.CasualModes;
    public TutorialCardPackSearchHelper tutorialCardPackSearchHelper => Data.LessonPacks;
    public ManaOutputProfile[] manaOutputProfiles => Data.Config.manaOutputProfiles;

    // Sheets
    public CardConfigData[] CardConfig => Data.Config.GetCardConfigDatas();
    public ConstantConfigV2Data[] ConstantConfigData => Data.Sheets.Get<ConstantConfigV2>().dataArray;
    public SkillSpellValueConfigData[] SkillSpellConfig => Data.Sheets.Get<SkillSpellValueConfig>().dataArray;
    public CharacterArtConfigData[] CharacterArtConfig => Data.Config.GetArtsConfigData();
    public HeroConfigsData[] HeroConfigDatas => Data.Config.GetHeroConfigsDatas();
    public SpawnFormationConfigData[] FormationConfigDatas => Data.Config.GetFormationConfigDatas();
    public CastleLevelConfigData[] CastleLevelConfigDatas => Data.Config.GetCastleConfigDatas();
    public CardPackConfig cardPackConfig => Data.Sheets.Get<CardPackConfig>();
    public UpgradeUnitConfig upgradeUnitConfig => Data.Sheets.Get<UpgradeUnitConfig>();
    public ArenaConfig arenaConfig => Data.Sheets.Get<ArenaConfig>();
    public ChestCycleConfig chestCycleConfig => Data.Sheets.Get<ChestCycleConfig>();
    public OperationConfigData[] GetAllOfferConfig() => Data.Sheets.Get<OperationConfig>().dataArray;
    public OperationConfigData? GetOperationConfigData(int id) => Array.Find(GetAllOfferConfig(), offer => offer.Id == id);

    // Built in
    public PlatformData platformData => builtIn.platformData;
    public VisualDatabase VisualDatabase => builtIn.visualDatabase;
    public GameplayVisualDatabase GameplayVisualDatabase => builtIn.gameplayVisualDatabase;
    public CardPackTimelineConfig AbilitiesRankDatabase => builtIn.cardPackTimelineConfig;
    public PlayerAvatarDatabase PlayerAvatarDatabase => builtIn.playerAvatarDatabase;
    public PlayerAvatarCellData? GetPlayerAvatarData(int index) => PlayerAvatarDatabase.GetAvatar(index);

    // Cards
    public CardConfigData? GetCardConfigData(int cardId) => Data.Config.GetCardConfigData(cardId);
    public CharacterArtConfigData? GetArtConfigData(int cardId) => Data.Config.GetArtConfigData(cardId);
    public DeployRuleConfigsData? GetDeployRuleConfigsData(int id) => Data.Config.GetDeployRuleConfigsData(id);
    public Trait GetTraitId(int cardId) => _traitDatas.GetValueOrDefault(cardId);
    public AttackType GetAttackType(int cardId) => _attackTypeDatas.GetValueOrDefault(cardId);
    public IReadOnlyList<int> GetCardIdsCounterByCardId(int cardId) => GetCardConfigData(cardId)?.Efficientagainst ?? CommonPrey;
    public IReadOnlyList<int> GetCardIdsCounterThisCardId(int cardId) => GetCardConfigData(cardId)?.Inefficientagainst ?? CommonHunters;
    public Dictionary<SkillValueType, SkillSpellValueConfigData>? GetSkillSpellValues(int cardId) => Data.Config.SkillValues.GetSkillSpellValues(cardId);
    public float GetSkillSpellValue(int cardId, SkillValueType skillValueType, int cardLevel) => Data.Config.GetSkillSpellValue(cardId, skillValueType, cardLevel);
    public string GetSkillSpellValueString(int cardId, SkillValueType skillValueType, int cardLevel) => Data.Config.SkillValues.GetSkillSpellValueString(cardId, skillValueType, cardLevel);
    public NextLvRequirementAndReward? GetNextLvRequirementAndReward(int curLevel_countFrom1, Rarity rarity) => Data.Config.upgradeUnitSearchHelper.GetNextLvRequirementAndReward(curLevel_countFrom1, rarity);
    public Vector2 GetOffsetWithFormation(int formationId, int position) => Data.Config.spawnFormationHelper.GetOffsetData(formationId, position);
    public int RarityToLevel(Rarity rarity) => Data.Config.RarityToLevel(rarity);

    // Packs and players' levels
    public List<CardPackConfigData>? GetCardPackConfigData(CardPackType type) => Data.Config.cardPackValueSearchHelper.GetCardPackConfigData(type);
    public CardPackConfigData? GetCardPackConfigData(CardPackType type, int arenaID) => Data.Config.GetCardPackConfigData(type, arenaID);
    public CardPackGeneralConfigData? GetCardPackGeneralConfigData(int packID) => Data.Packs.GetCardPackGeneralConfigData(packID);
    public CastleLevelConfigData? GetCastleLevelConfigData(int level) => Data.PlayerLevels.GetCastleLevelConfigData(level);
    public int GetCastleMaxLevel() => Data.PlayerLevels.GetMaxLevel();

    // Battle
    public void InitManaOutputProfiles() => Data = new(Data.Sheets);
    public ManaOutputProfile GetManaOutputProfile(int gamePhases) => manaOutputProfiles[Math.Min(LastManaPhase, gamePhases)];
    public float GetRetreatCooldown() => ConstantsConfig.Retreatcooldown;
    public float GetRetreatManaReturnValue() => ConstantsConfig.Retreatreturnmana;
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
    public float GetMinuteToGemCost() => ConstantsConfig.Minutetogemcost;
    public int GetUnlockChestReduceTimeByPlayingAds() => ConstantsConfig.Unlockchesttimereducebyplayingads;
    public int GetTotalCardDeckSlot() => ConstantsConfig.Totalcarddeckslot;
    public int GetDefaultAvailableCardDeckSlot() => ConstantsConfig.Defaultcarddeckslot;
    public int GetChangeNameCost() => ConstantsConfig.Changenamecost;
    public float GetGoldToGemRate() => ConstantsConfig.Goldtogemrate;
    public int GetGemCostToOpenBySecond(float totalTimeBySecond) => Data.Rules.Prices.GetTime(totalTimeBySecond);
    public int GetGemExchangeFromGold(int goldAmount) => Data.Rules.Prices.GetGold(goldAmount);
}
