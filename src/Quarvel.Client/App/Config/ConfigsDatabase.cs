namespace Quarvel.Client.App;

/// <summary>The sheets that the server can replace, as they are kept on the device.</summary>
public sealed class ConfigsDatabase
{
    public List<CardConfigData>? cardconfigDatas { get; set; }
    public List<SkillSpellValueConfigData>? skillSpellConfigData { get; set; }
    public List<CharacterArtConfigData>? characterArtConfigDatas { get; set; }
    public List<DeployRuleConfigsData>? deployRuleConfigsDatas { get; set; }
    public List<OperationConfigData>? operationConfigDatas { get; set; }
    public List<ConstantConfigV2Data>? constantDataV2 { get; set; }

    /// <summary>With the other's sheets in place of its own, where the other has any rows.</summary>
    public ConfigsDatabase With(ConfigsDatabase newer) => new()
    {
        cardconfigDatas = Pick(newer.cardconfigDatas, cardconfigDatas),
        skillSpellConfigData = Pick(newer.skillSpellConfigData, skillSpellConfigData),
        characterArtConfigDatas = Pick(newer.characterArtConfigDatas, characterArtConfigDatas),
        deployRuleConfigsDatas = Pick(newer.deployRuleConfigsDatas, deployRuleConfigsDatas),
        operationConfigDatas = Pick(newer.operationConfigDatas, operationConfigDatas),
        constantDataV2 = Pick(newer.constantDataV2, constantDataV2),
    };

    private static List<T>? Pick<T>(List<T>? newer, List<T>? own) => newer is { Count: > 0 } ? newer : own;
}
