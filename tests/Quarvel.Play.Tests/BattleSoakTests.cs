using System.Numerics;
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Play.Tests;

/// Somebody plays battle after battle, clumsily.
public sealed class BattleSoakTests : IDisposable
{
    private const int Battles = 200;
    private const int Settled = 40;

    private readonly Random random = new(7);
    private readonly List<string> errors = [];
    private int played;

    private static GameContext game => Contexts.sharedInstance.game;

    public BattleSoakTests()
    {
        GameLoop.Reset();
        Log.Written += Hear;
        QuarvelGame.Start(new());
        Frames(5);
        Scenes.Load(DummyLobbyTemplate.Scene);
        Frames(5);
        MessageBus.Subscribe<InputFilterData>(_ => played++);
    }

    public void Dispose()
    {
        Log.Written -= Hear;
        GameLoop.Reset();
    }

    [Fact]
    public void Two_hundred_battles_leave_no_error_no_unit_and_no_memory_behind()
    {
        var memory = 0L;
        for (var battle = 0; battle < Battles; battle++)
        {
            var seconds = battle % 20 == 0 ? 400 : random.Next(2, 40);
            Begin((GameplayMode)(battle % 5));
            Play(seconds);
            Leave();
            Assert.True(errors.Count == 0, $"Battle {battle}: {string.Join('\n', errors.Take(5))}");
            if (battle == Settled) memory = Held();
        }
        Assert.InRange(Held(), 0, memory * 5 / 4);
        Assert.InRange(played, Battles, int.MaxValue);
    }

    private void Begin(GameplayMode mode)
    {
        var lobby = GameLoop.Find<DummyLobbyController>()!;
        lobby.gameModes[(int)mode].IsOn = true;
        lobby.OnPlayOfflineNewAiBtnClicked();
        // The field comes behind the dark.
        for (var frame = 0; frame < 600 && !game.hasGameState; frame++) Frames(1);
        Frames(2);
        Assert.Equal(GameState.Ready, game.gameState.value);
        Assert.Empty(game.entityList.ListActivEntity);
        Assert.Equal(mode, BattleSetup.Now.Mode);
    }

    private void Play(float seconds)
    {
        Time.Speed = 3;
        for (var end = Time.Now + seconds; Time.Now < end && game.gameState.value <= GameState.Playing;)
        {
            if (random.Next(12) == 0 && GameLoop.Find<RetreatButtonView>() is { } retreat) retreat.OnClick();
            Drag(new(random.NextSingle(), 0.07f), new(random.NextSingle(), random.NextSingle()));
            Frames(random.Next(5, 60));
        }
        // Some watch the end, some don't.
        if (game.gameState.value > GameState.Playing) Frames(random.Next(0, 120));
        Time.Speed = 1;
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        for (var step = 0; step <= 6; step++)
        {
            Pointer.Feed(Vector2.Lerp(from, to, step / 6f), true);
            Frames(1);
        }
        Pointer.Feed(to, false);
        Frames(1);
    }

    private void Leave()
    {
        MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene));
        Frames(3);
        Assert.Equal(0, game.Count);
    }

    private static long Held()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        return GC.GetTotalMemory(true);
    }

    private static void Frames(int count)
    {
        for (; count > 0; count--) GameLoop.Frame(1 / 30f);
    }

    private void Hear(string text, bool isError)
    {
        if (isError) errors.Add(text);
    }
}
