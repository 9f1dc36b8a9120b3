/*
 * Everything the nodes of a bot's tree need to read the battle and act in it is gathered here. The
 * constructor maps the deck to hand slots and mana costs, prepares the places and starts the bot's
 * own hand; afterwards nodes ask for mana, counts and priorities and call `DeployCard`. Spots are
 * handed around in the bot's view and turned to field coordinates only when they go to the
 * simulator. Sending a card does not advance the hand: that is the work of `OnPlayed`.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// What a bot's tree sees of the battle. Places are seen from the bot's side: its castle is at the top, whichever team it plays.
public sealed partial class AISimulatorContext
{
    private static readonly Vector2 castleFront = new(0, -0.8f);

    private readonly BaseServerConfigManager configManager;
    private readonly IRandomService _rngFast;
    private readonly AIBoosts boosts;
    private readonly bool hasBuildingLimit;
    private readonly int buildingLimit;
    private readonly float bonusForBridgeInvation;
    private readonly float winByBridgeStrategyProportion;

    public AISimulatorContext(
        AISavedData aiSavedData, BaseServerConfigManager configManager, BattleSimulator battleSimulator, AIBoosts boosts, int teamId, IRandomService rng)
    {
        (this.configManager, this.battleSimulator, this.boosts, this.teamId, _rngFast) = (configManager, battleSimulator, boosts, teamId, rng);
        deck = aiSavedData.deck;
        hasBuildingLimit = aiSavedData.hasBuildingLimit;
        buildingLimit = aiSavedData.buildingLimit;
        bonusForBridgeInvation = aiSavedData.bonusForBridgeInvationOption;
        // Drawn once per context, so a bot keeps its leaning for the battle. The 1 makes the upper
        // percentage reachable: 20 and 40 give 0.20 to 0.40.
        winByBridgeStrategyProportion = rng.GetInt(aiSavedData.minBridgeStrategyPercent, aiSavedData.maxBridgeStrategyPercent + 1) * 0.01f;

        var troopCards = 0;
        // Troop slots are numbered in the order of this walk, so the last troop of the deck gets
        // `cardIndexDelta` and the one before it the next number.
        for (var i = deck.Count - 1; i >= 0; i--)
        {
            var cardId = deck[i].cardId;
            var isSkill = SimulatorTools.IsSkillId(cardId);
            // The skill test must come first: what remains below 500 is taken for the hero, and
            // the rest for troops.
            var cardIndex = isSkill ? SimulatorTools.cardIndexForHeroSkill
                : cardId < FirstSkillId ? SimulatorTools.cardIndexForHero
                : SimulatorTools.cardIndexDelta + troopCards++;
            codedIndexToDeckIndex[cardIndex] = i;
            // Skills cost nothing, and so does a card whose row is missing.
            deckIndexToMana[i] = isSkill ? 0 : configManager.GetCardConfigData(cardId)?.Manacost ?? 0;
            // Places need the card's priority before they can be rated, so they are prepared here
            // for both styles.
            foreach (var place in deck[i].preferOffensivePosList.Concat(deck[i].preferDefensivePosList))
                place.Init(configManager, deck[i].priority);
        }
        // The hand is made from the number of troops, which is known only after the loop.
        deckDataGenerator.Init(troopCards, rng);
        numOfCardOnHand = Math.Min(deck.Count - 1, DataPacker.numOfCardInHand);

        castleEntity = battleSimulator.GetCastle(teamId);
        castleConfig = castleEntity.EntityStat.configData;
        // Changes the simulator's own deck data for this team, whose hero cooldown `IsHeroReady`
        // reads.
        battleSimulator.deckData[teamId].HeroCooldownMode = true;
    }

    private const int FirstSkillId = 500;

    public int teamId { get; }
    public BattleSimulator battleSimulator { get; }
    public List<AICardConfig> deck { get; }
    public Dictionary<int, int> codedIndexToDeckIndex { get; } = [];
    public Dictionary<int, int> deckIndexToMana { get; } = [];

    /// The bot's own hand: it plays card ids, so that the simulator's hand of its team does not matter.
    public DeckDataGenerator deckDataGenerator { get; } = new();

    public int numOfCardOnHand { get; }
    public CastleEntity castleEntity { get; }
    public CardConfigData castleConfig { get; }

    public event Action? Deployed;

    public float Mana => battleSimulator.GetPlayerResourceses()[teamId].Mana;

    /// The cooldown stands still while the hero is out, so that alone tells nothing.
    public bool IsHeroReady =>
        castleEntity.isHeroStandOnCastle && !battleSimulator.deckData[teamId].IsCooldown(SimulatorTools.cardIndexForHero);

    /// <summary>
    /// Computed at each call from the castle's field position, so it is in the same view as the
    /// spots built on it.
    /// </summary>
    public Vector2 CastlePosition => Turned(castleEntity.Position);

    public Vector2 InFrontOfCastle => CastlePosition + castleFront;

    /// From the field to the bot's view, or back.
    public Vector2 Turned(Vector2 position) => teamId == 1 ? position : -position;

    /// <summary>
    /// Towers that belong to the map, with ids from 10000 up, are left out, so they don't use up
    /// the building limit.
    /// </summary>
    public int CountBuildings(int team) => Count(team, unit => unit.CardId < FirstMapObjectId && unit.TroopType == TroopType.Tower);

    public int CountUnits(int team) => Count(team, unit => unit.TroopType is TroopType.Troop or TroopType.Hero or TroopType.Tower);

    private const int FirstMapObjectId = 10000;

    private int Count(int team, Predicate<BaseGameEntity> fits)
    {
        var count = 0;
        foreach (var unit in battleSimulator.EntityDataList)
            if (unit.TeamId == team && fits(unit))
                count++;
        return count;
    }

    /// <summary>
    /// Takes an index into `deck`, not a hand slot, and a spot in the bot's view. `Deployed` is
    /// raised after the input has been handed to the simulator.
    /// </summary>
    public void DeployCard(int deployedCardIndexInDeck, Vector2 spawnPos)
    {
        var cardId = deck[deployedCardIndexInDeck].cardId;
        var place = Turned(spawnPos);
        // Only ground cards need a cell to walk on; skills and the others keep the exact spot.
        if (!SimulatorTools.IsSkillId(cardId) && configManager.GetCardConfigData(cardId) is { Isground: true })
            place = GetNearestValidPos(place);
        battleSimulator.OnGetUserInput(new DeployTroop(UserInputType.SpawnTroop, teamId, cardId, GetUid(), place, battleSimulator.FrameCount));
        Deployed?.Invoke();
    }

    /// The bot's next card comes at once.
    public void OnPlayed(int slot, Vector2 spawnPos) => deckDataGenerator.OnDeployCardInHand(
        new DeployTroop(UserInputType.DeployCardInHand, teamId, slot, -1, Turned(spawnPos), battleSimulator.FrameCount), battleSimulator, true);

    /// <summary>
    /// Anything but exactly one free uid becomes −1.
    /// </summary>
    private int GetUid() => battleSimulator.GetFreeUid(teamId, 1, false) is [var uid] ? uid : -1;

    /// A cell that can be walked on, a step away from what blocks the ones beside it.
    private Vector2 GetNearestValidPos(Vector2 pos)
    {
        var movement = battleSimulator.gameMovement;
        // Starts from a valid cell, because the spot itself may be blocked.
        var cell = movement.GetNearestValidCellIndex(movement.GetCurrentCellIndex(pos));
        // Each side is tested from the cell reached so far, so steps add up. If (3, 7) is blocked
        // beside (4, 7), the cell becomes (5, 7), and the next side is looked at from there.
        foreach (var (x, y) in new[] { (-1, 0), (0, 1), (1, 0), (0, -1) })
        {
            var next = (x: cell.x + x, y: cell.y + y);
            var back = (x: cell.x - x, y: cell.y - y);
            // A neighbour off the grid does not count as blocked, and a step that would leave the
            // grid is not taken.
            if (movement.IsInsideMoveGrid(next) && movement.IsInvalidCell(next) && movement.IsInsideMoveGrid(back))
                cell = back;
        }
        return movement.GetPosFromCellIndex(cell);
    }

    /// <summary>
    /// Shows card ids instead of slots; a slot that maps to no deck card is left out.
    /// </summary>
    public override string ToString() =>
        "cardOnHand: " + string.Concat(deckDataGenerator.CardsInHand.Select(card => codedIndexToDeckIndex.TryGetValue(card, out var i) ? $"{deck[i].cardId}," : ""));
}
