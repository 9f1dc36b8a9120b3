using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Shop;

/// A place on the bench: empty, or a pack with its time.
public sealed class ChestSlot : GeneralButtonController
{
    // Pieces of the template
    public PackFigure packVisual = null!;
    public Label time = null!, word = null!;
    public SceneObject clock = null!;

    private SlotDataTimeCounter slotDataTimeCounter = null!;

    public SlotData? data { get; private set; }

    public void Init(SlotData? slot)
    {
        slotDataTimeCounter ??= Get<SlotDataTimeCounter>()!;
        data = slotDataTimeCounter.data = slot;
        UpdateStatus();
        SetAvatar();
    }

    public void UpdateStatus()
    {
        clock.SetActive(data is { State: not StateChest.Ready });
        word.Owner.SetActive(data is { State: not StateChest.CountDown });
        if (data is null) return;
        time.Text = GameTime.GetTimeString(data.State == StateChest.Waiting ? data.TimeToOpenInSec : data.SecondsTimeRemaining, TimeFormat.Auto);
        word.Text = Ui.Local(data.State == StateChest.Ready ? "TITLE_OPEN_PACK" : CacheTool.homeChestSlotData.IsAnotherslotInUnlockProgress(data.Slot) ? "TITLE_CHEST_LOCKED" : "TITLE_CHEST_TAP");
    }

    public void SetAvatar()
    {
        packVisual.Owner.SetActive(data is not null);
        if (data is null) return;
        packVisual.Show((CardPackType)data.PackId);
        if (data.State == StateChest.Ready) packVisual.Hop();
        else packVisual.Stand();
    }

    public override void OnClick()
    {
        base.OnClick();
        if (data is null) MessageBus.Publish(new ToastPopupData(Ui.Local("TITLE_EMPTY_CHEST"), NotificationIconType.Warning, true));
        else if (data.State != StateChest.Ready) PopupManager.Instance.ShowCardPackInfor(data);
        else if (GameInternetConnection.IsInternetAvailable(true)) ChestOpening.Open(data);
    }
}
