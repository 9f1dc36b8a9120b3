namespace Quarvel.Rules;

/// Who may meet whom.
public sealed class Opponents(BaseServerConfigManager config, Func<IRandomService>? newRandom = null)
{
    /// By how many levels the decks may differ in all: three decide six battles of ten.
    private const int MaxLevelDifference = 2;
    private const int WinsUntilStrongBot = 3;
    private const int ArenasOfNewcomers = 3, ArenasOfSettled = 6, TrophiesAfterGifts = 150, HighestStep = 5, SecondsOfQuickOnes = 75, StepsOfTheQuick = 2;

    private readonly Func<IRandomService> newRandom = newRandom ?? (() => new CustomRandomService());

    public static int GetLevels(DeckData deck) => deck.heroData!.cardLevel + deck.cardDatas.Sum(card => card.cardLevel);

    public static bool CanMeet(int levels, int otherLevels) => Math.Abs(levels - otherLevels) <= MaxLevelDifference;

    /// Strong bots come only after some wins in a row. They stand above the player whatever he upgrades.
    public static AIDeckSetupType GetBotIntention(int winStreak) =>
        winStreak >= WinsUntilStrongBot ? AIDeckSetupType.ToWinUser : AIDeckSetupType.ToLoseUser;

    /// Everybody climbs a stair of opponents: a victory without danger leads a step up, or two when it was a quick one on the lowest steps, a defeat a step down. `hall` is the share that is left of his own.
    public static int GetNextStep(int step, BattleResult result, float hall, int seconds, int arena) => result switch
    {
        BattleResult.Win when hall >= GetSafety(step, arena) => Math.Min(step + (seconds < SecondsOfQuickOnes && step < StepsOfTheQuick ? 2 : 1), HighestStep),
        BattleResult.Lose => Math.Max(step - 1, 0),
        _ => step,
    };

    /// What has to be left of a hall that was never in danger. The higher the arena, the sooner somebody better comes; among newcomers the first step is for the slow, who win but lose half of their hall.
    private static float GetSafety(int step, int arena) => arena switch
    {
        <= ArenasOfNewcomers => step == 0 ? 0.9f : 0.7f,
        <= ArenasOfSettled => 0.4f,
        _ => 0.2f,
    };

    /// What counts for the choice of a bot: a player's step, once he has had his two gifts, and after the first arenas his victories in a row.
    public static (int Wins, int WinStreak) GetForm(int arena, int trophies, int step, int lastResults) =>
        (trophies < TrophiesAfterGifts ? 0 : step, arena > ArenasOfNewcomers ? CalculateUserScoreHelper.GetWinStreak(lastResults) : 0);

    /// The bot whom a player meets, with its deck: one that suits him, or `cards`. `wins` and `winStreak` are his form.
    public (AIPlayer Bot, DeckData Deck) ChooseBot(ILog log, DeckData player, int arena, int trophies, int wins, int winStreak, int[]? cards = null)
    {
        var intention = GetBotIntention(winStreak);
        var bot = AIPlayer.Choose(config, log, intention, player, arena, trophies, wins, true, cards);
        var deck = bot.GetAIDeckData(intention, player, arena);
        FitLevels(deck, player);
        return (bot, deck);
    }

    /// Single cards of the bot go up or down until its deck suits the player's.
    public void FitLevels(DeckData bot, DeckData player)
    {
        var random = newRandom();
        var levels = GetLevels(player);
        while (!CanMeet(GetLevels(bot), levels))
        {
            var step = Math.Sign(levels - GetLevels(bot));
            var cards = bot.cardDatas.Append(bot.heroData!).Where(card => CanBe(card, card.cardLevel + step)).ToArray();
            if (cards.Length == 0)
                return;
            cards[random.GetInt(0, cards.Length)].cardLevel += step;
        }
    }

    private bool CanBe(CardData card, int level)
    {
        var rarity = config.GetCardConfigData(card.cardId)?.RARITY ?? Rarity.Common;
        return level >= config.RarityToLevel(rarity) && level <= config.constantSearchValueHelper.Unitmaxlevel;
    }
}
