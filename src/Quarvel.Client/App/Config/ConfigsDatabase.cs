namespace Quarvel.Client.App;

/// The sheets that the server sent, as they are kept on the device. One that it never sent is absent.
public sealed class ConfigsDatabase
{
    /// Names the game's own sheets of that day. Where somebody changed those since, this copy counts no more.
    public string besideSheets { get; set; } = "";

    /// The server's number for what it sent.
    public int version { get; set; }

    public List<CardConfigData>? cardconfigDatas { get; set; }
    public List<SkillSpellValueConfigData>? skillSpellConfigData { get; set; }
    public List<CharacterArtConfigData>? characterArtConfigDatas { get; set; }
    public List<DeployRuleConfigsData>? deployRuleConfigsDatas { get; set; }
    public List<OperationConfigData>? operationConfigDatas { get; set; }
    public List<ConstantConfigV2Data>? constantDataV2 { get; set; }
    public List<QuestConfigData>? questConfigDatas { get; set; }

    /// With the other's sheets in place of its own. An empty one counts, too: so offers are withdrawn.
    public ConfigsDatabase With(ConfigsDatabase newer) => new()
    {
        besideSheets = newer.besideSheets,
        version = newer.version,
        cardconfigDatas = newer.cardconfigDatas ?? cardconfigDatas,
        skillSpellConfigData = newer.skillSpellConfigData ?? skillSpellConfigData,
        characterArtConfigDatas = newer.characterArtConfigDatas ?? characterArtConfigDatas,
        deployRuleConfigsDatas = newer.deployRuleConfigsDatas ?? deployRuleConfigsDatas,
        operationConfigDatas = newer.operationConfigDatas ?? operationConfigDatas,
        constantDataV2 = newer.constantDataV2 ?? constantDataV2,
        questConfigDatas = newer.questConfigDatas ?? questConfigDatas,
    };

    /// All sheets of the game, with these in place of the built-in ones.
    public GameSheets Over(GameSheets builtIn)
    {
        var sheets = new GameSheets(builtIn);
        Replace<CardConfig, CardConfigData>(cardconfigDatas);
        Replace<SkillSpellValueConfig, SkillSpellValueConfigData>(skillSpellConfigData);
        Replace<CharacterArtConfig, CharacterArtConfigData>(characterArtConfigDatas);
        Replace<DeployRuleConfigs, DeployRuleConfigsData>(deployRuleConfigsDatas);
        Replace<OperationConfig, OperationConfigData>(operationConfigDatas);
        Replace<ConstantConfigV2, ConstantConfigV2Data>(constantDataV2);
        Replace<QuestConfig, QuestConfigData>(questConfigDatas);
        return sheets;

        void Replace<TSheet, TRow>(List<TRow>? rows) where TSheet : ConfigSheet<TRow>, new()
        {
            if (rows is not null) sheets.Replace(new TSheet { dataArray = [.. rows] });
        }
    }
}
