using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

/// Shows once more what is about to be bought, and for how much.
public abstract class BaseConfirmBuyItemPopup : AnimatedPopup
{
    public SetTextBlock? packNameText;
    public Button buyButton = null!;
    public MarketScales? scales;

    protected ShopPurchase purchase { get; private set; } = null!;

    public void Init(ShopPurchase wish)
    {
        Init(BasePopupType.Queue);
        purchase = wish;
        RefreshUi();
        OpenPopup();
    }

    public override void DoSomethingWhenOpenPopup(bool isStack)
    {
        base.DoSomethingWhenOpenPopup(isStack);
        ItemReports.View(purchase.Goods);
        if (purchase.Price > 0) scales?.Weigh(purchase.CanPay, purchase.Item.currencyTypeToBuyThisPack);
        else scales?.Present();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsClosing || purchase.Item is not IPassingGoods { AreGone: true } goods) return;
        ClosePopup();
        goods.SayGone();
    }

    protected virtual void RefreshUi()
    {
        packNameText?.Set(purchase.Goods.Title);
        var isFree = purchase.Price <= 0;
        buyButton.ShowPrice(!isFree);
        buyButton.Caption().Set(Ui.Local(isFree ? "TITLE_FREE" : "TITLE_BUY"));
        buyButton.Price(purchase.Item.PaidIn, purchase.Price);
    }

    public void OnBuyItem()
    {
        ClosePopup();
        ItemReports.BeginCheckout(purchase.Goods);
        purchase.Buy();
    }
}

public sealed class BuyResourceItemPopup : BaseConfirmBuyItemPopup
{
    public Image packVisualImage = null!;
    public SetTextBlock? packValueText;

    protected override void RefreshUi()
    {
        base.RefreshUi();
        packVisualImage.Sprite = ShopPictures.Of(purchase.Goods);
        packValueText?.Set($"+{purchase.Goods.Contents.Quantity:N0}");
    }
}

public sealed class BuyItemCardpackPopup : BaseConfirmBuyItemPopup
{
    public CardPackInforUi _cardPackInforUi = null!;

    protected override void RefreshUi()
    {
        base.RefreshUi();
        _cardPackInforUi.InitData((CardPackType)purchase.Goods.Contents.Id, Player.Me.Arena);
        _cardPackInforUi.Fit(Owner, buyButton.Owner.Parent!);
    }
}

public sealed class BuyCardTroopItemPopup : BaseConfirmBuyItemPopup
{
    private const int maxCardOfStack = 4;

    public List<CardTile> _cardUis = [];
    public CopiesBar cardDulpBlock = null!;
    public SetTextBlock? amount;

    protected override void RefreshUi()
    {
        base.RefreshUi();
        var (card, copies) = (purchase.Goods.Contents.Id, purchase.Goods.Contents.Quantity);
        var shown = Math.Min(maxCardOfStack, copies);
        for (var i = 0; i < _cardUis.Count; i++)
        {
            _cardUis[i].Owner.SetActive(i < shown);
            _cardUis[i].Show(card);
            _cardUis[i].Transform.LocalAngles = new(0, 0, ((shown - 1) / 2f - i) * 7);
        }
        amount?.Set($"x{copies}");
        cardDulpBlock.Show(GameSingleton.Instance.CardManager.GetHolding(card));
    }
}

internal static class BuyItemTemplates
{
    [Template("Prefabs/Popups/BuyResourceItemPopup")]
    private static class Resource
    {
        private static SceneObject Build() => Ui.Popup<BuyResourceItemPopup>(660)
            .Ribbon(popup => popup.packNameText, "Gold").WayOut()
            .Weigh((popup, goods) => popup.packVisualImage = goods.Icon("GUI/Shop/Gold_0", 0, 98, 200))
            .Part(52, (popup, place) => popup.packValueText = place.Text("Amount", 290, 26, 480, 52, Letters.OnPaper with { Size = 44 }, Letters.Ink).Block())
            .Buy().Done();
    }

    [Template("Prefabs/Popups/BuyItemCardpackPopup")]
    private static class Pack
    {
        private static SceneObject Build() => Ui.Popup<BuyItemCardpackPopup>(660)
            .Ribbon(popup => popup.packNameText, "Violet").WayOut()
            .Part(CardPackInforUi.Height, (popup, place) => popup._cardPackInforUi = place.Add<CardPackInforUi>().Make())
            .Buy().Done();
    }

    [Template("Prefabs/Popups/BuyCardTroopItemPopup")]
    private static class Card
    {
        private static SceneObject Build() => Ui.Popup<BuyCardTroopItemPopup>(660)
            .Ribbon(popup => popup.packNameText, "Blue").WayOut()
            .Weigh((popup, goods) =>
            {
                for (var i = 0; i < 4; i++) popup._cardUis.Add(goods.CardTile("Card", (i - 2) * 14, 122, 1.16f));
                var patch = goods.Piece("Gain", "Patch_Night", 76, 216, 124, 52).Owner.Parent!;
                popup.amount = patch.Text("Text", 62, 27, 104, 48, Letters.OnSign with { Size = 36 }, Letters.Chalk).Block();
            })
            .Part(44, (popup, place) => popup.cardDulpBlock = place.Copies("Copies", 290, 22, 420, 40))
            .Buy().Done();
    }

    /// `load`: puts the goods on their pan.
    private static PopupBuilder<T> Weigh<T>(this PopupBuilder<T> builder, Action<T, SceneObject> load) where T : BaseConfirmBuyItemPopup, new() => builder.Part(MarketScales.Height, (popup, place) =>
    {
        popup.scales = place.Scales(290, MarketScales.Height / 2, 580);
        load(popup, popup.scales.Goods);
    });

    private static PopupBuilder<T> Buy<T>(this PopupBuilder<T> builder) where T : BaseConfirmBuyItemPopup, new() => builder.Part(112, (popup, place) =>
    {
        var wide = place.RectTransform.SizeDelta.X;
        popup.buyButton = place.Sign("BuyButton", Meaning.Confirm, wide / 2, 58, Math.Min(wide, 500), 104, "TITLE_BUY", price: true);
        popup.buyButton.Clicked += popup.OnBuyItem;
    });
}
