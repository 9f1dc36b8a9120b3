using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Shop;

/// A pack that waits on the bench: its countdown begins here, one at a time, or gems end it at once.
public sealed class CardpackInforPopup : AnimatedPopup
{
    // Pieces of the template
    public SetTextBlock? packName;
    public CardPackInforUi _cardPackInforUi = null!;
    public SceneObject notify = null!, timeRemainingObj = null!;
    public Label setUnlockTimeRemaining = null!;
    public Button buttonStartUnlock = null!, buttonUnlockNow = null!, buttonOpenNow = null!;

    private SlotData data = null!;

    private static HomeChestSlotData Slots => CacheTool.homeChestSlotData;

    private int Price => GameSingleton.Instance.GameConfigManager.GetGemCostToOpenBySecond(data.State == StateChest.Waiting ? data.TimeToOpenInSec : data.SecondsTimeRemaining);

    public void CustomInit(SlotData slot)
    {
        Init(BasePopupType.Overlay);
        OpenPopup(true, 200, false, true);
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
        buttonUnlockNow.Owner.SetActive(Price > 0);
        buttonUnlockNow.Price(ResourceType.Gem, Price).Color = CacheTool.myData.gem < Price ? Color.Hex("#D43D3A") : Letters.Ink;
        buttonOpenNow.Owner.SetActive(Price <= 0);
    }

    public void OnClickButton_StartUnlock()
    {
        if (!GameInternetConnection.IsInternetAvailable(true)) return;
        data.State = StateChest.CountDown;
        data.SecondsTimeRemaining = data.TimeToOpenInSec;
        Slots.SetChestSlotLocalData(data.Slot, GameTime.Stamp());
        Slots.SetChestSlotData(data);
        MessageBus.Publish(new RequestCountdownChestSlot(data.Slot));
        ClosePopup();
    }

    public void OnClickButton_OpenNow()
    {
        if (!GameInternetConnection.IsInternetAvailable(true)) return;
        if (GameSingleton.Instance.GameConfigManager.IsEnoughGemToUnlockChest(data)) ChestOpening.Open(data);
        else MessageBus.Publish(new ToastPopupData(Ui.Local("TITLE_NOT_ENOUGH_GEM"), NotificationIconType.Warning, true));
        ClosePopup();
    }

    private void Show(SlotData slot)
    {
        data = slot;
        packName?.Set(Ui.Local("PACK_NAME_" + (CardPackType)slot.PackId));
        _cardPackInforUi.InitData((CardPackType)slot.PackId, slot.IdArena);
        SetFooterStatus();
    }
}

[Template("Prefabs/Popups/CardpackInforPopup")]
internal static class CardpackInforTemplate
{
    private static SceneObject Build() => Ui.Popup<CardpackInforPopup>(660)
        .Ribbon(popup => popup.packName, "Violet").WayOut()
        .Part(CardPackInforUi.Height, (popup, place) => popup._cardPackInforUi = place.Add<CardPackInforUi>().Make())
        .Part(92, (popup, place) =>
        {
            popup.timeRemainingObj = place.Part("Left", 290, 46, 580, 60);
            popup.timeRemainingObj.Text("Text", 170, 30, 320, 50, Letters.OnPaper with { Size = 27, Align = TextAlign.Right }, Letters.Ink).Says("TITLE_CHEST_LEFT");
            popup.setUnlockTimeRemaining = popup.timeRemainingObj.Tag("Time", 450, 30, 200, 50, "Clock");
            popup.notify = place.Text("Notify", 290, 46, 560, 80, Letters.OnPaper with { Size = 27 }, Letters.Ink).Says("TITLE_CHEST_OTHER").Owner;
            popup.buttonStartUnlock = place.Sign("StartButton", Meaning.Neutral, 290, 46, 580, 88, "", "Clock");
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
