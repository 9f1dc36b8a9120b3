/*
 * Reacts to a ResetGame entity by putting the state back to Ready, emptying the queue and setting
 * the frame to 0, the values SnapshotProcessSystem looks for when it starts a game.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Begins a battle anew in the same scene.
public sealed class ResetGameSystem(Contexts contexts) : ReactiveSystem<GameEntity>(new(contexts.game.GetGroup(GameMatcher.ResetGame)))
{
    private readonly GameContext game = contexts.game;

    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        game.ReplaceGameState(GameState.Ready);
        game.ReplaceSnapshotQueue([]);
        game.ReplaceGameFrame(0);
        game.ReplaceTeamSide(BattleSetup.Now.Team);
        // Marking is enough here, as DestroySystem takes entity and picture in its cleanup.
        foreach (var unit in game.GetGroup(GameMatcher.AllOf(GameMatcher.Asset, GameMatcher.EntityUID)).GetEntities()) unit.isDestroyed = true;
        game.ReplaceManaValue(new int[2]);
    }
}
