using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

/// Hands out what came with an offer, once, whichever screens show that offer: coins fly, then the pack opens, then its guest introduces himself.
internal static class OfferReward
{
    private const float CoinsFly = 2;

    public static void Give(BuyOfferResponseEvent bought)
    {
        foreach (var (currency, amount) in new[] { (CurrencyType.Gold, bought.gold), (CurrencyType.Gem, bought.gem), (CurrencyType.Key, bought.key) })
            if (amount > 0) MessageBus.Publish(new ItemResourcePurchasedEvent(currency, Vector3.Zero));
        GameSingleton.Instance.GetCommonTiming().CallAfter(bought.gold + bought.gem + bought.key > 0 ? CoinsFly : 0, () =>
        {
            MessageBus.Publish(new RefreshOfferUi());
            if (bought.packContentData is not { } contents)
            {
                GiveCard(bought);
                return;
            }
            PopupManager.Instance.ForceShowCardPackPopup(contents.cardPackType, OpenedPack.Take(new(contents, "")));
            IDisposable? closing = null;
            closing = MessageBus.Subscribe<OnPopupCardPackClose>(_ =>
            {
                closing?.Dispose();
                GiveCard(bought);
            });
        });
    }

    private static void GiveCard(BuyOfferResponseEvent bought)
    {
        if (bought.bonusCardData is { } card) MessageBus.Publish(new ItemCardTroopPurchasedEvent(card.CardId, card.Numb));
    }
}
