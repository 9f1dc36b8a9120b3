/*
 * Fills a gauge over a given time and then hands its object back to the pool. A subclass sets the
 * looks and calls Begin, OnUpdate moves the gauge on except while the game is paused, and Clear
 * ends it when time is up or earlier on request.
 */
namespace Quarvel.Client.Battle;

/// Fills up until somebody who was deployed is there.
public abstract class DeployClock : Component
{
    public GaugeRenderer gauge = null!;

    private float fillTime, timeTracking;

    public int troopUID { get; private set; }
    public bool IsActive { get; private set; }

    protected void Begin(int troopUID, float duration)
    {
        (this.troopUID, fillTime, timeTracking, IsActive) = (troopUID, duration, 0, true);
        gauge.Amount = 0;
    }

    protected override void OnUpdate()
    {
        if (!IsActive || Contexts.sharedInstance.game.isPausedGame) return;
        if (timeTracking > fillTime)
        {
            Clear();
            return;
        }
        // A duration of 0 shows a full gauge until time has moved on, instead of dividing by zero.
        gauge.Amount = fillTime > 0 ? timeTracking / fillTime : 1;
        timeTracking += Time.Delta;
    }

    public void Clear()
    {
        if (!IsActive) return;
        // Goes first, so that a further Clear, even from OnClear, can't recycle the object twice.
        IsActive = false;
        OnClear();
        Pool.Recycle(Owner);
    }

    protected virtual void OnClear() { }
}
