/*
 * Copies position and scale from each entity's transform to its view, one way only.
 */
namespace Quarvel.Client.Battle;

public sealed class TransformUpdateSystem(Contexts contexts) : IExecuteSystem
{
    private readonly Group<GameEntity> moved = contexts.game.GetGroup(GameMatcher.AllOf(GameMatcher.Transform, GameMatcher.View));
    private readonly List<GameEntity> _buffer = [];

    public void Execute()
    {
        foreach (var entity in moved.GetEntities(_buffer))
        {
            var transform = entity.transform;
            // Such an entity keeps its transform, but its view is not moved or scaled from here.
            if (transform.ignoreInterpolateSystem) continue;
            entity.view.instance.Position = transform.position;
            entity.view.instance.Scale = transform.scale;
        }
    }
}
