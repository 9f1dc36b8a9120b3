/*
 * Plays whole battles through TestBattle and judges them by their snapshots, frame counts and
 * errors. Tests place units or send packed inputs, then tick the simulator on, so the order of
 * inputs and ticks decides the result. The tests cover how battles end, that they can be repeated,
 * and how callbacks run or fail.
 */
using System.Numerics;

namespace Quarvel.Simulation.Tests;

public class BattleTests
{
    [Theory]
    [InlineData(GameplayMode.FriendlyBattle, 1)]
    [InlineData(GameplayMode.Classic, 1)]
    [InlineData(GameplayMode.LongCastle, 1000)]
    [InlineData(GameplayMode.BridgeOfDeath, 2000)]
    public void A_stronger_side_brings_the_castle_down(GameplayMode mode, int map)
    {
        var battle = new TestBattle(mode, map);
        // The limit of 600 frames keeps a battle that nobody wins from running forever.
        while (battle.EndedBattles == 0 && battle.Simulator.FrameCount < 600)
        {
            // At frames 10, 50, 90 and so on, cards 1000 and 1001 come in turn at x -0.6, -0.2,
            // 0.2 and 0.6.
            if (battle.Simulator.FrameCount % 40 == 10)
                for (var i = 0; i < 4; i++)
                    battle.Place(i % 2 == 0 ? 1000 : 1001, 0, i * 0.4f - 0.6f, -2);
            battle.Tick();
            AssertShowsTheField(battle);
        }
        Assert.Equal(DataType.SnapZeroWin, DataPacker.GetTypeOfData(battle.LastSnapshot![0]));

        var frames = battle.Simulator.FrameCount;
        // Further ticks after the end must neither end the battle again nor advance its frames.
        battle.Tick(3);
        Assert.Equal((1, frames), (battle.EndedBattles, battle.Simulator.FrameCount));
    }

    [Fact]
    public void Without_players_the_castles_burn_down_together()
    {
        var battle = new TestBattle().Tick(BattleConfigs.MAX_GAME_FRAME);
        Assert.Equal(DataType.SnapDraw, DataPacker.GetTypeOfData(battle.LastSnapshot![0]));
    }

    [Fact]
    public void The_same_inputs_and_seed_give_the_same_battle()
    {
        Assert.Equal(Play(5), Play(5));
        // Without a second seed that differs, the line above would also pass if the snapshots were
        // empty or ignored the seed.
        Assert.NotEqual(Play(5), Play(6));

        static List<int> Play(int seed)
        {
            var battle = new TestBattle(GameplayMode.LongCastle, 1000, seed);
            for (var second = 0; second < 150 && battle.EndedBattles == 0; second++)
            {
                for (var team = 0; team < 2; team++)
                    battle.OnReciveData(DataPacker.CreateInputData(new DeployTroop(
                        UserInputType.DeployCardInHand, team, second % 4, 4 + team, new Vector2(second % 5 - 2, -1), battle.Simulator.FrameCount))!);
                if (second % 40 == 39)
                    battle.OnReciveData(DataPacker.CreateInputData(new UserInput(UserInputType.Retreat, second & 1))!);
                battle.Tick(5);
            }
            return [.. battle.Snapshots.SelectMany(snapshot => snapshot)];
        }
    }

    [Fact]
    public void A_failing_unit_costs_a_tick_and_not_the_battle()
    {
        var battle = new TestBattle();
        var unit = battle.Place(1000, 0, 0, -2);
        battle.Simulator.AddCallback(unit, 0, _ => throw new InvalidOperationException("broken card"));
        battle.Simulator.Update();
        // The failing tick leaves one error and no snapshot; the three ticks after it give one
        // snapshot each.
        Assert.Single(battle.Errors);
        Assert.Empty(battle.Snapshots);

        battle.Errors.Clear();
        battle.Tick(3);
        Assert.Equal(3, battle.Snapshots.Count);
    }

    [Fact]
    public void A_delayed_step_runs_once_its_time_has_passed()
    {
        var battle = new TestBattle();
        var castle = battle.Simulator.GetCastle(0);
        var frames = new List<(string, int)>();
        void Schedule(string name, float delay) =>
            battle.Simulator.AddCallback(castle, delay, _ => frames.Add((name, battle.Simulator.FrameCount)));
        battle.Tick(10);
        Schedule("at once", 0);
        Schedule("a frame", 0.2f);
        Schedule("half a second", 0.5f);
        battle.Tick(10);
        // With ticks of 0.2 seconds, frames 11, 12 and 13 lie 0.2, 0.4 and 0.6 seconds after
        // scheduling. A step runs on the first frame that exceeds its delay, so a delay of exactly
        // one tick waits until frame 12.
        Assert.Equal([("at once", 11), ("a frame", 12), ("half a second", 13)], frames);
    }

    private static void AssertShowsTheField(TestBattle battle)
    {
        // LastSnapshot is null until there is a closing one; until then the newest ordinary
        // snapshot is compared, unit by unit and in order.
        var shown = DataPacker.DecodeBattleSnapshot(battle.LastSnapshot ?? battle.Snapshots[^1], 0)!;
        Assert.Equal(
            battle.Simulator.EntityDataList.Select(unit => (unit.EntityId, unit.State)),
            shown.Entities.Select(unit => (unit.EntityId, unit.CurrentState)));
    }
}
