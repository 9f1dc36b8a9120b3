/*
 * Exercises the entity world through a bare Contexts, with no GameRun and no scene. A changed game
 * state reaches the listeners when GameEventSystems.Execute runs, so the first test calls it by
 * hand and collects what each Witness passes on. The other two check the lookup by EntityUID and
 * the components that one entity at most may hold. xUnit builds a new instance for each test, so
 * they share no _contexts.
 */
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public class EntityTests
{
    private readonly Contexts _contexts = new();

    private sealed class Witness(Action<GameState> seen) : IGameStateListener
    {
        public void OnGameState(GameEntity entity, GameState value) => seen(value);
    }

    [Fact]
    public void Listeners_hear_the_last_state_once_and_may_leave_while_they_are_told()
    {
        var heard = new List<string>();
        var systems = new GameEventSystems(_contexts);
        var (first, second) = (_contexts.game.CreateEntity(), _contexts.game.CreateEntity());
        Witness? leaver = null;
        leaver = new Witness(state =>
        {
            heard.Add($"leaver {state}");
            // The listener leaves during its own call, and "first Win" must still follow it in the
            // list.
            first.RemoveGameStateListener(leaver!);
        });
        first.AddGameStateListener(leaver);
        first.AddGameStateListener(new Witness(state => heard.Add($"first {state}")));
        second.AddGameStateListener(new Witness(state => heard.Add($"second {state}")));

        _contexts.game.ReplaceGameState(GameState.Playing);
        _contexts.game.ReplaceGameState(GameState.Win);
        systems.Execute();
        // Nothing changed since the last Execute, so this one must add no entry.
        systems.Execute();
        _contexts.game.ReplaceGameState(GameState.Draw);
        // The state is gone before Execute runs, so Draw must not be heard.
        _contexts.game.RemoveGameState();
        systems.Execute();

        Assert.Equal(["leaver Win", "first Win", "second Win"], heard);
    }

    [Fact]
    public void A_unit_is_found_by_its_number_until_the_world_is_reset()
    {
        var unit = _contexts.game.CreateEntity();
        unit.AddEntityUID(6);
        Assert.Same(unit, _contexts.game.GetEntityWithEntityUID(6));
        Assert.Throws<InvalidOperationException>(() => _contexts.game.CreateEntity().AddEntityUID(6));

        unit.ReplaceEntityUID(8);
        Assert.Null(_contexts.game.GetEntityWithEntityUID(6));
        Assert.Same(unit, _contexts.game.GetEntityWithEntityUID(8));

        _contexts.Reset();
        Assert.Null(_contexts.game.GetEntityWithEntityUID(8));
        // Reset also restarts the counter, so the next entity has index 0 again.
        Assert.Equal(0, _contexts.game.CreateEntity().CreationIndex);
    }

    [Fact]
    public void A_unique_kind_has_one_holder()
    {
        _contexts.game.ReplaceGameState(GameState.Ready);
        // ReplaceGameState makes a holder if there is none, whereas SetGameState throws once one
        // exists.
        var failure = Assert.Throws<InvalidOperationException>(() => _contexts.game.SetGameState(GameState.Playing));
        Assert.StartsWith("Could not set GameState!\nGame already has an entity with GameStateComponent!", failure.Message);

        _contexts.game.isPausedGame = true;
        _contexts.game.isPausedGame = true;
        _contexts.game.isPausedGame = false;
        Assert.False(_contexts.game.isPausedGame);
    }
}
