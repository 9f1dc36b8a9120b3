/*
 * Runs offline battles through the client, with BattleWorldController in the scene and
 * TestServerSimulation as the server. The constructor fills BattleSetup.Coming before it loads the
 * scene, lets two frames pass and then resets and starts the server, so each test begins in a
 * running battle. The tests let time pass through run and judge by the entities in the shared game
 * context. Those that need another battle load the scene again.
 */
using System.Numerics;
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public sealed class OfflineBattleTests : IDisposable
{
    private readonly GameRun run = new();
    /// <summary>
    /// Initialised after run, as fields are set in order of declaration, and used on across later
    /// scene loads.
    /// </summary>
    private readonly GameContext game = Contexts.sharedInstance.game;

    public OfflineBattleTests()
    {
        Scenes.Register("Battle", () => SceneObject.Create("World").Add<BattleWorldController>());
        BattleSetup.Coming = new() { IsOffline = true, Bot = new(AIBotId.DoNothingBot) };
        Scenes.Load("Battle");
        run.Frames(2);
        TestServerSimulation.Instance.ResetServer();
        TestServerSimulation.Instance.StartBattle();
    }

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_played_card_comes_to_the_field_and_walks_without_a_halt()
    {
        run.Seconds(1.5f);
        Assert.Equal(GameState.Playing, game.gameState.value);

        MessageBus.Publish(new InputFilterData { InputType = UserInputType.SpawnTroop, troopIdSelecting = 1007, troopUid = [4], keyUpPosition = new(1, -1) });
        run.Seconds(2.5f);
        var unit = game.GetEntityWithEntityUID(4);
        Assert.NotNull(unit);
        Assert.True(unit.hasView);

        var steps = new List<float>();
        for (var (frame, before) = (0, unit.view.instance.Position); frame < 120; frame++)
        {
            run.Frames(1);
            var now = unit.view.instance.Position;
            steps.Add(Vector3.Distance(before, now));
            before = now;
        }
        // The median step is the yardstick, so a few odd frames cannot shift it: of 120 sorted
        // steps it is the one at index 60. A halt falls below 0.3 of it, a jump goes above 2.5
        // times.
        var usual = steps.Order().ElementAt(steps.Count / 2);
        Assert.True(usual > 0);
        Assert.All(steps, step => Assert.InRange(step, usual * 0.3f, usual * 2.5f));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void The_opponents_hero_is_heard_from_his_first_blow_on()
    {
        BattleSetup.Coming = new() { IsOffline = true, Bot = new(AIBotId.GumihoAtkA2) };
        Scenes.Load("Battle");
        run.Frames(2);
        TestServerSimulation.Instance.ResetServer();

        var (sounds, hero) = (run.Game.SoundToolManager, BattleSetup.Now.Opponent.heroID);
        // Were both heroes the same, the player's own sounds could satisfy the wait below.
        Assert.NotEqual(run.Game.CardManager.CurrentDeck.HeroId, hero);
        run.Until(() => sounds.IsSoundLoaded(hero, TroopSoundId.Attack));
    }

    [Fact]
    public void A_battle_without_players_ends_and_leaves_nothing_to_the_next()
    {
        Time.Scale = 50;
        // Gives up after 3600 frames. The comparison relies on the finished states having higher
        // values than Playing.
        for (var frame = 0; frame < 60 * 60 && game.gameState.value <= GameState.Playing; frame++) run.Frames(1);
        Assert.Equal(GameState.Draw, game.gameState.value);

        Scenes.Load("Battle");
        Time.Scale = 1;
        run.Frames(2);
        Assert.Equal(GameState.Ready, game.gameState.value);
        Assert.Empty(game.entityList.ListActivEntity);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void Something_passes_after_twenty_seconds_and_is_gone_when_its_time_is_over()
    {
        var passing = ((EngineConfigService)Contexts.sharedInstance.meta.configService.instance)._mapFxDatabase;
        // Time passes before the count, so the first three calls look at 19, 21 and 25 seconds.
        int Seen(float seconds)
        {
            run.Seconds(seconds);
            return game.GetGroup(GameMatcher.MapFx).GetEntities().Count(effect => effect.mapFx.FxType == MapFxType.MapDecor && effect.hasView);
        }

        passing.MapDecoDatas = [new(BattleSetup.Now.Map, [-1, 1], [0, 3], [0, 1])];
        Assert.Equal(0, Seen(19));
        Assert.Equal(1, Seen(2));
        Assert.Equal(0, Seen(4));
        // With the last pair turned from [0, 1] to [1, 0], nothing may show up in 50 seconds.
        passing.MapDecoDatas = [new(BattleSetup.Now.Map, [-1, 1], [0, 3], [1, 0])];
        Assert.Equal(0, Seen(50));
        Assert.Empty(run.Errors);
    }
}
