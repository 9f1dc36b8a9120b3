using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

/// A waiting pack goes from its slot to the lane, where it is opened. What time is left costs gems.
internal static class ChestOpening
{
    /// `price`: In gems, as the player saw it.
    public static void Open(SlotData slot, int price)
    {
        PopupManager.Instance.ShowCardPackPopup((CardPackType)slot.PackId, id => MessageBus.Publish(new RequestOpenChestSlotByGem(slot.Slot, price, id)));
        HomeChestSlotData.Now.ClearChestSlotData(slot.Slot);
    }
}
