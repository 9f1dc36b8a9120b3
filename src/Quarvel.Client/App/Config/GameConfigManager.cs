using Quarvel.Rules;

namespace Quarvel.Client.App;

/// Everything that is configured: the game's data and its texts. The server can replace six of the sheets.
public sealed partial class GameConfigManager : IManager, IInitChecker
{
    private const string configsDataSaveId = "ConfigsDatabase";

    private GameConfigDatabaseRef builtIn = null!;
    private ConfigsDatabase _configsDatabaseSaved = new();
    private IDisposable? _languageWatch;

    private Dictionary<int, Trait> _traitDatas = [];
    private Dictionary<int, AttackType> _attackTypeDatas = [];

    /// The game as it is now, with the server's sheets in place of the built-in ones. When they change there is another one: ask for it each time.
    public GameData Data { get; private set; } = null!;

    public bool IsInit { get; private set; }
    public EConditions ConditionId => EConditions.GameConfigs;
    public bool IsInitialized() => true;

    public void Init()
    {
        Pointer.MultiTouch = false;
        if (!Preferences.Has(PlayerPrefKey.TraitSetting)) Preferences.SetInt(PlayerPrefKey.TraitSetting, 1);
        builtIn = GameConfigDatabase.Instance.GameConfigDatabaseRef;
        InitLocalization();
        LoadLocalConfigs();
        IsInit = true;
    }

    public void PosInit()
    {
        UseFont();
        _languageWatch = MessageBus.Subscribe<OnLocalizeSettingChange>(_ => UseFont());
    }

    public void OnDisable() => _languageWatch?.Dispose();

    /// Texts that name no typeface follow the language.
    private void UseFont() => Font.Default = builtIn.fontDatabase.GetFontData().font;

    /// The server's number for the sheets in use; 0 for the game's own.
    public int Version => _configsDatabaseSaved.version;

    /// A sheet that is missing stays as it was. False when the game cannot work with them: then all stay.
    public bool OnGetDataFromServer(
        List<CardConfigData>? cardDatas, List<SkillConfigData>? skillDatas, List<ConstantConfigV2Data>? constantsConfigData,
        List<SkillSpellValueConfigData>? skillSpellDatas, List<CharacterArtConfigData>? characterArtConfigDatas,
        List<DeployRuleConfigsData>? deployRuleConfigsDatas, List<OperationConfigData>? operationConfigDatas,
        List<QuestConfigData>? questConfigDatas = null, int version = 0)
    {
        var updated = _configsDatabaseSaved.With(new()
        {
            besideSheets = GameFiles.SheetsMark,
            version = version,
            cardconfigDatas = cardDatas?.OrderBy(card => card.Index).ToList(),
            constantDataV2 = constantsConfigData,
            skillSpellConfigData = skillSpellDatas,
            characterArtConfigDatas = characterArtConfigDatas,
            deployRuleConfigsDatas = deployRuleConfigsDatas,
            operationConfigDatas = operationConfigDatas,
            questConfigDatas = questConfigDatas,
        });
        if (!TryUse(updated)) return false;
        SaveFiles.Save(configsDataSaveId, updated);
        return true;
    }

    /// For developers: the game's own sheets in place of the server's, or those again.
    public void UseOwnSheets(bool isOn)
    {
        TestConfig.Instance.UseOwnSheets = isOn;
        Use(_configsDatabaseSaved);
    }

    /// What the server sent an older game, or one with other sheets of its own, would hide what is new in this one.
    private void LoadLocalConfigs()
    {
        _traitDatas = builtIn.cardConfig.dataArray.ToDictionary(card => card.Id, card => card.TRAIT);
        _attackTypeDatas = builtIn.cardConfig.dataArray.ToDictionary(card => card.Id, card => card.ATTACKTYPE);

        SaveFiles.Rehearse(new ConfigsDatabase
        {
            cardconfigDatas = [new()], skillSpellConfigData = [new()], characterArtConfigDatas = [new()], deployRuleConfigsDatas = [new()],
            operationConfigDatas = [new()], constantDataV2 = [new()], questConfigDatas = [new()],
        });
        var keptBy = Preferences.GetString(PlayerPrefKey.ClientVersion, "0");
        if (VersionText.Compare(keptBy, Device.AppVersion) < 0
            || SaveFiles.Load<ConfigsDatabase>(configsDataSaveId) is not { } saved || saved.besideSheets != GameFiles.SheetsMark || !TryUse(saved))
            Use(new());
    }

    private bool TryUse(ConfigsDatabase sheets)
    {
        try
        {
            Use(sheets);
            return true;
        }
        catch (Exception failure)
        {
            LogMessage.LogError("These sheets cannot be used: " + failure.Message);
            return false;
        }
    }

    private void Use(ConfigsDatabase record)
    {
        var data = new GameData(TestConfig.Instance.UseOwnSheets ? builtIn.Sheets : record.Over(builtIn.Sheets));
        if (data.Config.GetCardConfigDatas().Length == 0) throw new InvalidDataException("There are no cards.");
        (Data, _configsDatabaseSaved) = (data, record);
    }
}
