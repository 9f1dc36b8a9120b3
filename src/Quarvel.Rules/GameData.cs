namespace Quarvel.Rules;

/// The game's sheets, what is looked up in them and what is decided by them: the same for server and client.
/// It never changes. Other sheets make another one.
public sealed class GameData
{
    public GameData(GameSheets? sheets = null)
    {
        Sheets = sheets ?? new();
        Config = new(Sheets);
        Rules = new(Sheets, Config);
        Arenas = new(Sheets.Get<ArenaConfig>().dataArray);
        PlayerLevels = new(Sheets.Get<CastleLevelConfig>().dataArray);
        Road = new(Sheets.Get<RoadmapRewardConfig>().dataArray);
        SeasonRewards = new(Sheets.Get<SeasonRewardConfig>().dataArray, Constants);
        DailyRewards = new(Sheets.Get<DailyRewardConfig>().dataArray);
        Packs = new(Sheets.Get<CardPackGeneralConfig>().dataArray);
        LessonPacks = new(Sheets.Get<TutorialCardPackConfig>().dataArray);
    }

    public GameSheets Sheets { get; }

    /// Cards and whatever else battles read.
    public SheetConfigManager Config { get; }

    /// Packs, prices, quests, trophies: what the server decides by, and screens announce.
    public GameRules Rules { get; }

    public ConstantSearchValueHelper Constants => Config.constantSearchValueHelper;
    public ArenaConfigDataSearchHelper Arenas { get; }
    public CastleLevelDataSearchHelper PlayerLevels { get; }
    public RoadmapRewardSearchHelper Road { get; }
    public SeasonRewardDataSearchHelper SeasonRewards { get; }
    public DailyRewardDataSearchHelper DailyRewards { get; }
    public CardPackGeneralDataSearchHelper Packs { get; }
    public TutorialCardPackSearchHelper LessonPacks { get; }
}
