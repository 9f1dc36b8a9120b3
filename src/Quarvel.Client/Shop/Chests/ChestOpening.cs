using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

/// A waiting pack goes from its slot to the lane, where it is opened. What time is left costs gems.
internal static class ChestOpening
{
    public static void Open(SlotData slot)
    {
        var pack = (CardPackType)slot.PackId;
        PopupManager.Instance.ShowCardPackPopup(pack, () => MessageBus.Publish(new RequestOpenChestSlotByGem(slot.Slot)));
        HomeChestSlotData.Now.ClearChestSlotData(slot.Slot);
        CachedPack.Remember(pack, RequestType.OpenPackByGemRequest, record => record.slotIDOpenPackByGem = slot.Slot);
    }
}
