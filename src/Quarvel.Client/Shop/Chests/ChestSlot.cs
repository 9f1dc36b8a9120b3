/*
 * Shows one pack slot on its tray and answers a press on it. Init takes the slot's data, or null
 * for an empty tray, and shares it with the SlotDataTimeCounter on the same object, then draws
 * through UpdateStatus and SetAvatar. A press on a ready pack opens it at a price of 0, but only
 * with a connection; before that it shows the pack's details.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

/// A tray: empty, or a pack with its time.
public sealed class ChestSlot : GeneralButtonController
{
    // Pieces of the template
    public PackFigure packVisual = null!;
    public Label time = null!;
    public SceneObject padlock = null!;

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
        if (data is null) return;
        padlock.SetActive(data.State != StateChest.Ready);
        time.Text = data.State == StateChest.Ready ? Ui.Local("TITLE_OPEN_PACK") : data.TimeLeft;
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
        if (data is null) return;
        if (data.State != StateChest.Ready) PopupManager.Instance.ShowCardPackInfor(data);
        else if (GameInternetConnection.IsInternetAvailable(true)) ChestOpening.Open(data, 0);
    }
}
