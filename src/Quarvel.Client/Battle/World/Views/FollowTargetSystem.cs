/*
 * Each frame puts every follower at its target's position plus the stored offset.
 */
namespace Quarvel.Client.Battle;

/// Health bars and the like go with their unit, and with it away.
public sealed class FollowTargetSystem(Contexts contexts) : IExecuteSystem
{
    private readonly Group<GameEntity> followers = contexts.game.GetGroup(GameMatcher.AllOf(GameMatcher.FollowTarget, GameMatcher.Transform));
    private readonly List<GameEntity> _buffer = [];

    public void Execute()
    {
        foreach (var entity in followers.GetEntities(_buffer))
        {
            // The target is looked up anew by UID each frame; when it is gone or has no transform,
            // the follower is marked destroyed instead of staying where it was.
            if (contexts.game.GetEntityWithEntityUID(entity.followTarget.targetId) is { hasTransform: true } target)
                entity.transform.position = target.transform.position + entity.followTarget.offsetWithTarget;
            else
                entity.isDestroyed = true;
        }
    }
}
