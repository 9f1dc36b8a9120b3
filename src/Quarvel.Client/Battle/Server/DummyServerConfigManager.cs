using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

/// <summary>The client's own sheets for battles that run inside the game.</summary>
public sealed class DummyServerConfigManager : BaseServerConfigManager
{
    private static GameConfigManager Config => GameSingleton.Instance.GameConfigManager;
    private static GameSheets botSheets => GameConfigDatabase.Instance.GameConfigDatabaseRef.botSheets;
    private static TutorialManager Tutorial => GameSingleton.Instance.TutorialManager;

    public override CardConfigData[] GetCardConfigDatas() => Config.CardConfig;
    public override ConstantSearchValueHelper GetConstantsConfigData() => Config.ConstantsConfig;
    public override CharacterArtConfigData[] GetArtsConfigData() => Config.CharacterArtConfig;
    public override CardPackConfigData[] GetCardPackConfigData() => Config.cardPackConfig.dataArray;
    public override UpgradeUnitConfigData[] GetUpgradeUnitConfigDatas() => Config.upgradeUnitConfig.dataArray;
    public override ArenaConfigData[] GetArenaConfigDatas() => Config.arenaConfig.dataArray;
    public override ChestCycleConfigData[] GetChestCycleConfigDatas() => Config.chestCycleConfig.dataArray;
    public override SpawnFormationConfigData[] GetFormationConfigDatas() => Config.FormationConfigDatas;
    public override CastleLevelConfigData[] GetCastleConfigDatas() => Config.CastleLevelConfigDatas;
    public override HeroConfigsData[] GetHeroConfigsDatas() => Config.HeroConfigDatas;
    public override ShopDailyDealConfigData[] GetShopDailyDealConfigDatas() => botSheets.Get<ShopDailyDealConfig>().dataArray;
    public override DailyDealItemConfigData[] GetDealItemConfigDatas() => botSheets.Get<DailyDealItemConfig>().dataArray;
    public override TutorialCardPackConfigData[] GetTutorialCardpack() => [];
    public override AITargetGroupConfigData[] GetAITargetGroupConfigDatas() => botSheets.Get<AITargetGroupConfig>().dataArray;
    public override AIPositionScoreData[] GetAIPositionScoreDatas() => botSheets.Get<AIPositionScore>().dataArray;
    public override AIDefaultByArenaConfigData[] GetAIDefaultByArenaConfigDatas() => botSheets.Get<AIDefaultByArenaConfig>().dataArray;
    public override AICounterConfigData[] GetAICounterConfigDatas() => botSheets.Get<AICounterConfig>().dataArray;
    public override AIDeckConfigData[] GetAIDeckConfigDatas() => botSheets.Get<AIDeckConfig>().dataArray;
    public override AIBotConfigData[] GetAIBotConfigDatas() => botSheets.Get<AIBotConfig>().dataArray;
    public override DeployRules? GetDeployRule(int cardId) => Config.GetDeployRuleConfigsData(cardId)?.DEPLOYRULES;
    public override int[,]? GetRawMapData(int mapId) => GameSingleton.Instance.MapDatabaseManager.GetCurrentMapData(mapId);
    public override float GetSkillSpellValue(int skillId, SkillValueType valueType, int level) => Config.GetSkillSpellValue(skillId, valueType, level);
    public override float GetCastleHpScaleValue(int teamId) => Config.GetCastleHpScaleValue(teamId);

    /// <summary>The first two lessons begin with a full lamp.</summary>
    public override int GetDefaultManaValue() =>
        !Tutorial.TutorialOver && Tutorial.BattleCount is 1 or 2 ? manaOutputProfiles[0].maxMana : base.GetDefaultManaValue();

    public override bool IsDoingTutorial() => Tutorial.IsOnTutorial;
}
