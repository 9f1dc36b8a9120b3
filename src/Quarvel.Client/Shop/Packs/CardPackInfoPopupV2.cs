/*
 * Shows what a pack holds and, for one that was won or right after a battle, lets the player open
 * or leave it. CustomInit decides whether the buttons appear and what opening costs, and keeps the
 * pack and the gem price for later presses. The popup neither opens nor skips the pack itself: it
 * publishes messages, with CardPackPopupInfoCloseEvent carrying true for opening and false for
 * leaving.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;

namespace Quarvel.Client.Shop;

/// What a pack holds. One that was won can be opened from here, or left behind.
public sealed class CardPackInfoPopupV2 : AnimatedPopup
{
    public CardPackInforUi _cardPackInforUi = null!;
    public SetTextBlock? packName;
    public Button openButton = null!, btnSkip = null!;
    public SceneObject buttons = null!;

    private CardPackType _pack;
    /// <summary>
    /// Gems that would replace the missing keys; 0 when none are needed or when the pack cannot be
    /// opened from here.
    /// </summary>
    private int _gemsForKeys;

    /// `isWon`: Offered at home, after the battle's end was missed.
    public void CustomInit(SlotData data, bool isWon = false)
    {
        Init(BasePopupType.Overlay);
        if (isWon) SetPopupPriority(PopupPriorityEnum.High, 1);
        var type = _pack = (CardPackType)data.PackId;
        packName?.Set(Ui.Local("PACK_NAME_" + type));
        _cardPackInforUi.InitData(type, data.IdArena);
        _cardPackInforUi.Fit(Owner, buttons);
        var canBeOpened = isWon || IsAfterBattle;
        // Compared with the state the buttons still have from before, so the panel changes by 110
        // only when they appear or vanish. It must come before SetActive, which would make both
        // sides equal.
        if (canBeOpened != buttons.ActiveSelf) Owner.GrowPanel(canBeOpened ? 110 : -110);
        buttons.SetActive(canBeOpened);
        // Nobody leaves the pack of a lesson behind.
        btnSkip.Owner.SetActive(isWon ? GameSingleton.Instance.TutorialManager.TutorialOver : !BattleSetup.Now.IsOffline);
        btnSkip.Caption().Set(Ui.Local(HomeChestSlotData.Now.IsFullSlot() ? "TITLE_SKIP_PACK" : "TITLE_KEEP_PACK"));
        // Beside the leave button the open button stands at 390; alone it moves to 290.
        openButton.RectTransform.AnchoredPosition = openButton.RectTransform.AnchoredPosition with { X = btnSkip.Owner.ActiveSelf ? 390 : 290 };
        var prices = GameSingleton.Instance.Data.Rules.Prices;
        _gemsForKeys = canBeOpened ? prices.GetMissingKeys(GameSingleton.Instance.CardPackDataManager.GetMissingKeys(type)) : 0;
        if (_gemsForKeys > 0) openButton.Price(ResourceType.Gem, _gemsForKeys);
        else openButton.Price(ResourceType.Key, prices.GetKeysToOpen(type));
        OpenPopup();
    }

    private static bool IsAfterBattle => GameSceneLoader.Instance.currentScene == SceneName.Gameplay;

    /// After a battle its page sells the missing keys.
    public void RequestOpenCardPack()
    {
        // At home, a price of 50 with 30 gems reports 20 as missing and leaves the popup open.
        // With enough gems the player is asked first, and Open is handed over as the step that
        // follows.
        if (_gemsForKeys == 0 || IsAfterBattle) Open();
        else if (_gemsForKeys > Player.Me.gem) MessageBus.Publish(new NotEnoughResourceEvent(ResourceType.Gem, _gemsForKeys - Player.Me.gem));
        else PopupManager.Instance.AskToPay(_gemsForKeys, Ui.Local("PACK_NAME_" + _pack), Open, "PACK_REFILL_SURE");
    }

    private void Open()
    {
        MessageBus.Publish(new CardPackPopupInfoCloseEvent(true));
        ClosePopup();
    }

    public void RequestSkipPack()
    {
        ClosePopup();
        MessageBus.Publish(new SkipPackRequest(_pack));
        MessageBus.Publish(new CardPackPopupInfoCloseEvent(false));
        // The lobby is requested a frame later, after the skip and close messages have been
        // published.
        if (IsAfterBattle) Timers.AfterFrames(1, () => MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene)));
    }
}

[Template("Prefabs/Popups/CardPackInfoPopupV2")]
internal static class CardPackInfoTemplate
{
    private static SceneObject Build() => Ui.Popup<CardPackInfoPopupV2>(660)
        .Ribbon(popup => popup.packName, "Violet").WayOut()
        .Part(CardPackInforUi.Height, (popup, place) => popup._cardPackInforUi = place.Add<CardPackInforUi>().Make())
        .Part(104, (popup, place) =>
        {
            popup.buttons = place;
            popup.btnSkip = place.Sign("LeaveButton", Meaning.Neutral, 96, 54, 192, 96);
            popup.btnSkip.Clicked += popup.RequestSkipPack;
            popup.openButton = place.Sign("OpenButton", Meaning.Confirm, 390, 54, 380, 96, "TITLE_OPEN_PACK", price: true);
            popup.openButton.Clicked += popup.RequestOpenCardPack;
        })
        .Done();
}
