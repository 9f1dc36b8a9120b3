namespace Quarvel.Client.Shop;

/// <summary>When the player started each slot's countdown, kept on the device.</summary>
public sealed class ChestSlotsLocalData
{
    public ChestSlotLocalData[] chestSlots { get; set; } = [new(), new(), new(), new()];
}

public sealed class ChestSlotLocalData
{
    public string ClientStartTimeCountDown { get; set; } = "";
}

/// <summary>The packs that wait in the lobby's four slots; an empty slot is null.</summary>
public sealed class HomeChestSlotData
{
    private const string FileName = "homeChestSlotLocalData.dat";

    public SlotData?[] chestSlots = new SlotData?[4];
    private readonly ChestSlotsLocalData _chestSlotsLocalData = SaveFiles.Load<ChestSlotsLocalData>(FileName) ?? new();

    public SlotData?[] GetAllChestSlotData() => chestSlots;
    public SlotData? GetChestSlotData(int slotID) => chestSlots[slotID];
    public void SetChestSlotLocalData(int slotID, string clientStarTtimeCountDown) => _chestSlotsLocalData.chestSlots[slotID].ClientStartTimeCountDown = clientStarTtimeCountDown;
    public void SaveData() => SaveFiles.Save(FileName, _chestSlotsLocalData);
}
