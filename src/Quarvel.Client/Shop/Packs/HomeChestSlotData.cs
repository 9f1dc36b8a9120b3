using Quarvel.Client.App;

namespace Quarvel.Client.Shop;

/// When the player started each slot's countdown, kept on the device.
public sealed class ChestSlotsLocalData
{
    public ChestSlotLocalData[] chestSlots { get; set; } = [new(), new(), new(), new()];
}

public sealed class ChestSlotLocalData
{
    public string ClientStartTimeCountDown { get; set; } = "";
}

/// The packs that wait in the lobby's four slots; an empty slot is null.
public sealed class HomeChestSlotData
{
    private const string FileName = "homeChestSlotLocalData.dat";

    public static HomeChestSlotData Now => Engine.Run.Get<HomeChestSlotData>();

    public SlotData?[] chestSlots = new SlotData?[4];
    private readonly ChestSlotsLocalData _chestSlotsLocalData = SaveFiles.Load<ChestSlotsLocalData>(FileName) ?? new();

    public SlotData?[] GetAllChestSlotData() => chestSlots;
    public SlotData? GetChestSlotData(int slotID) => chestSlots[slotID];
    public bool IsAnotherslotInUnlockProgress(int slotID) => Array.Exists(chestSlots, slot => slot is { State: StateChest.CountDown } && slot.Slot != slotID);
    public bool IsAllSlotsAreWaiting() => Array.TrueForAll(chestSlots, slot => slot is null or { State: StateChest.Waiting });
    public bool IsFullSlot() => !Array.Exists(chestSlots, slot => slot is null);
    public bool IsFullSlotNull() => Array.TrueForAll(chestSlots, slot => slot is null);
    public bool IsAllSlotsAreNotOpenning() => !IsFullSlotNull() && GetOpeningSlotTimeRemain() is null;
    public SlotData? GetOpeningSlotTimeRemain() => Array.Find(chestSlots, slot => slot is { State: StateChest.CountDown });

    public void SetChestSlotLocalData(int slotID, string clientStarTtimeCountDown) => _chestSlotsLocalData.chestSlots[slotID].ClientStartTimeCountDown = clientStarTtimeCountDown;
    public void SaveData() => SaveFiles.Save(FileName, _chestSlotsLocalData);

    /// One at a time.
    public void BeginCountdown(SlotData slot)
    {
        slot.State = StateChest.CountDown;
        slot.SecondsTimeRemaining = slot.TimeToOpenInSec;
        SetChestSlotLocalData(slot.Slot, GameTime.Stamp());
        SetChestSlotData(slot);
        MessageBus.Publish(new RequestCountdownChestSlot(slot.Slot));
    }

    /// As the server tells of it: a countdown may have begun on another device, or a video has shortened it.
    public void Take(SlotData slot)
    {
        if (slot.State == StateChest.CountDown && slot.Slot >= 0 && slot.Slot < chestSlots.Length)
            SetChestSlotLocalData(slot.Slot, GameTime.Stamp(slot.TimeToOpenInSec - slot.SecondsTimeRemaining));
        SetChestSlotData(slot);
    }

    /// Before the server tells what this account has.
    public void Clear()
    {
        Array.Clear(chestSlots);
        MessageBus.Publish(new OnHomeChestSlotChangeData());
    }

    public void SetChestSlotData(SlotData slotData)
    {
        if (Put(slotData)) MessageBus.Publish(new OnHomeChestSlotChangeData());
    }

    /// Its countdown went on.
    public void SetChestSlotStatus(SlotData slotData)
    {
        if (Put(slotData)) MessageBus.Publish(new OnHomeChestSlotChangeStatus());
    }

    public void ClearChestSlotData(int slot)
    {
        chestSlots[slot] = null;
        // Or it would end the countdown of the next pack in this place.
        SetChestSlotLocalData(slot, "");
        SaveData();
        MessageBus.Publish(new OnHomeChestSlotChangeData());
    }

    /// Countdowns go on while the game is closed or paused.
    public void SetChestSlotDataWhenResume()
    {
        for (var i = 0; i < chestSlots.Length; i++)
        {
            var started = _chestSlotsLocalData.chestSlots[i].ClientStartTimeCountDown;
            if (chestSlots[i] is not { State: StateChest.CountDown } slot || started == "") continue;
            slot.SecondsTimeRemaining = Math.Max(0, slot.TimeToOpenInSec - GameTime.GetSecondSubtract(started));
            if (slot.SecondsTimeRemaining == 0) slot.State = StateChest.Ready;
        }
        MessageBus.Publish(new OnHomeChestSlotChangeData());
    }

    private bool Put(SlotData slot)
    {
        if (slot.Slot < 0 || slot.Slot >= chestSlots.Length)
        {
            LogMessage.LogError("There is no slot " + slot.Slot);
            return false;
        }
        chestSlots[slot.Slot] = slot;
        SaveData();
        return true;
    }
}
