/*
 * Keeps per-team tallies of a battle, filled only by events of the simulator's bus. The
 * constructor subscribes the handlers; they write to arrays indexed by team, with one
 * TroopStatisticData per card id, and the query methods sum over these. Spawns and losses are
 * stored under the team that owns the unit, while damage is stored under the team that dealt it.
 * The winner is known only after GameOverEvent has delivered its data.
 */
namespace Quarvel.Simulation;

/// <summary>
/// Less and More include equality where GetNumberTroopSpawnedByManaCost uses them: for cost 3, Less
/// counts cards of 3 and below, More those of 3 and above.
/// </summary>
public enum CompareEnum
{
    Less = -1,
    Equal = 0,
    More = 1,
}

/// <summary>
/// The tally of one card for one team. Type, rarity and cost are taken when the entry is made and
/// do not follow later events; only the two counts change.
/// </summary>
public class TroopStatisticData
{
    public int troopId { get; init; }
    public TroopType troopType { get; init; }
    public Rarity troopRarity { get; init; }
    public int manaCost { get; init; }
    public int spawnCount { get; set; }
    public int destroyCount { get; set; }
}

/// Counts what quests ask for: units spawned and destroyed, damage, retreats and the winner.
/// Make it after the simulator, so that the castles and springs of the start stay out.
public class GamePlayStatisticModule
{
    private readonly ILog _log;
    private readonly DeckData[] deckDatas;
    private readonly Dictionary<int, TroopStatisticData>[] _troopStatisticData = [[], []];
    private readonly int[] _totalDamage = new int[2];
    /// <summary>
    /// Damage by card id with its fractions kept, unlike _totalDamage, which adds whole numbers.
    /// </summary>
    private readonly Dictionary<int, float>[] _damageOfTroops = [[], []];
    private BattleStatisticData? _battleStatisticData;

    public GamePlayStatisticModule(BattleSimulator simulator, ILog log)
    {
        _log = log;
        deckDatas = simulator.deckData;
        simulator.eventBus.Subscribe<RetreatEvent>(e => RetreatCount[e.teamId]++);
        simulator.eventBus.Subscribe<SpawnTroopEvent>(OnTroopSpawned);
        simulator.eventBus.Subscribe<DestroyTroopEvent>(OnTroopDestroyed);
        // The attacker is looked up when the event arrives and may be gone by then; OnDamage
        // accepts null.
        simulator.eventBus.Subscribe<TroopDealDamageEvent>(e => OnDamage(e.damageData, simulator.GetEntity(e.damageData.FromUid)));
        simulator.eventBus.Subscribe<GameOverEvent>(e => _battleStatisticData = e.statisticData);
    }

    public int[] RetreatCount { get; } = new int[2];

    public int GetTotalDamage(int teamId) => _totalDamage[teamId];

    /// The troops of a deck that did any damage, the hardest hitter first.
    public int[] GetHardestHitters(int teamId) =>
        [.. _damageOfTroops[teamId].OrderByDescending(troop => troop.Value).ThenBy(troop => troop.Key).Select(troop => troop.Key)];

    /// <summary>
    /// Gives 0 until the game over event has arrived, so ask only after the battle has ended.
    /// </summary>
    public int GetWinTeamId() => _battleStatisticData?.winTeamId ?? 0;

    /// <summary>
    /// One matching id is enough, and an empty list gives false.
    /// </summary>
    public bool HasCardInDeck(int teamId, int[] cardIds) => cardIds.Any(id => deckDatas[teamId].GetCardData(id) is not null);

    public int GetNumberTroopSpawnedByRarity(int teamId, Rarity rarity) => CountSpawned(teamId, card => card.troopRarity == rarity);

    public int GetNumberTroopSpawnedByTroopType(int teamId, TroopType troopType) =>
        CountSpawned(teamId, card => card.troopType == troopType);

    public int GetNumberTroopSpawnedByManaCost(int teamId, int manaCost, CompareEnum compareEnum) =>
        CountSpawned(teamId, card => compareEnum switch
        {
            CompareEnum.Less => card.manaCost <= manaCost,
            CompareEnum.Equal => card.manaCost == manaCost,
            CompareEnum.More => card.manaCost >= manaCost,
            _ => false,
        });

    /// <summary>
    /// Ids without an entry add 0, and an id listed twice is counted twice.
    /// </summary>
    public int GetNumberTroopSpawnedByTroopIds(int teamId, int[] troopIds) =>
        troopIds.Sum(id => _troopStatisticData[teamId].GetValueOrDefault(id)?.spawnCount ?? 0);

    /// Units of the other team, destroyed by this one.
    public int GetNumberTroopDestroyedByTroopIds(int teamId, int[] troopIds) =>
        troopIds.Sum(id => _troopStatisticData[1 - teamId].GetValueOrDefault(id)?.destroyCount ?? 0);

    /// <summary>
    /// Only writes to the debug log. The card and type lines cover team 0; team 1 appears just in
    /// the damage total.
    /// </summary>
    public void GetGameResult()
    {
        _log.LogDebug($"Total damage team 0: {_totalDamage[0]}, team 1:{_totalDamage[1]}");
        _log.LogDebug($"Team Wind Id:{GetWinTeamId()}");
        _log.LogDebug("Team 0 Card statistic");
        foreach (var card in _troopStatisticData[0].Values)
            _log.LogDebug(
                $"TroopId: {card.troopId}, spawn count: {card.spawnCount}, deadCount {card.destroyCount}, "
                + $"rarity {card.troopRarity}, manacost {card.manaCost}");
        foreach (var type in Enum.GetValues<TroopType>())
            _log.LogDebug($"Debug Quest PlayCardWithTroopType: {type} count:{GetNumberTroopSpawnedByTroopType(0, type)}");
        _log.LogDebug($"Debug Quest DealDamage of team 0: {_totalDamage[0]}");
    }

    private void OnDamage(DamageData damage, BaseGameEntity? source)
    {
        // The lowest bit of a uid tells the team: 250 belongs to team 0, 251 to team 1. A
        // crystal's damage goes to the side it shoots for instead.
        var team = source is CrystalArcaneEntity crystal ? crystal.ShootsFor : damage.FromUid & 1;
        var cardId = source?.CardId ?? 0;
        // Each hit is cut to a whole number before it is added: two hits of 12.9 give 24, not 25.
        _totalDamage[team] += (int)damage.Value;
        // Per-card damage needs an entry of type Troop and a place in the team's deck. A source
        // that is gone has card id 0, yet its damage is already in the team total.
        if (_troopStatisticData[team].GetValueOrDefault(cardId)?.troopType == TroopType.Troop && HasCardInDeck(team, [cardId]))
            _damageOfTroops[team][cardId] = _damageOfTroops[team].GetValueOrDefault(cardId) + damage.Value;
    }

    private void OnTroopSpawned(SpawnTroopEvent e)
    {
        // Lanterns fall by themselves: nobody has played them.
        if (e.troopType == TroopType.ManaDrop)
            return;
        var cards = _troopStatisticData[e.teamId];
        if (!cards.TryGetValue(e.id, out var card))
            cards[e.id] = card = new() { troopId = e.id, troopType = e.troopType, troopRarity = e.troopRarity, manaCost = e.manaCost };
        card.spawnCount++;
    }

    private void OnTroopDestroyed(DestroyTroopEvent e)
    {
        var cards = _troopStatisticData[e.teamId];
        // A unit whose spawn was not counted, such as a castle of the start, gets an entry with
        // its id alone. Its spawnCount of 0 adds nothing to the spawn sums.
        if (!cards.TryGetValue(e.id, out var card))
            cards[e.id] = card = new() { troopId = e.id };
        card.destroyCount++;
    }

    private int CountSpawned(int teamId, Predicate<TroopStatisticData> isMeant) =>
        _troopStatisticData[teamId].Values.Where(card => isMeant(card)).Sum(card => card.spawnCount);
}
