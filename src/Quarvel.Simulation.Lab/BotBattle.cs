namespace Quarvel.Simulation.Lab;

public sealed record BattleResult(int? Winner, int Frames, int[][] Decks, Dictionary<int, float> Damage, List<string> Errors);

/// Two bots with random decks of equal levels.
public sealed class BotBattle : DataTransfer, ILog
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
    private readonly AIPlayer[] players;
    private readonly BattleSimulator simulator;
    private readonly List<string> errors = [];
    private readonly Dictionary<int, float> damage = [];
    private int[]? lastSnapshot;

    public BotBattle(GameplayMode mode, int seed)
    {
        var random = new Random(seed);
        decks = [DrawDeck(random), DrawDeck(random)];
        players = [MakePlayer(0, seed * 2), MakePlayer(1, seed * 2 + 1)];
        var mapId = mode switch
        {
            GameplayMode.LongCastle => 1000,
            GameplayMode.BridgeOfDeath or GameplayMode.FriendlyBattle => 2000,
            _ => 1,
        };
        simulator = new BattleSimulator(Config, this, this, mode, false, 0, MakeDeck(0), MakeDeck(1), mapId, seed);
        simulator.eventBus.Subscribe<TroopDealDamageEvent>(CountDamage);
        foreach (var player in players)
            player.StartBattle(simulator);
    }

    public bool IsDebugOn => false;

    public BattleResult Play()
    {
        while (lastSnapshot is null && simulator.FrameCount < BattleConfigs.MAX_GAME_FRAME)
        {
            simulator.Update();
            // By turns, so that neither is always a step ahead.
            var first = simulator.FrameCount & 1;
            players[first].OnUpdate(BattleConfigs.FRAME_DELTATIME);
            players[1 - first].OnUpdate(BattleConfigs.FRAME_DELTATIME);
        }
        int? winner = lastSnapshot is null ? null : DataPacker.GetTypeOfData(lastSnapshot[0]) switch
        {
            DataType.SnapZeroWin => 0,
            DataType.SnapZeroLose => 1,
            _ => null,
        };
        return new(winner, simulator.FrameCount, decks, damage, errors);
    }

    private static int[] DrawDeck(Random random)
    {
        var hero = random.Next(Heroes);
        return [.. Collection.OrderBy(_ => random.Next()).Take(CardsInDeck), hero, hero + FirstSkill];
    }

    private AIPlayer MakePlayer(int team, int seed)
    {
        var profile = AISavedData.Load(AIBotId.AggressiveBot);
        // Own positions for each battle: bots fill them in, and battles run side by side.
        profile.deck = new AIPositionScoreSearchHelper(Config.GetAIPositionScoreDatas(), Config.GetAITargetGroupConfigDatas()).GetAIDeckData(decks[team]);
        return new AIPlayer(profile, Config, AIBotId.AggressiveBot, this, team, new CustomRandomService(seed));
    }

    private DeckData MakeDeck(int team) => new(
        new CardData(decks[team][CardsInDeck], Level), [.. decks[team].Take(CardsInDeck).Select(card => new CardData(card, Level))]) { castleLevel = Level };

    private void CountDamage(TroopDealDamageEvent hit)
    {
        if (simulator.GetEntity(hit.damageData.FromUid) is { } source)
            damage[source.CardId] = damage.GetValueOrDefault(source.CardId) + hit.damageData.Value;
    }

    public void SendData(int[] data) { }
    public void OnReciveData(int[] data) { }
    public void SendDataGameover(int[] data) => lastSnapshot = data;
    public void OnEndGame() { }
    public void SendChat(int idChat, int teamId) { }
    public void LogDebug(string text) { }
    public void LogError(string text) => errors.Add(text);
    public void LogFormat(string format, params object[] args) { }
}
