/*
 * Passes the frame's delta time to each active projectile mediator, and marks the entity destroyed
 * once its mediator is null or no longer active.
 */
namespace Quarvel.Client.Battle;

public sealed class UpdateProjectileSystem(Contexts contexts) : IExecuteSystem
{
    private readonly Group<GameEntity> missiles = contexts.game.GetGroup(GameMatcher.Projectile);
    private readonly List<GameEntity> _buffer = [];

    public void Execute()
    {
        foreach (var entity in missiles.GetEntities(_buffer))
        {
            if (entity.projectile.projectileMediator is { IsActive: true } missile) missile.OnUpdate(contexts.meta.deltaTime.Value);
            else entity.isDestroyed = true;
        }
    }
}
