/*
 * Shows one offer in a popup and reports how that showing ended. CustomInit fills the card, opens
 * the popup and listens for RefreshOfferUi; each such message looks the offer up again and either
 * redraws the card or closes the popup. Only the first reason given to Tell is sent, so a more
 * exact one must be told before ClosePopup, which falls back to not_now.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Platform;
using static Quarvel.Client.Platform.GameAnalyticsParameterName;

namespace Quarvel.Client.Shop;

/// An offer that comes to the player at home, once a login. The next one waits below it.
public sealed class OfferPopup : AnimatedPopup
{
    public OfferItemUi _offerItemUi = null!;

    private OfferShopItem _offerShopItem = null!;

    /// Each showing reports how it ended, once.
    private bool isReported;

    private static UserOfferManager Offers => GameSingleton.Instance.UserOfferManager;

    public void CustomInit(OfferShopItem offer, int index)
    {
        Init(BasePopupType.Overlay);
        SetPopupPriority(PopupPriorityEnum.Low, index);
        (HidePopupIfNotShown, isReported, _offerShopItem) = (true, false, offer);
        _offerItemUi.RefreshUi(offer);
        OpenPopup();
        MessageBus.Subscribe<RefreshOfferUi>(_ => RefreshOffer()).AddTo(_disposable);
        Report.Send(GameAnalyticsEvent.shop_pop_up_show, [Report.Text(location, lobby_scene), .. Player]);
    }

    /// What lay above it is gone.
    protected override void OnEnabled()
    {
        if (IsOpen) PlayEffectPopIn();
    }

    public void OnClickDontShowAgain()
    {
        // Told before closing, or ClosePopup would report not_now instead.
        Tell(never_show_again);
        Offers.DoNotShowOfferToday(_offerShopItem.GetData().offerId);
        ClosePopup();
    }

    public override void ClosePopup()
    {
        if (IsOpen && !IsClosing) Tell(not_now);
        base.ClosePopup();
    }

    /// The list is new after each purchase. What is sold out or over needs no popup.
    private void RefreshOffer()
    {
        // Matched by offerId, because a refresh of the list creates new OfferShopItem objects. An
        // offer that is missing and one that is sold out both fail the pattern.
        if (Offers.OfferList.Find(offer => offer.GetData().offerId == _offerShopItem.GetData().offerId) is { IsSoldOut: false } now)
        {
            _offerItemUi.RefreshUi(_offerShopItem = now);
            return;
        }
        // The old item holds the record in which the manager notes purchases, so it can tell a
        // purchase from an offer that ran out; the latter is reported as not_now by ClosePopup.
        if (_offerShopItem.IsSoldOut) Tell(click);
        ClosePopup();
    }

    private void Tell(GameAnalyticsParameterName how)
    {
        if (isReported) return;
        isReported = true;
        Report.Send(GameAnalyticsEvent.shop_pop_up_result, [Report.Text(location, lobby_scene), Report.Text(result, how), .. Player]);
    }

    private static GameAnalyticsParamsMixed[] Player => [Report.Cup, Report.PlayTime, Report.PlayerLevel, Report.Arena, Report.GameStage];
}

[Template("Prefabs/Popups/OfferPopup")]
internal static class OfferPopupTemplate
{
    private static SceneObject Build()
    {
        var screen = SceneObject.Rect("Offer");
        // The extra 110 is room for the button below the card, which is raised by the same amount.
        screen.RectTransform.Sized(OfferItemUi.Width, OfferItemUi.Height + 110);
        var popup = screen.Add<OfferPopup>();
        popup._offerItemUi = screen.Offer(OfferItemUi.Width / 2, OfferItemUi.Height / 2 + 110);
        popup._offerItemUi.Owner.CloseSign().Clicked += popup.ClosePopup;
        var notToday = screen.Sign("NotTodayButton", Meaning.Neutral, OfferItemUi.Width / 2, 44, 340, Ui.SmallSign + 12, "OFFER_NOT_TODAY");
        notToday.Clicked += popup.OnClickDontShowAgain;
        notToday.Owner.Add<EnableButtonAfterSeconds>().timeOut = 1;
        return screen;
    }
}
