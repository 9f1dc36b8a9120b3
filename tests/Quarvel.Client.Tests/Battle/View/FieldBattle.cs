/*
 * Runs a BattleSimulator and the client's field scene side by side, so that derived tests can
 * compare what happens with what is shown. The constructor loads the scene first and then connects
 * the simulator to it through the dummy transfer. Tests add units with Spawn and let time go by
 * with Pass, which keeps one clock for the whole test.
 */
using System.Numerics;
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

/// A battle without players, as the client shows it.
public abstract class FieldBattle : IDisposable
{
    protected const int Level = 5;
    private const float Frame = 1 / 60f;

    protected readonly GameRun run = new();
    private readonly ClientDummyDataTransfer transfer = new();
    protected readonly BattleSimulator battle;
    protected float clock;
    private float due;

    protected FieldBattle(GameplayMode mode)
    {
        BattleSetup.Coming = new() { Mode = mode, IsOffline = true };
        run.Config.InitManaOutputProfiles();
        Scenes.Register("Field", () =>
        {
            SceneObject.Create("World").Add<BattleWorldController>();
            SceneObject.Create("Effects").Add<EffectCasterSystem>();
        });
        Scenes.Load("Field");
        run.Frames(2);
        var sheets = new DummyServerConfigManager();
        battle = new(sheets, new SilentLog(), transfer, mode, false, 0, Deck(), Deck(), 2000, seed: 1);
        // The simulator takes the transfer in its constructor and the transfer needs the
        // simulator, so this link can only be closed afterwards.
        transfer.Init(battle);
    }

    public void Dispose()
    {
        transfer.Close();
        battle.Dispose();
        run.Dispose();
    }

    private static DeckData Deck() => new(new(0, Level), [.. new[] { 1000, 1001, 1002, 1003, 1005, 1007 }.Select(card => new CardData(card, Level))]);

    protected int Spawn(int team, int card, Vector2 place)
    {
        var uid = battle.GetFreeUid(team, 1, false)![0];
        battle.SpawnTroop(team, card, uid, place, battle.FrameCount, needValidate: false, isConsumeMana: false, isSpawnWithFormation: false, new CardData(card, Level));
        return uid;
    }

    protected void Pass(float seconds, Action watch)
    {
        // The simulator steps only when the clock has reached due, while the client advances a
        // frame each time round. Both clock and due outlive the call, so consecutive calls join
        // without a gap. The watcher runs after the client's frame and sees its result.
        for (var end = clock + seconds; clock < end; clock += Frame)
        {
            if (clock >= due)
            {
                due += BattleConfigs.FRAME_DELTATIME;
                battle.Update();
            }
            run.Frames(1);
            watch();
        }
    }
}
