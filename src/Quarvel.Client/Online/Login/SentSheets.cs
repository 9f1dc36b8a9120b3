/*
 * Turns one configuration answer into typed rows. The initializers do all the work while the
 * object is built, so whoever creates it bears the cost of reading, and the properties are cheap
 * afterwards. The message is used only during construction and is not held by the object.
 */
namespace Quarvel.Client.Online;

/// The sheets as the server sent them. Reading them takes longer than a frame has.
internal sealed class SentSheets(Message answer)
{
    public List<CardConfigData> Cards { get; } = [.. Rows<CardConfigData>(answer, ParameterCode.ConfigCards)];
    public List<SkillConfigData> Skills { get; } = [.. Rows<SkillConfigData>(answer, ParameterCode.ConfigSkill)];
    public List<ConstantConfigV2Data> Constants { get; } = [.. Rows<ConstantConfigV2Data>(answer, ParameterCode.ConfigConstant)];
    public List<SkillSpellValueConfigData> SkillValues { get; } = [.. Rows<SkillSpellValueConfigData>(answer, ParameterCode.ConfigSkillSpell)];
    public List<CharacterArtConfigData> Art { get; } = [.. Rows<CharacterArtConfigData>(answer, ParameterCode.ConfigCharacterArt)];
    public List<DeployRuleConfigsData> DeployRules { get; } = [.. Rows<DeployRuleConfigsData>(answer, ParameterCode.DeployRuleData)];
    public List<OperationConfigData> Operations { get; } = [.. Rows<OperationConfigData>(answer, ParameterCode.OperationConfig)];
    public List<QuestConfigData> Quests { get; } = [.. Rows<QuestConfigData>(answer, ParameterCode.QuestConfig)];
    /// <summary>
    /// Stays the array that the reader returns; the other sheets are spread into new lists, which
    /// can grow.
    /// </summary>
    public MapDataModel[] Maps { get; } = Rows<MapDataModel>(answer, ParameterCode.MapData);

    private static TRow[] Rows<TRow>(Message answer, ParameterCode sheet) => SheetReader.ReadRows<TRow>(answer.Text(sheet));
}
