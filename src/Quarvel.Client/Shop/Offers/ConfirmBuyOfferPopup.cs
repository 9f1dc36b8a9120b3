/*
 * Puts the offer card in a popup of its own and rewires its press: the template sets
 * onClickBuyOffer to Buy, so a press here goes on to the purchase, where the card's default press
 * would ask for this popup again.
 */
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

/// Shows an offer once more before it is paid.
public sealed class ConfirmBuyOfferPopup : AnimatedPopup
{
    public OfferItemUi _offerItemUi = null!;

    public void CustomInit(OfferShopItem offer)
    {
        Init(BasePopupType.Overlay);
        _offerItemUi.RefreshUi(offer, isPlain: true);
        OpenPopup();
        ItemReports.View(offer);
    }

    public void Buy(OfferShopItem offer)
    {
        ClosePopup();
        // BuyItem still checks the gems itself, so a checkout reported here can end without a
        // request.
        ItemReports.BeginCheckout(offer);
        offer.BuyItem();
    }
}

[Template("Prefabs/Popups/ConfirmBuyOfferPopup")]
internal static class ConfirmBuyOfferTemplate
{
    private static SceneObject Build()
    {
        var screen = SceneObject.Rect("ConfirmBuyOffer");
        screen.RectTransform.Sized(OfferItemUi.Width, OfferItemUi.Height);
        var popup = screen.Add<ConfirmBuyOfferPopup>();
        popup._offerItemUi = screen.Offer(OfferItemUi.Width / 2, OfferItemUi.Height / 2);
        popup._offerItemUi.onClickBuyOffer = popup.Buy;
        screen.CloseSign().Clicked += popup.OnBackPressed;
        return screen;
    }
}
