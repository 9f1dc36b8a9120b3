using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

/// Something that the player wants, and the place on the screen where he took it: shelves show other things by the time the server answers.
public sealed class ShopPurchase(NormalShopItem item, Vector3 place) : IShopItemUi
{
    public NormalShopItem Item { get; } = item;
    public ShopGoods Goods => Item.itemData!;
    public int Price => (int)Goods.price;

    private int Balance => Item.currencyTypeToBuyThisPack == CurrencyType.Gold ? Player.Me.gold : Player.Me.gem;
    public bool CanPay => Price <= Balance;

    /// Who lacks gold may swap gems for it, and then it goes on.
    public void Buy()
    {
        if (!CanPay)
        {
            MessageBus.Publish(Item.currencyTypeToBuyThisPack == CurrencyType.Gold
                ? new NotEnoughResourceEvent(ResourceType.Gold, Price - Balance, Buy, Item)
                : new NotEnoughResourceEvent(ResourceType.Gem));
            return;
        }
        Item.currentShopItemUi = this;
        if (Goods.Contents is not { Type: RewardType.Pack } pack) Item.BuyItem();
        else if (GameInternetConnection.IsInternetAvailable(true)) PopupManager.Instance.ShowCardPackPopup((CardPackType)pack.Id, Item.BuyItem);
    }

    public void OnItemPurchased() => GainedCoins.Fly([Goods.Contents], place);
}
