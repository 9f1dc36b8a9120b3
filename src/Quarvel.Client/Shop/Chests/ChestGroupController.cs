namespace Quarvel.Client.Shop;

/// Packs that wait at home, each on a tray that hangs below the balloon: one in the middle, more of them in pairs.
public sealed class ChestGroupController : Component
{
    private const float Pitch = 92, Row = 122, Rest = 1;

    // Pieces of the template
    public readonly ChestSlot[] chestSlots = new ChestSlot[4];

    private readonly Bag _disposable = new();
    private float _idle;

    private static HomeChestSlotData Slots => HomeChestSlotData.Now;

    public void Init()
    {
        var (hung, last) = (0, Slots.GetAllChestSlotData().Count(slot => slot is not null) - 1);
        foreach (var (i, slot) in chestSlots.Index())
        {
            var pack = Slots.GetChestSlotData(i);
            slot.Owner.SetActive(pack is not null);
            slot.Init(pack);
            if (pack is null) continue;
            slot.Owner.RectTransform.AnchoredPosition = new(hung == last && hung % 2 == 0 ? 0 : (hung % 2 - 0.5f) * Pitch, -(hung / 2) * Row);
            hung++;
        }
    }

    /// Nobody has to tell the mouse to begin. By then the server has told of all packs.
    protected override void OnUpdate()
    {
        _idle = Slots.GetOpeningSlotTimeRemain() is null ? _idle + Time.Delta : 0;
        if (_idle > Rest && Array.Find(Slots.chestSlots, slot => slot is { State: StateChest.Waiting }) is { } next) Slots.BeginCountdown(next);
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
