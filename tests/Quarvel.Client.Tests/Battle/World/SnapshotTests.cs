/*
 * Records a simulated battle between two bots and feeds chosen snapshots to the client, to see
 * what it makes of gaps and late arrivals. Fight runs the battle without the client and returns
 * the list, Show publishes one snapshot, and BlowsIn shows a series and counts the attacks that
 * become visible. The constructor loads the battle scene; a test that needs a fresh start loads it
 * again before the next series.
 */
using Quarvel.Engine;
using Quarvel.Rules;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

/// Snapshots come over a line that loses some of them.
public sealed class SnapshotTests : IDisposable
{
    private readonly GameRun run = new();
    private readonly GameContext game = Contexts.sharedInstance.game;

    public SnapshotTests()
    {
        Scenes.Register("Battle", () => SceneObject.Create("World").Add<BattleWorldController>());
        BattleSetup.Coming = new() { IsOffline = true };
        Scenes.Load("Battle");
        run.Frames(2);
    }

    public void Dispose() => run.Dispose();

    [Fact]
    public void Whoever_hears_only_the_last_snapshot_learns_how_it_ended()
    {
        // No earlier snapshot is shown, so the outcome must be readable from the last one alone.
        Show(Fight()[^1]);
        run.Seconds(1);
        Assert.True(game.gameState.value > GameState.Playing);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void A_blow_is_seen_though_its_first_snapshot_was_lost()
    {
        var fight = Fight()[..300];
        var all = BlowsIn(fight);
        Scenes.Load("Battle");
        run.Frames(2);
        // Drops the snapshots at index 3, 10, 17 and so on up to 297, which is 43 of the 300.
        var withLosses = BlowsIn(fight.Where((_, frame) => frame % 7 != 3));
        // Enough blows are needed for a band of six percent to mean anything: with 100 of them, 94
        // to 106 pass.
        Assert.True(all > 30);
        Assert.InRange(withLosses, all * 0.94f, all * 1.06f);
    }

    [Fact]
    public void Whoever_comes_back_finds_all_on_their_feet_and_sees_no_blow_again()
    {
        var fight = Fight();
        var (units, falling, blows) = (0, 0, 0);
        // Twenty points of return, from 200 to 580, each in a freshly loaded scene that gets just
        // two neighbouring snapshots.
        for (var start = 200; start < 600; start += 20)
        {
            Scenes.Load("Battle");
            run.Frames(2);
            Show(fight[start]);
            Show(fight[start + 1]);
            run.Frames(3);
            foreach (var unit in game.GetGroup(GameMatcher.TroopView).GetEntities())
            {
                if (unit.troopView.instance is not BaseTroopViewController troop || troop.GetCharacterMediator()?.animationService is not { } figure) continue;
                units++;
                // A figure raised more than 0.01 above its parent counts as still dropping in.
                if (figure.Transform.LocalPosition.Y > 0.01f) falling++;
                // An attack that started before the current game frame is an old one, so flagging
                // it now would show it again.
                if (unit.isCharacterAttack && game.snapshotSet.snap0!.DicUIdToEntity[unit.entityUID.entityUID].StartAttackFrame < game.gameFrame.value) blows++;
            }
        }
        // Guards against an empty success, since without units both counts would be 0 as well.
        Assert.True(units > 50, $"{units} units");
        Assert.Equal((0, 0), (falling, blows));
    }

    private int BlowsIn(IEnumerable<int[]> snapshots)
    {
        // Several rendered frames can fall into one game frame, so a set of unit and game frame
        // counts such an attack once.
        var seen = new HashSet<(int Unit, int Frame)>();
        foreach (var snapshot in snapshots)
        {
            Show(snapshot);
            for (var frame = 0; frame < 12; frame++)
            {
                run.Frames(1);
                foreach (var unit in game.GetGroup(GameMatcher.CharacterState).GetEntities())
                    if (unit.isCharacterAttack) seen.Add((unit.entityUID.entityUID, game.gameFrame.value));
            }
        }
        return seen.Count;
    }

    private static void Show(int[] snapshot) => MessageBus.Publish(new SnapShootDataEvent(snapshot, IsOffline: true));

    /// All snapshots of a battle between two bots.
    private static List<int[]> Fight()
    {
        var sheets = new SheetConfigManager(new GameSheets());
        var heard = new Listener();
        // The seeds are fixed, 7 for the battle and 1 and 2 for the bots, because the tests lean
        // on figures of this fight; one of them reads up to index 581.
        var battle = new BattleHost(new(sheets, BattleSetup.UsualMode, BattleMaps.Of(BattleSetup.UsualMode), Deck(), Deck()) { Bots = [Bot(0), Bot(1)], Seed = 7 }, heard);
        while (battle.Outcome is null) battle.Tick();
        return heard.Snapshots;

        DeckData Deck() => new(new CardData(0, 9), [.. new[] { 1007, 1005, 1002, 1001, 2001, 1019 }.Select(card => new CardData(card, 9))]) { castleLevel = 9 };
        AIPlayer Bot(int team) => new(AISavedData.Load(AIBotId.AggressiveBot), sheets, AIBotId.AggressiveBot, SilentLog.Instance, team, new CustomRandomService(team + 1));
    }

    private sealed class Listener : DataTransfer
    {
        /// <summary>
        /// Both SendData and SendDataGameover add to this one list, so it keeps the order of
        /// arrival.
        /// </summary>
        public readonly List<int[]> Snapshots = [];
        public void SendData(int[] data) => Snapshots.Add(data);
        public void SendDataGameover(int[] data) => Snapshots.Add(data);
        public void OnReciveData(int[] data) { }
        public void OnEndGame() { }
        public void SendChat(int idChat, int teamId) { }
    }
}
