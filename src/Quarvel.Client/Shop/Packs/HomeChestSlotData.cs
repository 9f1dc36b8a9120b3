/*
 * Keeps the lobby's packs in memory and, in a save file, the moment each countdown began.
 * SetChestSlotData is the way in for a pack: it turns the remaining seconds into a start time,
 * saves it and tells the listeners. SetChestSlotStatus goes the other way, deriving the remaining
 * seconds from that start time and the current server time, and turns a finished pack from
 * CountDown to Ready. Since nothing is counted down step by step, missed updates do no harm.
 */
using System.Globalization;
using Quarvel.Client.App;

namespace Quarvel.Client.Shop;

/// When each slot's countdown began, in server time.
public sealed class ChestSlotsLocalData
{
    /// <summary>
    /// Indexed by slot number like HomeChestSlotData.chestSlots, so both need the same length.
    /// </summary>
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
    /// <summary>
    /// True if there is at least one pack and none counts down. A Ready pack doesn't disturb this,
    /// though it makes IsAllSlotsAreWaiting false.
    /// </summary>
    public bool IsAllSlotsAreNotOpenning() => !IsFullSlotNull() && GetOpeningSlotTimeRemain() is null;
    public SlotData? GetOpeningSlotTimeRemain() => Array.Find(chestSlots, slot => slot is { State: StateChest.CountDown });

    public void SetChestSlotLocalData(int slotID, string clientStarTtimeCountDown) => _chestSlotsLocalData.chestSlots[slotID].ClientStartTimeCountDown = clientStarTtimeCountDown;
    public void SaveData() => SaveFiles.Save(FileName, _chestSlotsLocalData);

    /// One at a time.
    public void BeginCountdown(SlotData slot)
    {
        // State and remaining time have to be set before SetChestSlotData, which derives the start
        // from them: with the full time remaining, the countdown begins now.
        slot.State = StateChest.CountDown;
        slot.SecondsTimeRemaining = slot.TimeToOpenInSec;
        SetChestSlotData(slot);
        MessageBus.Publish(new RequestCountdownChestSlot(slot.Slot));
    }

    /// Before the server tells what this account has.
    public void Clear()
    {
        Array.Clear(chestSlots);
        MessageBus.Publish(new OnHomeChestSlotChangeData());
    }

    /// A new one, or as the server tells of it: a countdown may have begun on another device, or a video has shortened it.
    public void SetChestSlotData(SlotData slotData)
    {
        if (slotData.Slot < 0 || slotData.Slot >= chestSlots.Length)
        {
            LogMessage.LogError("There is no slot " + slotData.Slot);
            return;
        }
        chestSlots[slotData.Slot] = slotData;
        // The start is now plus remaining minus total: with 900 of 3600 seconds left, it lies 2700
        // seconds back. The "O" format keeps fractions and the UTC mark, which GetSecondsLeft
        // reads back with RoundtripKind.
        SetChestSlotLocalData(slotData.Slot, slotData.State == StateChest.CountDown ? GameTime.UtcNow.AddSeconds(slotData.SecondsTimeRemaining - slotData.TimeToOpenInSec).ToString("O", CultureInfo.InvariantCulture) : "");
        SaveData();
        MessageBus.Publish(new OnHomeChestSlotChangeData());
    }

    public void ClearChestSlotData(int slot)
    {
        chestSlots[slot] = null;
        SetChestSlotLocalData(slot, "");
        SaveData();
        MessageBus.Publish(new OnHomeChestSlotChangeData());
    }

    /// What is left follows from the server's clock, whatever the device did meanwhile.
    public void SetChestSlotStatus(SlotData slotData)
    {
        // The state is tested first because only a pack that counts down has a start time to
        // parse. If the whole second hasn't changed, nobody is told.
        if (slotData.State != StateChest.CountDown || GetSecondsLeft(slotData) is var left && left == slotData.SecondsTimeRemaining) return;
        slotData.SecondsTimeRemaining = left;
        if (left > 0) MessageBus.Publish(new OnHomeChestSlotChangeStatus());
        else
        {
            slotData.State = StateChest.Ready;
            MessageBus.Publish(new OnHomeChestSlotChangeData());
        }
    }

    /// Nobody counted while the slots weren't there.
    public void SetChestSlotDataWhenResume()
    {
        // Empty slots are skipped. The message afterwards goes out even if no slot changed, so
        // listeners redraw in any case.
        foreach (var slot in chestSlots.OfType<SlotData>()) SetChestSlotStatus(slot);
        MessageBus.Publish(new OnHomeChestSlotChangeData());
    }

    private int GetSecondsLeft(SlotData slot)
    {
        var began = DateTime.Parse(_chestSlotsLocalData.chestSlots[slot.Slot].ClientStartTimeCountDown, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind);
        // Rounded up, so 0.2 seconds left still count as 1 and a pack isn't Ready early; past the
        // end it stays 0.
        return Math.Max(0, (int)Math.Ceiling((began.AddSeconds(slot.TimeToOpenInSec) - GameTime.UtcNow).TotalSeconds));
    }
}
