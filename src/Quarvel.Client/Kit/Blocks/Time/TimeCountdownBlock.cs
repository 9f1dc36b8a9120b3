/*
 * Adds up frame time and dispatches OnTimeOutEvent whenever timeInterval is reached.
 */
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
        // A full interval in advance makes the first update dispatch.
        if (dispatchAtStart) timeTrackingInterVal = timeInterval;
    }

    protected override void OnUpdate()
    {
        timeTrackingInterVal += Time.Delta;
        if (timeTrackingInterVal < timeInterval) return;
        // The surplus is dropped: with 0.4-second frames an interval of 1 beats every 1.2 seconds.
        timeTrackingInterVal = 0;
        DispatchTask();
    }
}
