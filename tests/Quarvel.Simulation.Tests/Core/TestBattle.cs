/*
 * Wraps a BattleSimulator so that tests can run it without network or clock. The object passes
 * itself in as both transport and log, so what the simulator sends ends up in its fields, and
 * packets given to OnReciveData are decoded and fed back in. Time moves only when Tick is called.
 * An error that the simulator logs stays in Errors and fails the test at the end of the next Tick.
 */
using System.Numerics;

namespace Quarvel.Simulation.Tests;

/// A battle between two small decks of plain troops, ticked by hand.
public sealed class TestBattle : DataTransfer, ILog
{
    /// <summary>
    /// Shared by all battles that name no config of their own. A test that wants other card values
    /// has to clone a unit's configData first, or the change would leak into other tests.
    /// </summary>
    public static readonly BaseServerConfigManager PlainConfig = new SheetConfigManager(MakePlainSheets());
    /// With every card's own rule.
    public static readonly BaseServerConfigManager GameConfig = new SheetConfigManager();

    public readonly BattleSimulator Simulator;
    public readonly List<int[]> Snapshots = [];
    public readonly List<string> Errors = [];
    public int[]? LastSnapshot;
    public int EndedBattles;

    public TestBattle(
        GameplayMode mode = GameplayMode.BridgeOfDeath, int mapId = 2000, int seed = 1, int hero = 0, BaseServerConfigManager? config = null) =>
        Simulator = new BattleSimulator(config ?? PlainConfig, this, this, mode, false, 0, Deck(hero), Deck(hero), mapId, seed);

    public bool IsDebugOn => false;

    /// <summary>
    /// Both teams get this same deck; cards outside it can still be brought with Place.
    /// </summary>
    public static DeckData Deck(int hero = 0) => new(
        new CardData(hero, 9), [new(1000, 9), new(1001, 9), new(1003, 9), new(1007, 9), new(1005, 9), new(2001, 9)]);

    public TestBattle Tick(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            Simulator.Update();
        Assert.Empty(Errors);
        return this;
    }

    /// A unit that is ready to act at once.
    public BaseGameEntity Place(int cardId, int team, float x, float y)
    {
        // Takes the id from the same pool as real units, so its parity matches the team.
        var uid = Simulator.GetFreeUid(team, 1, true)![0];
        var unit = Simulator.SpawnTroop(
            team, cardId, uid, new Vector2(x, y), Simulator.FrameCount, false, false, false, new CardData(cardId, 9), true)![0];
        // Not at its place in the card's formation.
        unit.Position = new Vector2(x, y);
        // A card may bring several units; only the first is returned and moved, the others stay in
        // formation.
        return unit;
    }

    public void SendData(int[] data) => Snapshots.Add(data);
    public void OnReciveData(int[] data) => Simulator.OnGetUserInput(DataPacker.DecocdeInputData(data));
    public void SendDataGameover(int[] data) => LastSnapshot = data;
    public void OnEndGame() => EndedBattles++;
    public void SendChat(int idChat, int teamId) { }
    public void LogDebug(string text) { }
    public void LogError(string text) => Errors.Add(text);
    public void LogFormat(string format, params object[] args) { }

    /// The game's own sheets, with every troop reduced to a plain fighter.
    private static GameSheets MakePlainSheets()
    {
        var sheets = new GameSheets();
        // The rows are edited on a clone, which Replace then puts into the sheets.
        var cards = Cloner.DeepClone(sheets.Get<CardConfig>())!;
        // Heroes and troops lose their special scripts and fight as rangers or melee units, towers
        // become TowerEntity, and all other types, such as spells, keep their script.
        foreach (var card in cards.dataArray)
            card.Behaviorscriptname = card.TROOPTYPE switch
            {
                TroopType.Hero or TroopType.Troop => card.Isranger ? nameof(BaseRangerTroopEntity) : nameof(BaseMeleeTroopEntity),
                TroopType.Tower => nameof(TowerEntity),
                _ => card.Behaviorscriptname,
            };
        sheets.Replace(cards);
        return sheets;
    }
}
