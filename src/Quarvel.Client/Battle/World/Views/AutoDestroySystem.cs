/*
 * Counts down the delay of each AutoDestroy entity and marks it destroyed on a later cleanup, the
 * first that finds the delay at zero or below.
 */
namespace Quarvel.Client.Battle;

public sealed class AutoDestroySystem(Contexts contexts) : ICleanupSystem
{
    private readonly Group<GameEntity> passing = contexts.game.GetGroup(GameMatcher.AutoDestroy);
    private readonly List<GameEntity> _buffer = [];

    public void Cleanup()
    {
        foreach (var entity in passing.GetEntities(_buffer))
        {
            if (entity.autoDestroy.delay > 0) entity.autoDestroy.delay -= contexts.meta.deltaTime.Value;
            else entity.isDestroyed = true;
        }
    }
}
