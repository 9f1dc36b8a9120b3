using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

public static class ShopPopups
{
    extension(PopupManager popups)
    {
        /// Opens a pack; the action asks the server for its contents by the id that it is given, again and again until they come.
        /// `currentTimePackUID`: Empty for a pack that was never asked for before.
        public void ShowCardPackPopup(CardPackType cardPackType, Action<string>? requestAction, string currentTimePackUID = "")
        {
            GameSingleton.Instance.CurrentTimePackUID = currentTimePackUID != "" ? currentTimePackUID : Guid.NewGuid().ToString("N");
            PopupManager.Spawn<OpenCardPackPopup>(PopupManager.Templates.cardPackPopup)?.InitData(cardPackType, requestAction, BasePopupType.Overlay);
        }

        public void ShowCardPackInforV2(SlotData data) => PopupManager.Spawn<CardPackInfoPopupV2>(PopupManager.Templates.cardPackInfoPopupV2)?.CustomInit(data);

        /// A won pack that still waits to be opened.
        public void ShowWonPackPopup(WinRewardData won) => PopupManager.Spawn<CardPackInfoPopupV2>(PopupManager.Templates.cardPackInfoPopupV2)?.CustomInit(new() { PackId = won.packId, IdArena = won.arena_From1 }, isWon: true);

        /// A pack that waits on the bench at home.
        public void ShowCardPackInfor(SlotData data) => PopupManager.Spawn<CardpackInforPopup>(PopupManager.Templates.cardpackInforPopup)?.CustomInit(data);

        /// Where the player lacks gems, but can't go to the shop.
        public void OpenGemShop()
        {
            if (PopupManager.Spawn<GemShopPopup>("Prefabs/Popups/Gem ShopPopup") is not { } shelf) return;
            shelf.Init(BasePopupType.Overlay);
            shelf.OpenPopup();
        }

        public void ShowKeyInfoPopup() => PopupManager.Spawn<KeyInfoPopup>(PopupManager.Templates.keyInfoPopup)?.Init(BasePopupType.Overlay);

        /// Asks once more before something is bought.
        public void ShowBuyItemPopup(ShopPurchase purchase) => PopupManager.Spawn<BaseConfirmBuyItemPopup>(purchase.Goods.Contents.Type switch
        {
            RewardType.Pack => PopupManager.Templates.buyItemCardpackPopup,
            RewardType.Card => PopupManager.Templates.buyCardTroopItemPopup,
            _ => PopupManager.Templates.buyResourceItemPopup,
        })?.Init(purchase);

        public CardTroopBuySuccessPopup? ShowCardBoughtPopup(ItemCardTroopPurchasedEvent bought)
        {
            var popup = PopupManager.Spawn<CardTroopBuySuccessPopup>(PopupManager.Templates.cardTroopBuySuccessPopup);
            popup?.CustomInit(bought);
            return popup;
        }

        public void ShowCoinsBoughtPopup(DailyDealData deal) => PopupManager.Spawn<CardTroopBuySuccessPopup>(PopupManager.Templates.cardTroopBuySuccessPopup)?.ShowCoins(deal);

        public void ShowConfirmBuyOfferPopup(OfferShopItem offer) => PopupManager.Spawn<ConfirmBuyOfferPopup>("Prefabs/Popups/ConfirmBuyOfferPopup")?.CustomInit(offer);

        /// Their pictures are ready when they come.
        public void OrderOfferPopups()
        {
            foreach (var offer in GameSingleton.Instance.UserOfferManager.GetOfferDataForShowPopups()) OfferItemUi.Order(offer);
        }

        /// Those that end soonest come to the player, once after each login.
        public void ShowOfferPopups()
        {
            var offers = GameSingleton.Instance.UserOfferManager;
            foreach (var (index, offer) in offers.GetOfferDataForShowPopups().Index())
            {
                offers.OnOfferPopupShown();
                PopupManager.Spawn<OfferPopup>(PopupManager.Templates.offerPopup)?.CustomInit(offer, index);
            }
        }

        /// Shows a pack whose contents are known.
        public void ForceShowCardPackPopup(Gift gift)
        {
            var popup = PopupManager.Spawn<OpenCardPackPopup>(PopupManager.Templates.cardPackPopup);
            popup?.InitData(gift.Pack!.Type, null, BasePopupType.Overlay);
            popup?.ForceInitData(gift);
        }
    }
}
