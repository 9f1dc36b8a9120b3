using Quarvel.Client.App;

namespace Quarvel.Client.Shop;

/// The bench at home with the packs that wait. Nobody needs an empty one.
public sealed class ChestGroupController : Component
{
    // Pieces of the template
    public SceneObject bench = null!;
    public readonly ChestSlot[] chestSlots = new ChestSlot[4];

    private readonly Bag _disposable = new();

    private static HomeChestSlotData Slots => CacheTool.homeChestSlotData;

    public void Init()
    {
        bench.SetActive(!Slots.IsFullSlotNull());
        for (var i = 0; i < chestSlots.Length; i++) chestSlots[i].Init(Slots.GetChestSlotData(i));
    }

    public void UpdateStatus()
    {
        foreach (var slot in chestSlots) slot.UpdateStatus();
    }

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<RequestCountdownChestSlot>(_ => Init()).AddTo(_disposable);
        MessageBus.Subscribe<OnHomeChestSlotChangeData>(_ => Init()).AddTo(_disposable);
        MessageBus.Subscribe<OnHomeChestSlotChangeStatus>(_ => UpdateStatus()).AddTo(_disposable);
        Slots.SetChestSlotDataWhenResume();
    }

    protected override void OnDisabled() => _disposable.Clear();

    protected override void OnPause(bool paused)
    {
        if (!paused) Slots.SetChestSlotDataWhenResume();
    }
}
