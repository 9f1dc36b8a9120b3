namespace Quarvel.Simulation;

/// A timed state of a unit. It takes hold in its constructor and lets go in `OnExit`.
public abstract class BaseControlEffect(BaseGameEntity self)
{
    protected readonly BaseGameEntity self = self;
    protected bool hasDuration;
    protected float duration;

    public bool isActive { get; private set; } = true;

    /// Seconds left.
    public float Countdown { get; protected set; }

    /// Two effects of one kind become one.
    public abstract EVisualEffect GetEffectType();

    /// The unit can do nothing while it lasts.
    public abstract bool IsHardCC();

    public abstract bool IsCCStackable();

    public virtual void OnUpdate(float dt)
    {
        if (!hasDuration)
            return;
        Countdown -= dt;
        if (Countdown <= 0)
            OnExit();
    }

    public virtual void OnExit() => isActive = false;

    public virtual void OnStackCC(BaseControlEffect newAddedCC) =>
        Countdown = IsCCStackable() ? Countdown + newAddedCC.duration : Math.Max(Countdown, newAddedCC.duration);

    public void SetDuration(float dur)
    {
        Countdown = duration = dur;
        hasDuration = true;
    }
}
