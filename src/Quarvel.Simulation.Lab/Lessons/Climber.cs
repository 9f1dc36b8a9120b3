using Quarvel.Rules;

namespace Quarvel.Simulation.Lab;

/// `Streak` counts the battles won right before this one.
public sealed record RankedBattle(int Arena, AIBotId Bot, bool IsWon, float Seconds, int Trophies, int Streak, float FirstCard, int Cards, float OwnHall, float OtherHall);

/// Somebody in his ranked battles. He meets whom the server would choose for him, and stays as clumsy as he is.
public sealed class Climber(SheetConfigManager config, GameRules rules, Learner learner, int hero, int seed) : ILog
{
    private const int HeroLevel = 6, TrophiesOfLessons = 90, FirstTroop = 1000, CardsInDeck = 6, BattlesWithDeck = 20;

    private readonly Random random = new(seed);

    public List<string> Errors { get; } = [];

    /// The first battles after the lessons, with the cards that everybody begins with.
    public List<RankedBattle> Begin(int battles)
    {
        var cards = config.GetConstantsConfigData().Defaultcardids;
        return Play(battles, _ => Deck(1, HeroLevel, cards, config.RarityToLevel));
    }

    /// The whole way up, in each arena with cards and levels that are usual there.
    public List<RankedBattle> Climb(int battles)
    {
        var levels = config.aIValueSearchHelper;
        return Play(battles, arena => Deck(
            levels.GetCastleLevel(arena), levels.GetDefaultLevel(Rarity.Hero, arena),
            config.GetCardConfigDatas().Where(card => card is { Isenableingame: true, Id: >= FirstTroop } && card.Unlockatarena <= arena && config.aiPositionScoreSearchHelper.HasCard(card.Id))
                .Select(card => card.Id).OrderBy(_ => random.Next()).Take(CardsInDeck),
            rarity => levels.GetDefaultLevel(rarity, arena)));
    }

    private Func<DeckData> Deck(int castle, int heroLevel, IEnumerable<int> cards, Func<Rarity, int> level)
    {
        var levels = cards.Select(card => (Id: card, Level: level(config.GetCardConfigData(card)!.RARITY))).ToArray();
        return () => new(new(hero, heroLevel), [.. levels.Select(card => new CardData(card.Id, card.Level))]) { castleLevel = castle };
    }

    private List<RankedBattle> Play(int battles, Func<int, Func<DeckData>> decks)
    {
        var (trophies, mostTrophies, lastResults, step, streak) = (TrophiesOfLessons, TrophiesOfLessons, CalculateUserScoreHelper.AllLost, 0, 0);
        var arena = rules.Trophies.GetArena(trophies);
        Func<DeckData> newDeck = null!;
        var played = new List<RankedBattle>();
        while (played.Count < battles)
        {
            // Nobody keeps a bad deck for long.
            if (rules.Trophies.GetArena(mostTrophies) != arena || played.Count % BattlesWithDeck == 0)
                newDeck = decks(arena = rules.Trophies.GetArena(mostTrophies));
            var deck = newDeck();
            var form = Opponents.GetForm(arena, trophies, step, lastResults);
            var (bot, botDeck) = rules.Opponents.ChooseBot(this, deck, arena, trophies, form.Wins, form.WinStreak);
            var battle = new BattleHost(new(config, GameplayMode.BridgeOfDeath, BattleMaps.Of(GameplayMode.BridgeOfDeath), deck, botDeck) { Bots = learner == Learner.Experienced ? [bot, Expert(deck)] : [bot], Seed = random.Next(), Log = this });
            var player = Hand.Of(learner, battle.Simulator, random);
            var firstCard = 0f;
            while (battle.Outcome is null)
            {
                battle.Tick();
                if (battle.Simulator.deployCount[1] == 0)
                    firstCard = battle.Simulator.GetBattleTimeElapsedInSecond();
                player?.Tick(battle.Simulator.GetBattleTimeElapsedInSecond());
            }
            var result = battle.Outcome.WinnerTeam switch { 0 => Rules.BattleResult.Win, 1 => Rules.BattleResult.Lose, _ => Rules.BattleResult.Draw };
            var halls = Array.ConvertAll([0, 1], team => battle.Simulator.GetCastle(team).EntityStat.HpPercent());
            played.Add(new(arena, bot.Id, result == Rules.BattleResult.Win, battle.Outcome.Frames * BattleConfigs.FRAME_DELTATIME, trophies, streak, firstCard, battle.Simulator.deployCount[1], halls[0], halls[1]));
            streak = result == Rules.BattleResult.Win ? streak + 1 : 0;
            step = Opponents.GetNextStep(step, result, halls[0], battle.Outcome.Frames / BattleConfigs.SERVER_FPS, arena);
            rules.Scores.UpdateWinLoseState(result, ref lastResults, trophies);
            trophies += rules.Trophies.GetChange(result, 0, trophies);
            mostTrophies = Math.Max(trophies, mostTrophies);
        }
        return played;
    }

    private AIPlayer Expert(DeckData deck)
    {
        var profile = AISavedData.Load(AIBotId.AggressiveBot);
        profile.deck = config.aiPositionScoreSearchHelper.GetAIDeckData(AIValueSearchHelper.GetUserCardIdList(deck));
        return new(profile, config, AIBotId.AggressiveBot, this, 0, new CustomRandomService(seed));
    }

    public bool IsDebugOn => false;
    public void LogDebug(string text) { }
    public void LogError(string text) => Errors.Add(text);
    public void LogFormat(string format, params object[] args) { }
}
