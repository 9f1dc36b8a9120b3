using Quarvel.Rules;

namespace Quarvel.Simulation.Lab;

public sealed record RankedBattle(AIBotId Bot, bool IsWon, float Seconds, int Trophies);

/// Somebody after his lessons. He meets whom the server would choose for him, and stays as clumsy as he is.
public sealed class Newcomer(SheetConfigManager config, GameRules rules, Learner learner, int hero, int seed) : ILog
{
    private const int Map = 2000, HeroLevel = 6, TrophiesOfLessons = 90;

    public List<string> Errors { get; } = [];

    public List<RankedBattle> Play(int battles)
    {
        var random = new Random(seed);
        var (trophies, lastResults) = (TrophiesOfLessons, CalculateUserScoreHelper.AllLost);
        var played = new List<RankedBattle>();
        while (played.Count < battles)
        {
            var deck = new DeckData(new CardData(hero, HeroLevel), [.. config.GetConstantsConfigData().Defaultcardids.Select(card => new CardData(card, config.RarityToLevel(config.GetCardConfigData(card)!.RARITY)))]);
            var (bot, botDeck) = rules.Opponents.ChooseBot(this, deck, rules.Trophies.GetArena(trophies), trophies,
                CalculateUserScoreHelper.GetWinCountInLast5Battle(lastResults), CalculateUserScoreHelper.GetWinStreak(lastResults));
            var battle = new BattleHost(new(config, GameplayMode.BridgeOfDeath, Map, deck, botDeck) { Bots = [bot], Seed = random.Next(), Log = this });
            var player = Hand.Of(learner, battle.Simulator, random);
            while (battle.Outcome is null)
            {
                battle.Tick();
                player?.Tick(battle.Simulator.GetBattleTimeElapsedInSecond());
            }
            var result = battle.Outcome.WinnerTeam switch { 0 => Rules.BattleResult.Win, 1 => Rules.BattleResult.Lose, _ => Rules.BattleResult.Draw };
            played.Add(new(bot.Id, result == Rules.BattleResult.Win, battle.Outcome.Frames * BattleConfigs.FRAME_DELTATIME, trophies));
            rules.Scores.UpdateWinLoseState(result, ref lastResults, trophies);
            trophies += rules.Trophies.GetChange(result, 0, trophies);
        }
        return played;
    }

    public bool IsDebugOn => false;
    public void LogDebug(string text) { }
    public void LogError(string text) => Errors.Add(text);
    public void LogFormat(string format, params object[] args) { }
}
