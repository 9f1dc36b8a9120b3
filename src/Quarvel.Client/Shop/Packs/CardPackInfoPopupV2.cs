using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

/// What a pack holds. After a battle it can be opened from here, or left behind.
public sealed class CardPackInfoPopupV2 : AnimatedPopup
{
    public CardPackInforUi _cardPackInforUi = null!;
    public SetTextBlock? packName;
    public Button openButton = null!;
    public SceneObject btnSkip = null!, buttons = null!;

    public void CustomInit(SlotData data)
    {
        Init(BasePopupType.Overlay);
        // Also above the offer that it belongs to.
        var type = (CardPackType)data.PackId;
        packName?.Set(Ui.Local("PACK_NAME_" + type));
        _cardPackInforUi.InitData(type, data.IdArena);
        _cardPackInforUi.Fit(Owner, buttons);
        var isAfterBattle = GameSceneLoader.Instance.currentScene == SceneName.Gameplay;
        if (isAfterBattle != buttons.ActiveSelf) Owner.GrowPanel(isAfterBattle ? 110 : -110);
        buttons.SetActive(isAfterBattle);
        // Nobody leaves the pack of a lesson behind.
        btnSkip.SetActive(!BattleSetup.Now.IsOffline);
        openButton.RectTransform.AnchoredPosition = openButton.RectTransform.AnchoredPosition with { X = btnSkip.ActiveSelf ? 390 : 290 };
        openButton.Price(ResourceType.Key, GameSingleton.Instance.Data.Rules.Prices.GetKeysToOpen((CardPackType)data.PackId));
        OpenPopup();
    }

    public void RequestOpenCardPack()
    {
        MessageBus.Publish(new CardPackPopupInfoCloseEvent(true));
        ClosePopup();
    }

    public void RequestSkipPack()
    {
        ClosePopup();
        MessageBus.Publish(new SkipPackRequest());
        MessageBus.Publish(new CardPackPopupInfoCloseEvent(false));
        Timers.AfterFrames(1, () => MessageBus.Publish(new LoadSceneEvent(SceneName.LobbyScene)));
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
            var leave = place.Sign("LeaveButton", Meaning.Neutral, 96, 54, 192, 96, "TITLE_SKIP_PACK");
            leave.Clicked += popup.RequestSkipPack;
            popup.btnSkip = leave.Owner;
            popup.openButton = place.Sign("OpenButton", Meaning.Confirm, 390, 54, 380, 96, "TITLE_OPEN_PACK", price: true);
            popup.openButton.Clicked += popup.RequestOpenCardPack;
        })
        .Done();
}
