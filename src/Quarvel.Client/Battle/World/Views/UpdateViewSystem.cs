/*
 * Gives each entity's view its update with the frame's delta time.
 */
namespace Quarvel.Client.Battle;

public sealed class UpdateViewSystem(Contexts contexts) : IExecuteSystem
{
    private readonly Group<GameEntity> views = contexts.game.GetGroup(GameMatcher.View);
    private readonly List<GameEntity> _buffer = [];

    public void Execute()
    {
        var dt = contexts.meta.deltaTime.Value;
        // Checked again because an earlier OnUpdate may have removed a view from a buffered
        // entity.
        foreach (var entity in views.GetEntities(_buffer))
            if (entity.hasView) entity.view.instance.OnUpdate(dt);
    }
}
