namespace Quarvel.Client.Shop;

/// Something that the player can buy.
public interface IShopItem
{
    void BuyItem(string packUID = "");

    /// The server sold it.
    void OnItemPurchased();

    void OnItemPurchaseFailed();
}

/// The tile on which a purchase began.
public interface IShopItemUi
{
    void OnItemPurchased();
}

public enum ShopItemType { None, Resource, CardPack, CardTroop, Offer }
