using Quarvel.Rules;

namespace Quarvel.Simulation.Lab;

public sealed record RankedBattle(AIBotId Bot, bool IsWon, float Seconds, int Trophies, float FirstCard, int Cards, float OwnHall, float OtherHall);

/// Somebody after his lessons. He meets whom the server would choose for him, and stays as clumsy as he is.
public sealed class Newcomer(SheetConfigManager config, GameRules rules, Learner learner, int hero, int seed) : ILog
{
    private const int Map = 2000, HeroLevel = 6, TrophiesOfLessons = 90;

    public List<string> Errors { get; } = [];

    public List<RankedBattle> Play(int battles)
    {
        var random = new Random(seed);
        var (trophies, lastResults, step) = (TrophiesOfLessons, CalculateUserScoreHelper.AllLost, 0);
        var played = new List<RankedBattle>();
        while (played.Count < battles)
        {
            var deck = new DeckData(new CardData(hero, HeroLevel), [.. config.GetConstantsConfigData().Defaultcardids.Select(card => new CardData(card, config.RarityToLevel(config.GetCardConfigData(card)!.RARITY)))]);
            var arena = rules.Trophies.GetArena(trophies);
            var (wins, streak) = Opponents.GetForm(arena, trophies, step, lastResults);
            var (bot, botDeck) = rules.Opponents.ChooseBot(this, deck, arena, trophies, wins, streak);
            var battle = new BattleHost(new(config, GameplayMode.BridgeOfDeath, Map, deck, botDeck) { Bots = learner == Learner.Experienced ? [bot, Expert(deck)] : [bot], Seed = random.Next(), Log = this });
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
            played.Add(new(bot.Id, result == Rules.BattleResult.Win, battle.Outcome.Frames * BattleConfigs.FRAME_DELTATIME, trophies, firstCard, battle.Simulator.deployCount[1], halls[0], halls[1]));
            step = Opponents.GetNextStep(step, result, halls[0]);
            rules.Scores.UpdateWinLoseState(result, ref lastResults, trophies);
            trophies += rules.Trophies.GetChange(result, 0, trophies);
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
