using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

/// A pack that waits on the bench: a mouse picks its lock, one at a time, and takes her hours. Gems are faster.
public sealed class CardpackInforPopup : AnimatedPopup
{
    private const float BlowSeconds = 0.9f;

    // Pieces of the template
    public SetTextBlock? packName;
    public Image pack = null!, mouse = null!, padlock = null!;
    public SceneObject notify = null!, timeRemainingObj = null!;
    public Label setUnlockTimeRemaining = null!;
    public Button buttonStartUnlock = null!, buttonUnlockNow = null!, buttonOpenNow = null!;

    private SlotData data = null!;
    private float _untilBlow;

    private static HomeChestSlotData Slots => HomeChestSlotData.Now;

    public void CustomInit(SlotData slot)
    {
        Init(BasePopupType.Overlay);
        OpenPopup();
        Show(slot);
        MessageBus.Subscribe<ChestSlotCallback>(answer =>
        {
            if (answer.slotData.Slot == data.Slot) Show(answer.slotData);
        }).AddTo(_disposable);
        MessageBus.Subscribe<OnHomeChestSlotChangeStatus>(_ => SetFooterStatus()).AddTo(_disposable);
        MessageBus.Subscribe<OnHomeChestSlotChangeData>(_ => SetFooterStatus()).AddTo(_disposable);
    }

    public void SetFooterStatus()
    {
        var isAnotherOpening = Slots.IsAnotherslotInUnlockProgress(data.Slot);
        timeRemainingObj.SetActive(data is { State: StateChest.CountDown, SecondsTimeRemaining: > 0 });
        setUnlockTimeRemaining.Text = data.TimeLeft;
        buttonStartUnlock.Owner.SetActive(data.State == StateChest.Waiting && !isAnotherOpening);
        buttonStartUnlock.Caption().Set($"{Ui.Local("TITLE_CHEST_START")} {data.TimeLeft}");
        notify.SetActive(data.State == StateChest.Waiting && isAnotherOpening);
        buttonUnlockNow.Owner.SetActive(data.PriceToOpenNow > 0);
        buttonUnlockNow.Price(ResourceType.Gem, data.PriceToOpenNow);
        buttonOpenNow.Owner.SetActive(data.PriceToOpenNow <= 0);
        padlock.Owner.SetActive(data.State != StateChest.Ready);
        mouse.Owner.SetActive(!notify.ActiveSelf);
        mouse.Sprite = Resources.Load<Sprite>("GUI/Kit/Actor_Picker" + data.State switch { StateChest.Waiting => "Waiting", StateChest.Ready => "Done", _ => "" });
    }

    public void OnClickButton_StartUnlock()
    {
        if (!GameInternetConnection.IsInternetAvailable(true)) return;
        Slots.BeginCountdown(data);
        ClosePopup();
    }

    public void OnClickButton_OpenNow()
    {
        if (!GameInternetConnection.IsInternetAvailable(true)) return;
        var price = data.PriceToOpenNow;
        if (price <= 0) Open(0);
        else if (price <= Player.Me.gem) PopupManager.Instance.AskToPay(price, Ui.Local("PACK_NAME_" + (CardPackType)data.PackId), () => Open(price), "PACK_REFILL_SURE");
        else
        {
            MessageBus.Publish(new NotEnoughResourceEvent(ResourceType.Gem, price - Player.Me.gem));
            ClosePopup();
        }
    }

    private void Open(int price)
    {
        ChestOpening.Open(data, price);
        ClosePopup();
    }

    /// The lock gives a little with every blow.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (data is not { State: StateChest.CountDown } || (_untilBlow -= Time.Delta) > 0) return;
        _untilBlow = BlowSeconds;
        mouse.Transform.PunchPosition(new(-12, 0, 0), 0.35f, 1).For(this);
        padlock.Transform.PunchAngles(new(0, 0, 9), 0.4f, 3).For(this);
    }

    private void Show(SlotData slot)
    {
        data = slot;
        packName?.Set(Ui.Local("PACK_NAME_" + (CardPackType)slot.PackId));
        pack.Sprite = Resources.Load<Sprite>($"GUI/Packs/Stand_{slot.PackId}");
        SetFooterStatus();
    }
}

[Template("Prefabs/Popups/CardpackInforPopup")]
internal static class CardpackInforTemplate
{
    private static SceneObject Build() => Ui.Popup<CardpackInforPopup>(660)
        .Ribbon(popup => popup.packName, "Gold").WayOut()
        .Part(356, (popup, place) =>
        {
            place.Picture("Glow", "GUI/Kit/Glow", 220, 196, new(460, 380)).Color = Color.Hex("#FFD98A");
            place.Shelf("Shelf", 290, 34, 580);
            popup.pack = place.Icon("GUI/Packs/Stand_1", 220, 186, 290);
            popup.padlock = place.Icon("Padlock", 292, 112, 84);
            popup.mouse = place.Picture("Mouse", "GUI/Kit/Actor_Picker", 450, 130);
        })
        .Part(92, (popup, place) =>
        {
            popup.setUnlockTimeRemaining = place.Tag("Time", 290, 46, 280, 60, "Clock");
            popup.timeRemainingObj = popup.setUnlockTimeRemaining.Owner.Parent!;
            popup.notify = place.Text("Notify", 290, 46, 560, 80, Letters.OnPaper with { Size = 27 }, Letters.Ink).Says("TITLE_CHEST_OTHER").Owner;
            popup.buttonStartUnlock = place.Sign("StartButton", Meaning.Main, 290, 46, 580, 88, "", "Clock");
            popup.buttonStartUnlock.Clicked += popup.OnClickButton_StartUnlock;
        })
        .Part(108, (popup, place) =>
        {
            popup.buttonUnlockNow = place.Sign("UnlockButton", Meaning.Confirm, 290, 54, 580, 100, "TITLE_CHEST_NOW", price: true);
            popup.buttonUnlockNow.Clicked += popup.OnClickButton_OpenNow;
            popup.buttonOpenNow = place.Sign("OpenButton", Meaning.Confirm, 290, 54, 580, 100, "TITLE_OPEN_PACK");
            popup.buttonOpenNow.Clicked += popup.OnClickButton_OpenNow;
        })
        .Done();
}
