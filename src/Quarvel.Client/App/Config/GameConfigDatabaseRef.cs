using Quarvel.Rules;

namespace Quarvel.Client.App;

/// The built-in sheets and databases; a sheet's file is read when it is first asked for.
public sealed class GameConfigDatabaseRef
{
    private readonly GameSheets sheets = new();

    /// As they were built in; what holds now is in `GameConfigManager.Data`.
    public GameSheets Sheets => sheets;

    /// For a worker, so that nobody has to wait for a sheet.
    public void ReadAll()
    {
        foreach (var part in GetType().GetProperties()) part.GetValue(this);
        _ = new GameData(sheets);
        _ = GameFiles.SheetsMark;
    }

    public CardConfig cardConfig => sheets.Get<CardConfig>();
    public ConstantsConfig constantsConfig => sheets.Get<ConstantsConfig>();
    public ConstantConfigV2 constantConfigV2 => sheets.Get<ConstantConfigV2>();
    public SkillSpellValueConfig skillSpellValueConfig => sheets.Get<SkillSpellValueConfig>();
    public CharacterArtConfig characterArtConfig => sheets.Get<CharacterArtConfig>();
    public DeployRuleConfigs deployRuleConfigs => sheets.Get<DeployRuleConfigs>();
    public SpawnFormationConfig formationConfig => sheets.Get<SpawnFormationConfig>();
    public UpgradeUnitConfig upgradeUnitConfig => sheets.Get<UpgradeUnitConfig>();
    public CastleLevelConfig castleLevelConfig => sheets.Get<CastleLevelConfig>();
    public HeroConfigs heroConfig => sheets.Get<HeroConfigs>();

    public CardPackConfig cardPackConfig => sheets.Get<CardPackConfig>();
    public CardPackGeneralConfig cardPackGeneralConfig => sheets.Get<CardPackGeneralConfig>();
    public ChestCycleConfig chestCycleConfig => sheets.Get<ChestCycleConfig>();
    public TutorialCardPackConfig tutorialCardPackConfig => sheets.Get<TutorialCardPackConfig>();

    public ArenaConfig arenaConfig => sheets.Get<ArenaConfig>();
    public RoadmapRewardConfig roadmapRewardConfig => sheets.Get<RoadmapRewardConfig>();
    public SeasonConfig seasonConfig => sheets.Get<SeasonConfig>();
    public SeasonRewardConfig seasonRewardConfig => sheets.Get<SeasonRewardConfig>();
    public DailyRewardConfig dailyRewardConfig => sheets.Get<DailyRewardConfig>();
    public QuestConfig questConfig => sheets.Get<QuestConfig>();
    public VideoAdRewardConfig videoAdRewardConfig => sheets.Get<VideoAdRewardConfig>();

    public OperationConfig operationConfig => sheets.Get<OperationConfig>();
    public ShopGemConfig shopGemConfig => sheets.Get<ShopGemConfig>();
    public ShopGoldConfig shopGoldConfig => sheets.Get<ShopGoldConfig>();
    public ShopPackConfig shopPackConfig => sheets.Get<ShopPackConfig>();
    public ShopDailyDealConfig shopDailyDealConfig => sheets.Get<ShopDailyDealConfig>();
    public DailyDealItemConfig dailyDealItemConfig => sheets.Get<DailyDealItemConfig>();

    public LocalizationConfig localizationConfig => sheets.Get<LocalizationConfig>();
    public GameTipConfig gameTipConfig => sheets.Get<GameTipConfig>();
    public SoundDictionary soundDictionary => sheets.Get<SoundDictionary>();

    public PlatformData platformData { get; set; } = new();
    public NotificationConfig notificationConfig { get; set; } = new() { listItems = [new() { id = 0 }, new() { id = 1 }, new() { id = 3 }, new() { id = 4 }] };
    public VolumeAdjust volumeAdjust { get; } = new();
    public VisualDatabase visualDatabase { get; } = new();
    public GameplayVisualDatabase gameplayVisualDatabase { get; } = new();
    public CardPackTimelineConfig cardPackTimelineConfig { get; } = new();
    public PlayerAvatarDatabase playerAvatarDatabase { get; } = new();
    public FontDatabase fontDatabase { get; } = new();
}
