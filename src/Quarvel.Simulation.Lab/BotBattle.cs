using Quarvel.Rules;

namespace Quarvel.Simulation.Lab;

public sealed record BattleResult(int? Winner, int Frames, int[][] Decks, Dictionary<int, float> Damage, HashSet<int>[] Played, Pace Pace, List<string> Errors);

/// Two bots with random decks of equal levels. Seeds come in pairs that change sides with the same decks.
public sealed class BotBattle : ILog
{
    private const int Level = 9;
    private const int CardsInDeck = 6;
    private const int Heroes = 6;
    private const int FirstSkill = 500;

    private static readonly BaseServerConfigManager Config = new SheetConfigManager();
    private static readonly int[] Collection =
    [
        .. Config.GetCardConfigDatas()
            .Where(card => card.Isenableingame && card.Id >= 1000 && Config.aiPositionScoreSearchHelper.HasCard(card.Id))
            .Select(card => card.Id),
    ];

    private readonly int[][] decks;
    private readonly BattleHost battle;
    private readonly List<string> errors = [];
    private readonly Dictionary<int, float> damage = [];
    private readonly HashSet<int>[] played = [[], []];
    private readonly Pace pace;

    public BotBattle(GameplayMode mode, int seed, AIBotId[] bots)
    {
        var random = new Random(seed >> 1);
        decks = [DrawDeck(random), DrawDeck(random)];
        if ((seed & 1) == 1)
            Array.Reverse(decks);
        battle = new BattleHost(new BattlePlan(Config, mode, BattleMaps.Of(mode), MakeDeck(0), MakeDeck(1))
        {
            Bots = [MakePlayer(bots[0], 0, seed * 2), MakePlayer(bots[^1], 1, seed * 2 + 1)],
            Seed = seed,
            Log = this,
        });
        battle.Simulator.eventBus.Subscribe<TroopDealDamageEvent>(CountDamage);
        battle.Simulator.eventBus.Subscribe<SpawnTroopEvent>(e => played[e.teamId].Add(e.id));
        pace = new Pace(battle.Simulator);
        Statistics = new GamePlayStatisticModule(battle.Simulator, this);
    }

    public GamePlayStatisticModule Statistics { get; }

    public bool IsDebugOn => false;

    public BattleResult Play()
    {
        while (battle.Outcome is null)
        {
            battle.Tick();
            pace.Watch();
        }
        return new(battle.Outcome.WinnerTeam, battle.Outcome.Frames, decks, damage, played, pace, errors);
    }

    private static int[] DrawDeck(Random random)
    {
        var hero = random.Next(Heroes);
        return [.. Collection.OrderBy(_ => random.Next()).Take(CardsInDeck), hero, hero + FirstSkill];
    }

    private AIPlayer MakePlayer(AIBotId bot, int team, int seed)
    {
        var profile = AISavedData.Load(bot);
        profile.deck = Config.aiPositionScoreSearchHelper.GetAIDeckData(decks[team]);
        return new AIPlayer(profile, Config, bot, this, team, new CustomRandomService(seed));
    }

    private DeckData MakeDeck(int team) => new(
        new CardData(decks[team][CardsInDeck], Level), [.. decks[team].Take(CardsInDeck).Select(card => new CardData(card, Level))]) { castleLevel = Level };

    private void CountDamage(TroopDealDamageEvent hit)
    {
        if (battle.Simulator.GetEntity(hit.damageData.FromUid) is { } source)
            damage[source.CardId] = damage.GetValueOrDefault(source.CardId) + hit.damageData.Value;
    }

    public void LogDebug(string text) { }
    public void LogError(string text) => errors.Add(text);
    public void LogFormat(string format, params object[] args) { }
}
