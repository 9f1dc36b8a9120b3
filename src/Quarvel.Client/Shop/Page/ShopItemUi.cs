using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

/// One thing on a shelf. The whole place is its button.
public sealed class ShopItemUi : Component
{
    public const float Width = 240;

    /// What things stand on.
    public const float Board = 104;

    private SceneObject _free = null!, _price = null!, _bought = null!, _closed = null!, _label = null!;
    private Image _picture = null!, _coin = null!, _gain = null!;
    private CardTile _card = null!;
    private Label _name = null!, _priceText = null!, _amount = null!, _gainText = null!, _closedText = null!, _labelText = null!, _boughtText = null!;
    private NormalShopItem? _item;
    private int _opensAt;

    internal ShopItemUi Make()
    {
        Owner.TouchArea();
        var button = Owner.Add<Button>();
        button.Clicked += OnClickBuypackButton;
        Owner.Add<GameButtonSound>();
        _picture = Owner.Picture("Picture", "GUI/Packs/Stand_0", Width / 2, Board + 84, new(172, 172));
        _picture.PreservesAspect = true;
        _card = Owner.CardTile("Card", Width / 2, Board + 96, 0.94f);
        _gain = Owner.Picture("Gain", "GUI/Alley/Patch", 178, Board + 168);
        _gainText = _gain.Owner.Text("Text", 49, 22, 78, 36, Letters.OnSign with { Size = 24, SmallestSize = 14 }, Letters.Chalk);
        _amount = Owner.Text("Amount", Width / 2, Board + 164, 230, 40, Letters.OverPictures with { Size = 30, Wraps = false }, Color.White);
        _name = Owner.Text("Name", Width / 2, Board - 11, 206, 34, Letters.OverPictures with { Size = 22, SmallestSize = 12, LineSpacing = 0.85f }, Letters.Chalk);
        _priceText = Owner.Tag("Price", Width / 2, 48, 140, 48, "Coin");
        _price = _priceText.Owner.Parent!;
        _coin = _price.Find("Coin")!.Get<Image>()!;
        _free = Owner.Piece("Free", $"Button_{Meaning.Confirm}_Free_{Ui.SmallSign}", Width / 2, 46, 168, Ui.SmallSign).Owner.Parent!;
        _free.Text("Text", 84, Ui.SmallSign / 2 + 2, 136, 48, Letters.OnSign with { Size = 28 }, Letters.Chalk).Says("TITLE_FREE");
        _bought = Owner.Part("Bought", Width / 2, Board + 90, 150, 180);
        _bought.Icon("GUI/Home/Done", 75, 100, 84);
        _boughtText = Owner.Text("BoughtText", Width / 2, 48, 200, 44, Letters.OverPictures with { Size = 25, Wraps = false }, Letters.Chalk);
        _closed = Owner.Part("Closed", Width / 2, Board + 84, 180, 92);
        _closed.Piece("Sign", "Tag_Slip_70", 90, 46, 196, 70);
        _closedText = _closed.Text("Text", 96, 46, 168, 64, Letters.OnPaper with { Size = 22 }, Letters.Ink);
        _label = Owner.Piece("Label", "Badge_Red", Width / 2 + 12, Board + 138, 196, 34).Owner.Parent!;
        _label.Transform.LocalAngles = new(0, 0, 5);
        _labelText = _label.Text("Text", 98, 17, 176, 32, Letters.OnSign with { Size = 21 }, Letters.Chalk);
        foreach (var image in Owner.GetAllInChildren<Image>(true).Where(image => image.Owner != Owner)) image.BlocksTouches = false;
        return this;
    }

    /// `opensAt`: The player's level from which on it is sold.
    public void RefreshUi(NormalShopItem? item, int opensAt = 1)
    {
        (_item, _opensAt) = (item, opensAt);
        Owner.SetActive(item is not null);
        if (item?.itemData is not { } goods) return;
        var (isOpen, isCollected, thing) = (IsUnlocked, item.isCollected, goods.Contents);
        _card.Owner.SetActive(goods.IsCard && isOpen && !isCollected);
        _picture.Owner.SetActive(!goods.IsCard && isOpen && !isCollected);
        if (goods.IsCard) _card.Show(thing.Id);
        _name.Text = goods.Title;
        _picture.Sprite = ShopPictures.Of(goods);
        _gain.Owner.SetActive(goods.IsCard && isOpen && !isCollected);
        _gainText.Text = $"x{thing.Quantity}";
        _amount.Owner.SetActive(thing.Type is RewardType.Gold or RewardType.Gem && isOpen && !isCollected);
        _amount.Text = $"+{thing.Quantity:N0}";
        _bought.SetActive(isCollected);
        _boughtText.Owner.SetActive(isCollected);
        _boughtText.Text = Ui.Local(goods.price > 0 ? "TITLE_Purchased" : "TITLE_Collected");
        _closed.SetActive(!isOpen);
        _closedText.Text = LockText;
        _free.SetActive(!isCollected && goods.price <= 0);
        _price.SetActive(!isCollected && goods.price > 0);
        _priceText.Text = $"{goods.price:N0}";
        _coin.Sprite = GameSingleton.Instance.VisualDatabaseManager.GetResourceSprite(item.PaidIn);
        var label = goods.packId >= ShopPackId.CardPack1 ? GameSingleton.Instance.ShopDataManager.GetShopCardPackLabel((CardPackType)thing.Id) : "";
        _label.SetActive(label != "");
        _labelText.Text = label == "" ? "" : Ui.Local(label);
    }

    private bool IsUnlocked => Player.Me.GetCurrentLevel().level >= _opensAt || _opensAt <= 1;
    private string LockText => $"{Ui.Local("TITLE_UNLOCK_AT_LEVEL")} {_opensAt}";

    private void OnClickBuypackButton()
    {
        if (_item is not { } item) return;
        var thing = _card.Owner.ActiveSelf ? _card.Transform : _picture.Transform;
        thing.PunchPosition(new(0, 10, 0), 0.25f, 1);
        if (item.isCollected) Toast.Tell("TITLE_Already_Purchased");
        else if (!IsUnlocked) MessageBus.Publish(new ToastPopupData(LockText, NotificationIconType.None, true));
        else PopupManager.Instance.ShowBuyItemPopup(new(item, thing.Position));
    }
}

internal static class ShopPictures
{
    public static Sprite? Of(ShopGoods goods) => goods.Contents.Type switch
    {
        RewardType.Pack => Resources.Load<Sprite>($"GUI/Packs/Stand_{goods.Contents.Id}"),
        RewardType.Gold => Resources.Load<Sprite>($"GUI/Shop/Gold_{(int)goods.packId}"),
        RewardType.Gem => Resources.Load<Sprite>("GUI/Shop/GemPack2"),
        _ => null,
    };
}

/// Three things side by side.
public sealed class ShopShelf : Component
{
    private readonly ShopItemUi[] _tiles = new ShopItemUi[3];

    public static ShopShelf Make(float height)
    {
        var row = SceneObject.Rect("Shelf");
        row.RectTransform.Sized(720, height);
        row.Shelf("Plank", 360, ShopItemUi.Board, 700);
        var shelf = row.Add<ShopShelf>();
        for (var i = 0; i < 3; i++)
        {
            var place = row.With(SceneObject.Rect("Item"));
            (place.RectTransform.AnchorMin, place.RectTransform.AnchorMax) = (default, new(0, 1));
            (place.RectTransform.AnchoredPosition, place.RectTransform.SizeDelta) = (new(130 + i * 230, 0), new(ShopItemUi.Width, 0));
            shelf._tiles[i] = place.Add<ShopItemUi>().Make();
        }
        return shelf;
    }

    public void Show<T>(IReadOnlyList<T> items, int row, int[]? levels = null) where T : NormalShopItem
    {
        for (var i = 0; i < _tiles.Length; i++)
        {
            var place = row * _tiles.Length + i;
            _tiles[i].RefreshUi(place < items.Count ? items[place] : null, levels is not null && place < levels.Length ? levels[place] : 1);
        }
    }
}
