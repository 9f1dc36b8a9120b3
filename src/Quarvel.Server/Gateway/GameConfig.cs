using System.Security.Cryptography;
namespace Quarvel.Server;

/// The sheets and maps that the server plays by, as clients fetch them.
internal sealed class GameConfig
{
    private const int PieceLength = 8000;

    /// The packed answers: they are the same for everybody.
    public byte[] Version { get; }
    public byte[] Sheets { get; }

    public GameConfig(GameData data)
    {
        Sheets = Frame.Pack(new Message(OperationsCode.Config)
        {
            [ParameterCode.ConfigCards] = Pieces(Rows<CardConfig, CardConfigData>(data)),
            [ParameterCode.ConfigConstant] = Pieces(Rows<ConstantConfigV2, ConstantConfigV2Data>(data)),
            [ParameterCode.ConfigSkillSpell] = Pieces(Rows<SkillSpellValueConfig, SkillSpellValueConfigData>(data)),
            [ParameterCode.ConfigSkill] = Rows<SkillConfig, SkillConfigData>(data),
            [ParameterCode.ConfigCharacterArt] = Rows<CharacterArtConfig, CharacterArtConfigData>(data),
            [ParameterCode.QuestConfig] = Rows<QuestConfig, QuestConfigData>(data),
            [ParameterCode.DeployRuleData] = Rows<DeployRuleConfigs, DeployRuleConfigsData>(data),
            [ParameterCode.OperationConfig] = Rows<OperationConfig, OperationConfigData>(data),
            [ParameterCode.MapData] = "[" + string.Join(',', BattleMaps.All.Select(id =>
                $$"""{"mapId":{{id}},"data":{{RawMap.ToJson(data.Config.GetRawMapData(id)!)}}}""")) + "]",
            [ParameterCode.BotData] = Array.Empty<string>(),
            [ParameterCode.BotDataSize] = Array.Empty<int>(),
        });

        var version = typeof(GameConfig).Assembly.GetName().Version!.ToString(3);
        Version = Frame.Pack(new Message(OperationsCode.ConfigVersion)
        {
            [ParameterCode.ConfigVersion] = version,
            [ParameterCode.AndroidVersion] = version,
            // Clients fetch the sheets when it differs from theirs, so it is made of what is in them.
            [ParameterCode.ConfigVersionCounter] = BitConverter.ToInt32(SHA256.HashData(Sheets)) & int.MaxValue | 1,
        });
    }

    private static string Rows<TSheet, TRow>(GameData data) where TSheet : ConfigSheet<TRow>, new() =>
        SheetReader.WriteRows(data.Sheets.Get<TSheet>().dataArray);

    private static string[] Pieces(string text) => [.. text.Chunk(PieceLength).Select(piece => new string(piece))];
}
