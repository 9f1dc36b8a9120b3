using System.Numerics;
using BenchmarkDotNet.Attributes;
using Quarvel.Client;
using Quarvel.Client.Battle;
using Quarvel.Client.DevTools;
using Quarvel.Engine;
using Quarvel.Simulation;

/// What the main thread does in a frame of a battle, with its simulator and everything but the graphics device. It is over before the battle is.
[MemoryDiagnoser, SimpleJob(warmupCount: 3, iterationCount: 10, invocationCount: 512)]
public class BattleFrameBenchmarks
{
    private static readonly int[] Cards = [1000, 1001, 1003, 1007, 1014, 1016, 2001, 2006];

    private readonly Nowhere painter = new();

    [Params(0, 100)]
    public int Units;

    [GlobalSetup]
    public void BeginBattle()
    {
        GameLoop.Reset();
        QuarvelGame.Start(new(PictureFolder: Path.Combine(DataFolder.Default, "cache", "pictures")));
        Scenes.Load(DummyLobbyTemplate.Scene);
        Run(() => GameLoop.Find<DummyLobbyController>() is not null);
        GameLoop.Find<DummyLobbyController>()!.OnPlayOfflineBtnClicked();
        Run(() => Contexts.sharedInstance.game is { hasGameState: true, gameState.value: GameState.Playing });

        var battle = TestServerSimulation.Instance.battleSimulator!;
        for (var i = 0; i < Units; i++)
        {
            var card = new CardData(Cards[i / 2 % Cards.Length], 9);
            var place = new Vector2(i / 2 % 10 * 0.5f - 2.25f, (i / 20 * 0.4f + 0.4f) * (i % 2 == 0 ? -1 : 1));
            if (battle.GetFreeUid(i % 2, 1, i % 4 < 2) is { } uid) battle.SpawnTroop(i % 2, card.cardId, uid[0], place, 0, false, false, false, card, true);
        }
        // Nobody dies, so that every frame has as much to do.
        foreach (var unit in battle.EntityDataList)
        {
            unit.EntityStat.hp.SetValue(1e9f);
            unit.EntityStat.reverseMaxHp = 1e-9f;
        }
        GameLoop.Draw = () => DrawOrder.Draw(painter);
        for (var i = 0; i < 180; i++) Frame();
    }

    [Benchmark]
    public void Frame() => GameLoop.Frame(1 / 60f);

    [GlobalCleanup]
    public void End()
    {
        GameLoop.Draw = null;
        GameLoop.Reset();
    }

    private static void Run(Func<bool> until)
    {
        for (; !until(); Thread.Sleep(1)) GameLoop.Frame(1 / 60f);
    }

    private sealed class Nowhere : Painter
    {
        private Vector2 last;

        public override void Quad(Texture? texture, in Corner a, in Corner b, in Corner c, in Corner d, Blend blend) => last += a.At;
        public override void Clip(Box world) { }
        public override void Unclip() { }
    }
}
