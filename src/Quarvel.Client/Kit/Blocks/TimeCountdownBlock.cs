namespace Quarvel.Client.Kit;

/// Beats: what depends on the time asks for it here.
public sealed class TimeCountdownBlock : Component
{
    public float timeInterval = 1;
    public bool dispatchAtStart;
    public OrderedEventDispatcher OnTimeOutEvent { get; } = new();

    private float timeTrackingInterVal;

    public void DispatchTask() => OnTimeOutEvent.Dispatch();

    protected override void OnStart()
    {
        if (dispatchAtStart) timeTrackingInterVal = timeInterval;
    }

    protected override void OnUpdate()
    {
        timeTrackingInterVal += Time.Delta;
        if (timeTrackingInterVal < timeInterval) return;
        timeTrackingInterVal = 0;
        DispatchTask();
    }
}

public static class Beats
{
    /// Again and again, as long as the thing is on.
    public static TimeCountdownBlock Every(this SceneObject thing, float seconds, Action call)
    {
        var beat = thing.Add<TimeCountdownBlock>();
        beat.timeInterval = seconds;
        beat.OnTimeOutEvent.Listeners.Add(call);
        return beat;
    }
}
