using System.Collections.Concurrent;
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public sealed class BattleSuppliesTests : IDisposable
{
    private static readonly string[] Places = ["Figures/", "GUI/", "Troops/", "Prefabs/Maps/"];

    private readonly GameRun run = new();
    private readonly int player = Environment.CurrentManagedThreadId;
    private readonly ConcurrentQueue<string> waitedFor = [];

    public void Dispose() => run.Dispose();

    [Fact]
    public void Once_the_players_are_greeted_nobody_waits_for_a_picture_of_either_deck()
    {
        Register(path => Make(path, new Sprite(new Texture(1, 1, new byte[4]))), path => Make(path, new FigureSheet([], new Dictionary<string, FigureClip>())));
        PolicyLocalData.Now.SetUserAcceptPolicy();
        BattleSetup.Coming = new() { IsOffline = true, Bot = new(AIBotId.DoNothingBot) };
        MessageBus.Publish(new LoadSceneEvent(SceneName.Gameplay));
        Wait(() => Scenes.Running.Name == nameof(SceneName.Gameplay));
        // The greeting stands before the field.
        run.Frames(3);
        waitedFor.Clear();
        Wait(() => Contexts.sharedInstance.game.gameState.value == GameState.Playing);

        var battle = TestServerSimulation.Instance.battleSimulator!;
        foreach (var team in new[] { 0, 1 })
            foreach (var card in battle.deckData[team].cardDatas)
                if (battle.GetFreeUid(team, 1, true) is { } uid) battle.SpawnTroop(team, card.cardId, uid[0], new(0, team == 0 ? -1 : 1), 0, false, false, false, card, true);
        run.Seconds(8);

        Assert.Equal(GameState.Playing, Contexts.sharedInstance.game.gameState.value);
        Assert.Empty(waitedFor);
        Assert.Empty(run.Errors);
    }

    private void Wait(Func<bool> until)
    {
        for (var tries = 0; tries < 60_000 && !until(); tries++)
        {
            run.Frames(1);
            Thread.Sleep(1);
        }
    }

    private static void Register(Func<string, Sprite?> sprite, Func<string, FigureSheet?> sheet)
    {
        foreach (var place in Places)
        {
            Resources.Register(place, sprite);
            Resources.Register(place, sheet);
        }
    }

    private T Make<T>(string path, T made)
    {
        if (Environment.CurrentManagedThreadId == player) waitedFor.Enqueue(path);
        return made;
    }
}
