/*
 * Wires the rule objects together: the constructor hands each of them the config, the constants or
 * its rows from the sheets, and callers reach them through get-only properties. A null newRandom
 * is passed on as it is; packs, deals and opponents then each make their own CustomRandomService.
 */
namespace Quarvel.Rules;

/// All that is decided outside of battles, made once from the sheets. Nothing in it changes: it serves all players at once.
public sealed class GameRules
{
    public GameRules(GameSheets sheets, BaseServerConfigManager config, Func<IRandomService>? newRandom = null)
    {
        var constants = config.constantSearchValueHelper;
        Packs = new(config, newRandom);
        // The constant is passed in, so that the generator and other readers of TutorialPacks
        // count the same three wins.
        WonPacks = new(config, TutorialPacks);
        Deals = new(config, newRandom);
        Wheel = new(config, sheets.Get<LuckySpinCycleConfig>().dataArray, newRandom);
        Prices = new(constants, sheets.Get<ShopGoldConfig>().dataArray, sheets.Get<ShopPackConfig>().dataArray);
        Offers = new(sheets.Get<OperationConfig>().dataArray);
        Upgrades = new(config);
        Trophies = new(config, sheets.Get<TrophyRewardConfig>().dataArray);
        Road = new(sheets.Get<RoadmapRewardConfig>().dataArray, newRandom);
        Seasons = new(constants, sheets.Get<SeasonRewardConfig>().dataArray);
        Scores = new(config);
        Opponents = new(config, newRandom);
        Quests = new(config, sheets.Get<QuestConfig>().dataArray, newRandom);
        CasualModes = new(sheets.Get<SeasonConfig>().dataArray);
        // Needs the CasualModes assigned just above: with the two lines swapped it would be handed
        // null.
        GiantQuest = new(constants, CasualModes);
    }

    /// Wins whose packs have a row of their own.
    public const int TutorialPacks = 3;

    public CardPackContentCreator Packs { get; }
    public WinRewardGenerator WonPacks { get; }
    public DailyDealGenerateHelper Deals { get; }
    public DailySpinGenerateHelper Wheel { get; }
    public ShopPrices Prices { get; }
    public OfferRules Offers { get; }
    public CardUpgrades Upgrades { get; }
    public TrophyRules Trophies { get; }
    public TrophyRoad Road { get; }
    public SeasonRules Seasons { get; }
    public CalculateUserScoreHelper Scores { get; }
    public Opponents Opponents { get; }
    public QuestRules Quests { get; }
    public SeasonConfigDataSearchHelper CasualModes { get; }
    public GiantQuest GiantQuest { get; }
}
