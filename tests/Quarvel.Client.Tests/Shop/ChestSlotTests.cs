using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public sealed class ChestSlotTests : IDisposable
{
    private readonly GameRun _run = new();

    public void Dispose() => _run.Dispose();

    private static HomeChestSlotData Slots => HomeChestSlotData.Now;

    private static SlotData Pack(int slot, int seconds = 600) => new() { Slot = slot, IdArena = 1, PackId = (int)CardPackType.SilverPack, TimeToOpenInSec = seconds };

    private static void StartCountdown(SlotData slot)
    {
        Slots.SetChestSlotData(slot);
        var popup = PopupManager.Spawn<CardpackInforPopup>("Prefabs/Popups/CardpackInforPopup")!;
        popup.CustomInit(slot);
        popup.OnClickButton_StartUnlock();
    }

    [Fact]
    public void A_countdown_goes_on_while_nobody_looks_and_leaves_nothing_to_the_next_pack()
    {
        StartCountdown(Pack(1));
        GameTime.Follow(GameTime.UtcNow.AddMinutes(4));
        Slots.SetChestSlotDataWhenResume();
        Assert.InRange(Slots.GetChestSlotData(1)!.SecondsTimeRemaining, 355, 360);
        GameTime.Follow(GameTime.UtcNow.AddMinutes(7));
        Slots.SetChestSlotDataWhenResume();
        Assert.Equal(StateChest.Ready, Slots.GetChestSlotData(1)!.State);

        Slots.ClearChestSlotData(1);
        var next = Pack(1);
        (next.State, next.SecondsTimeRemaining) = (StateChest.CountDown, 500);
        Slots.SetChestSlotData(next);
        Slots.SetChestSlotDataWhenResume();
        Assert.Equal((StateChest.CountDown, 500), (next.State, next.SecondsTimeRemaining));
    }

    [Fact]
    public void Packs_at_home_open_one_after_the_other_by_themselves()
    {
        var asked = new List<int>();
        MessageBus.Subscribe<RequestCountdownChestSlot>(wish => asked.Add(wish.slotID));
        Slots.SetChestSlotData(Pack(1));
        Slots.SetChestSlotData(Pack(3));
        Pool.Spawn("Prefabs/Popups/BattleTab/ChestGroup", PopupManager.Instance.Owner);
        _run.Frames(200);
        Assert.Equal([1], asked);
        Slots.ClearChestSlotData(1);
        _run.Frames(200);
        Assert.Equal([1, 3], asked);
    }

    [Fact]
    public void A_pack_that_is_ready_is_opened_and_not_thrown_away()
    {
        var asked = -1;
        MessageBus.Subscribe<RequestOpenChestSlotByGem>(wish => asked = wish.slotID);
        var slot = Pack(2);
        slot.State = StateChest.Ready;
        Slots.SetChestSlotData(slot);
        var bench = Pool.Spawn("Prefabs/Popups/BattleTab/ChestGroup", PopupManager.Instance.Owner)!.Get<ChestGroupController>()!;
        bench.chestSlots[2].OnClick();
        _run.Frames(200);
        Assert.Equal(2, asked);
        Assert.Null(Slots.GetChestSlotData(2));
    }
}
