namespace Quarvel.Client.Shop;

/// Counts a waiting pack's seconds down.
public sealed class SlotDataTimeCounter : Component
{
    private const float timeInterval = 1;

    public SlotData? data;

    private float timeTracking;

    protected override void OnUpdate()
    {
        if (data is not { State: StateChest.CountDown, SecondsTimeRemaining: > 0 }) return;
        timeTracking += Time.UnscaledDelta;
        if (timeTracking < timeInterval) return;
        var passed = (int)(timeTracking / timeInterval);
        timeTracking -= passed * timeInterval;
        data.SecondsTimeRemaining = Math.Max(0, data.SecondsTimeRemaining - passed);
        if (data.SecondsTimeRemaining > 0)
        {
            HomeChestSlotData.Now.SetChestSlotStatus(data);
            return;
        }
        data.State = StateChest.Ready;
        HomeChestSlotData.Now.SetChestSlotData(data);
    }
}
