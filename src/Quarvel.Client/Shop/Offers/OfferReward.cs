using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

/// Hands out what came with an offer, once, whichever screens show that offer: coins fly, then the pack opens, then its guest introduces himself.
internal static class OfferReward
{
    private const float CoinsFly = 1.4f;

    public static void Give(BuyOfferResponseEvent bought)
    {
        if (bought.packContentData is { } contents)
        {
            OpenedPack.Take(new(contents, bought.packUID));
            NightLane.Expect(contents.cardPackType);
        }
        if (bought.bonusCardData is { } card)
        {
            GameSingleton.Instance.CardManager.TakeCopies(card.CardId, card.Numb, "Offer");
            Gifts.Now.Add(new() { Card = card });
        }
        GainedCoins.Fly(bought.coins, Vector3.Zero);
        var wait = bought.coins.Count > 0 ? CoinsFly : 0;
        // Nobody begins something else while his pack is on its way.
        if (wait > 0) PopupManager.Instance.ShowLoadingPopup(wait, showLoading: false);
        GameSingleton.Instance.GetCommonTiming().CallAfter(wait, () =>
        {
            MessageBus.Publish(new RefreshOfferUi());
            MessageBus.Publish(new ShowGifts());
        });
    }
}
