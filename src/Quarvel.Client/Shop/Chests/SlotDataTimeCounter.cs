namespace Quarvel.Client.Shop;

/// Lets a waiting pack's time go by.
public sealed class SlotDataTimeCounter : Component
{
    public SlotData? data;

    protected override void OnUpdate()
    {
        if (data is not null) HomeChestSlotData.Now.SetChestSlotStatus(data);
    }
}
