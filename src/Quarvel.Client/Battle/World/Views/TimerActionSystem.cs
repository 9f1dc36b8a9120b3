/*
 * Runs delayed actions once, after a time or after a frame number, and marks their timer entities
 * destroyed. An entity that has both kinds goes by its time alone.
 */
namespace Quarvel.Client.Battle;

/// Calls that wait for a time, or for a frame to be shown.
public sealed class TimerActionSystem(Contexts contexts) : IExecuteSystem
{
    private readonly Group<GameEntity> timers = contexts.game.GetGroup(GameMatcher.AnyOf(GameMatcher.TimerAction, GameMatcher.TimerFrame));
    private readonly List<GameEntity> _buffer = [];

    public void Execute()
    {
        foreach (var entity in timers.GetEntities(_buffer))
        {
            // An action run earlier in this loop may have ended a timer that is still in the
            // buffer.
            if (!entity.isEnabled || entity.isDestroyed) continue;
            Action? action;
            if (entity.hasTimerAction)
            {
                entity.timerAction.delayTime -= contexts.meta.deltaTime.Value;
                if (entity.timerAction.delayTime > 0) continue;
                action = entity.timerAction.action;
            }
            else
            {
                // Trigger frame 10 fires at frame 11, not at 10.
                if (entity.timerFrame.triggerFrame >= contexts.game.gameFrame.value) continue;
                action = entity.timerFrame.action;
            }
            // Marked before the call, so an action that throws is not run again by this loop.
            entity.isDestroyed = true;
            action?.Invoke();
        }
    }
}
