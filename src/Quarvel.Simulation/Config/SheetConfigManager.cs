/*
 * Serves the battle configuration out of one GameSheets instance. The constructor builds the
 * constants, skill values and deploy rules from it and then runs Init; these lookups keep the rows
 * they were built from. Most of the Get overrides just pass on the row array of one sheet, fetched
 * at the time of the call.
 */
namespace Quarvel.Simulation;

/// The configuration of battles that run on the game's own sheets.
public class SheetConfigManager : BaseServerConfigManager
{
    private readonly GameSheets sheets;
    private readonly ConstantSearchValueHelper constants;
    private readonly Dictionary<int, DeployRuleConfigsData> deployRules;

    public SheetConfigManager(GameSheets? gameSheets = null)
    {
        sheets = gameSheets ?? new();
        constants = new(sheets.Get<ConstantConfigV2>().dataArray);
        // Needs both fields set above: the two Get calls read sheets, and constants supplies the
        // start levels by rarity.
        SkillValues = new(sheets.Get<SkillSpellValueConfig>().dataArray, GetCardConfigDatas(), GetHeroConfigsDatas(), constants.Startlevelbyrarity);
        // ByKey throws InvalidDataException when two rows share an Id, so a duplicate deploy rule
        // stops construction instead of being dropped.
        deployRules = sheets.Get<DeployRuleConfigs>().dataArray.ByKey(row => row.Id);
        // Comes last, so that an override called from Init finds the fields above filled.
        Init();
    }

    public SkillSpellValueSearchHelper SkillValues { get; }

    /// <summary>
    /// Sealed, like GetHeroConfigsDatas: the constructor calls both, and an override in a subclass
    /// would run before that subclass's own constructor body.
    /// </summary>
    public sealed override CardConfigData[] GetCardConfigDatas() => sheets.Get<CardConfig>().dataArray;
    public override ConstantSearchValueHelper GetConstantsConfigData() => constants;
    public override CharacterArtConfigData[] GetArtsConfigData() => sheets.Get<CharacterArtConfig>().dataArray;
    public override CardPackConfigData[] GetCardPackConfigData() => sheets.Get<CardPackConfig>().dataArray;
    public override UpgradeUnitConfigData[] GetUpgradeUnitConfigDatas() => sheets.Get<UpgradeUnitConfig>().dataArray;
    public override ArenaConfigData[] GetArenaConfigDatas() => sheets.Get<ArenaConfig>().dataArray;
    public override ChestCycleConfigData[] GetChestCycleConfigDatas() => sheets.Get<ChestCycleConfig>().dataArray;
    public override SpawnFormationConfigData[] GetFormationConfigDatas() => sheets.Get<SpawnFormationConfig>().dataArray;
    public override CastleLevelConfigData[] GetCastleConfigDatas() => sheets.Get<CastleLevelConfig>().dataArray;
    public sealed override HeroConfigsData[] GetHeroConfigsDatas() => sheets.Get<HeroConfigs>().dataArray;
    public override ShopDailyDealConfigData[] GetShopDailyDealConfigDatas() => sheets.Get<ShopDailyDealConfig>().dataArray;
    public override DailyDealItemConfigData[] GetDealItemConfigDatas() => sheets.Get<DailyDealItemConfig>().dataArray;
    public override TutorialCardPackConfigData[] GetTutorialCardpack() => sheets.Get<TutorialCardPackConfig>().dataArray;
    public override AITargetGroupConfigData[] GetAITargetGroupConfigDatas() => sheets.Get<AITargetGroupConfig>().dataArray;
    public override AIPositionScoreData[] GetAIPositionScoreDatas() => sheets.Get<AIPositionScore>().dataArray;
    public override AIDefaultByArenaConfigData[] GetAIDefaultByArenaConfigDatas() => sheets.Get<AIDefaultByArenaConfig>().dataArray;
    public override AICounterConfigData[] GetAICounterConfigDatas() => sheets.Get<AICounterConfig>().dataArray;
    public override AIDeckConfigData[] GetAIDeckConfigDatas() => sheets.Get<AIDeckConfig>().dataArray;
    public override AIBotConfigData[] GetAIBotConfigDatas() => sheets.Get<AIBotConfig>().dataArray;
    public DeployRuleConfigsData? GetDeployRuleConfigsData(int id) => deployRules.GetValueOrDefault(id);
    /// <summary>
    /// The card id is looked up as the rule row's Id; a card without a row gives null, which
    /// callers must tell from a rule.
    /// </summary>
    public override DeployRules? GetDeployRule(int cardId) => GetDeployRuleConfigsData(cardId)?.DEPLOYRULES;
    public override int[,]? GetRawMapData(int mapId) => RawMap.Load(mapId);

    /// <summary>
    /// Gives 0 when the card has no row for the value type, which looks the same as a configured 0.
    /// </summary>
    public override float GetSkillSpellValue(int skillId, SkillValueType valueType, int level) =>
        SkillValues.GetSkillSpellValue(skillId, valueType, level);

    /// <summary>
    /// The factor is 1 for each team, so multiplying by it leaves castle hit points as they are.
    /// </summary>
    public override float GetCastleHpScaleValue(int teamId) => 1;
}
