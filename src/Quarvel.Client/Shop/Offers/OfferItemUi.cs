/*
 * Builds and fills the card on which an offer is sold, in a row of its own or inside a popup. Make
 * lays out the parts once; RefreshUi then stores the offer that the buttons read, so it must run
 * before a press, and it may run again with newer data. A press on a price goes through
 * onClickBuyOffer, which a popup can replace, while a free offer is bought at once. A sold-out
 * offer keeps its card, but turns grey and loses its goods, guest and price.
 */
using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Shop;

/// An offer as a picnic: its goods stand on a rug, and ants carry them off as time runs out.
public sealed class OfferItemUi : Component
{
    public const float Width = 692, Height = 486;

    /// <summary>
    /// Opacity of the price sign once nothing is left to buy; a press on it then only brings a
    /// toast.
    /// </summary>
    private const float SoldOut = 0.6f;

    private Image _scene = null!, _pack = null!;
    private Transform _ants = null!;
    private SetTextBlock _name = null!;
    private Label _remainBuyCountText = null!, _card = null!, multipleCostNumber = null!, originPriceText = null!;
    private Countdown _remainTimeText = null!;
    private SceneObject _rosette = null!, _guest = null!, _showCardPackInfoBtn = null!;
    private FigureImage _figure = null!;
    private Button _buy = null!;
    private CanvasGroup _sign = null!;
    /// <summary>
    /// Filled in the order gold, gem, key. RefreshUi pairs it by position with the amounts of the
    /// row, so both orders must change together.
    /// </summary>
    private readonly List<(SceneObject Thing, Label Text)> _goods = [];
    private OfferShopItem _offerShopItem = null!;
    private bool _isSoldOut;

    /// What a press on the price does: ask once more, or buy.
    public Action<OfferShopItem> onClickBuyOffer = offer => PopupManager.Instance.ShowConfirmBuyOfferPopup(offer);

    /// <summary>
    /// The card is 692 by 486, so its centre at 360, 250 leaves 14 on both sides, and 7 and 27 at
    /// the other two edges.
    /// </summary>
    public static OfferItemUi MakeRow()
    {
        var row = SceneObject.Rect("Offer");
        row.RectTransform.Sized(720, 520);
        return row.Offer(360, 250);
    }

    internal OfferItemUi Make()
    {
        Owner.Face("Panel");
        _scene = Owner.Picture("Scene", "GUI/Offers/Scene_0", Width / 2, 292);
        var rug = Owner.Part("Rug", Width / 2, 292, 656, 350);
        // The ants start with their centre at x 790, beyond the rug's width of 656, and must be
        // cut off at its edge.
        rug.Add<RectMask>();
        _ants = rug.Picture("Ants", "GUI/Offers/Ants", 500, 40).Transform;
        _guest = Owner.Part("Guest", 120, 168, 10, 10);
        _figure = _guest.Part("Figure", 5, 5, 10, 10).Add<FigureImage>();
        (_figure.BlocksTouches, _figure.Transform.LocalScale) = (false, new(1.7f));
        _card = Patch(120, 150, 200, 62);
        _pack = Owner.Picture("Pack", "GUI/Packs/Stand_0", 290, 262, new(210, 210));
        _pack.PreservesAspect = true;
        foreach (var (icon, x) in new[] { ("GUI/Shop/Gold_0", 420f), ("Gem", 512f), ("Key", 596f) })
        {
            var thing = Owner.Part("Goods", x, 206, 90, 110);
            thing.Icon(icon, 45, 62, 86);
            // The amount hangs on the thing itself, so hiding the thing hides both.
            _goods.Add((thing, Patch(45, 14, 84, 44, thing)));
        }
        _rosette = Owner.Picture("Rosette", "GUI/Offers/Rosette", 440, 388).Owner;
        multipleCostNumber = _rosette.Text("Times", 76, 115, 76, 38, Letters.OnSign with { Size = 34 }, Color.Hex("#7A4A08"));
        _rosette.Text("Value", 76, 90, 62, 24, Letters.OnSign with { Size = 18, SmallestSize = 11, Wraps = false }, Color.Hex("#7A4A08")).Says("OFFER_VALUE");
        _name = Owner.Ribbon(520);
        _showCardPackInfoBtn = Owner.Mark("InfoButton", "Info", 352, 164).Owner;
        _showCardPackInfoBtn.Get<Button>()!.Clicked += ShowOfferCardPack;
        _remainTimeText = Owner.Tag("Time", 112, 64, 172, 46, "Clock").Countdown();
        _remainBuyCountText = Owner.Tag("Left", 272, 64, 132, 46);
        _buy = Owner.Sign("BuyButton", Meaning.Confirm, 512, 62, 324, 84, price: true);
        _buy.Clicked += OnClickBuypackButton;
        _sign = _buy.Owner.Add<CanvasGroup>();
        originPriceText = _buy.Owner.Text("Origin", 88, 44, 110, 40, Letters.OnSign with { Size = 32 }, Letters.Chalk.Faded(0.85f));
        // Askew, so that one still reads what it would cost.
        var line = originPriceText.Owner.Part("Line", 55, 20, 74, 4);
        line.Transform.LocalAngles = new(0, 0, 16);
        line.Add<Image>().Color = Color.Hex("#EB333D");
        return this;

        // Returns the label, not the patch behind it. To hide the whole patch, RefreshUi therefore
        // has to reach for the label's Owner.Parent.
        Label Patch(float x, float y, float width, float height, SceneObject? on = null)
        {
            var patch = (on ?? Owner).Picture("Patch", "GUI/Alley/Patch", x, y, new(width, height));
            return patch.Owner.Text("Text", width / 2, height / 2 + 2, width - 48, height - 18, Letters.OnSign with { Size = 23, SmallestSize = 11, Wraps = true, LineSpacing = 0.85f }, Letters.Chalk);
        }
    }

    /// Has its pictures painted before it opens.
    public static void Order(OfferShopItem offer)
    {
        var row = offer.GetConfigData();
        // These names must match those that Make and RefreshUi load, or the wrong pictures are
        // fetched early. A Packid below 0 means no pack and gives null, which the loop skips.
        foreach (var picture in new[] { "Offers/Scene_" + row.Id, "Offers/Ants", "Offers/Rosette", "Alley/Patch", row.Packid >= 0 ? "Packs/Stand_" + row.Packid : null })
            if (picture is not null) Resources.LoadInBackground<Sprite>("GUI/" + picture);
        // An empty quantity list counts as 0 and orders no figure; a positive first quantity
        // requires a first card id as well.
        if (row.Guaranteedcardquantity.FirstOrDefault() > 0) Resources.LoadInBackground<FigureSheet>(GamePictures.Figure(row.Guaranteedcardid[0], true));
    }

    public void RefreshUi(OfferShopItem offer, bool isPlain = false)
    {
        _offerShopItem = offer;
        var (row, record) = (offer.GetConfigData(), offer.GetData());
        // Says only that something is left to buy. The end time plays no part in it.
        var isOfferVaild = !(_isSoldOut = offer.IsSoldOut);
        _name.Set(Ui.Local(isPlain ? "OFFER_SURE" : "TITLE_OFFER_" + row.Id));
        _scene.Sprite = Resources.Load<Sprite>("GUI/Offers/Scene_" + row.Id);
        _scene.Grey = _pack.Grey = isOfferVaild ? 0 : 1;
        _pack.Owner.SetActive(row.Packid >= 0 && isOfferVaild);
        _pack.Sprite = row.Packid >= 0 ? Resources.Load<Sprite>("GUI/Packs/Stand_" + row.Packid) : null;
        _showCardPackInfoBtn.SetActive(row.Packid >= 0 && isOfferVaild && !isPlain);
        // No guest is -1, because 0 passes as a card id. An empty quantity list, a quantity of 0
        // or a sold-out offer all lead there.
        var card = row.Guaranteedcardquantity.FirstOrDefault() > 0 && isOfferVaild ? row.Guaranteedcardid.FirstOrDefault() : -1;
        _guest.SetActive(card >= 0);
        _card.Owner.Parent!.SetActive(card >= 0);
        if (card >= 0)
        {
            _figure.Player.Wear(GamePictures.Figure(card, true));
            _figure.Look(-Vector2.UnitY);
            _card.Text = $"{GameSingleton.Instance.GameConfigManager.GetCardConfigData(card)?.Title} x{row.Guaranteedcardquantity[0]}";
        }
        foreach (var ((thing, text), amount) in _goods.Zip((int[])[row.Gold, row.Gem, row.Key]))
        {
            thing.SetActive(amount > 0 && isOfferVaild);
            text.Text = $"{amount:N0}";
        }
        // The cast drops the fraction: 2.5 shows x2, and 1.9 becomes 1 and hides the rosette. The
        // struck-out price below multiplies by the full factor.
        var times = (int)row.Originalcostmultiply;
        _rosette.SetActive(times > 1 && isOfferVaild);
        multipleCostNumber.Text = $"x{times}";
        // Most can be bought once: nothing to count.
        _remainBuyCountText.Owner.Parent!.SetActive(!isPlain && row.Maxbuy > 1);
        // Without the count at 272 the clock stands alone, and moves from 112 to 182 into the room
        // left free.
        var time = _remainTimeText.Owner.Parent!.RectTransform;
        time.AnchoredPosition = time.AnchoredPosition with { X = row.Maxbuy > 1 ? 112 : 182 };
        _remainBuyCountText.Text = $"{row.Maxbuy - record.buyCount}/{row.Maxbuy}";
        _remainTimeText.Owner.Parent!.SetActive(!isPlain);
        // An end that has already passed counts as zero, so neither the clock nor the ants see a
        // negative time.
        var left = new TimeSpan(Math.Max(0, record.endOfferTime - GameTime.UtcNow.Ticks));
        _remainTimeText.Begin(left, left.TotalDays >= 1 ? TimeFormat.DayAndHour : TimeFormat.HourMinuteSecond, GameSingleton.Instance.UserOfferManager.OnOfferOver);
        // Share of the offer's hours that is gone, from 0 to 1. With a Duration of 24 and 6 hours
        // left it is 0.75, which puts the ants at 790 - 187.5 = 602.5; they end at 540. The Max
        // keeps a Duration of 0 from dividing by zero.
        var passed = 1 - (float)Math.Clamp(left.TotalHours / Math.Max(1, row.Duration), 0, 1);
        ((RectTransform)_ants).AnchoredPosition = new(790 - 250 * passed, 34);
        _ants.Owner.SetActive(isOfferVaild);
        var cost = (int)row.Cost;
        _buy.ShowPrice(isOfferVaild && cost > 0);
        _sign.Alpha = isOfferVaild ? 1 : SoldOut;
        _buy.Price(ResourceType.Gem, cost);
        // The caption is empty when a price stands on the sign; otherwise it says that the offer
        // is free or already bought.
        _buy.Caption().Set(isOfferVaild ? cost > 0 ? "" : Ui.Local("TITLE_FREE") : Ui.Local("TITLE_Purchased"));
        originPriceText.Owner.SetActive(isOfferVaild && cost > 0 && row.Showoriginalcost);
        originPriceText.Text = $"{cost * row.Originalcostmultiply:N0}";
    }

    protected override void OnCreated() => Owner.Every(2.4f, Hurry);

    /// In the last hour the clock grows restless, and the ants pull harder.
    private void Hurry()
    {
        // Zero time left fails the pattern just as a full hour does, so the card keeps still once
        // the offer is over.
        if (_isSoldOut || _remainTimeText.Left is not { TotalHours: > 0 and < 1 }) return;
        _remainTimeText.Owner.Parent!.Transform.PunchAngles(new(0, 0, 7), 0.7f, 5).For(this);
        _ants.PunchPosition(new(-14, 0, 0), 0.7f, 2).For(this);
    }

    private void OnClickBuypackButton()
    {
        // The offer is asked anew, since its record can change after the last refresh set
        // _isSoldOut. This check comes first, or a free offer already taken would be requested
        // again.
        if (_offerShopItem.IsSoldOut) Toast.Tell("TITLE_Already_Purchased");
        else if (_offerShopItem.GetConfigData().Cost > 0) onClickBuyOffer(_offerShopItem);
        // Nobody thinks twice about a present.
        else _offerShopItem.BuyItem();
    }

    private void ShowOfferCardPack() => PopupManager.Instance.ShowCardPackInforV2(new() { PackId = _offerShopItem.GetConfigData().Packid, IdArena = Player.Me.Arena });
}

internal static class OfferParts
{
    /// <summary>
    /// Make follows Add at once: it needs the Owner, and RefreshUi needs the parts that Make
    /// creates.
    /// </summary>
    public static OfferItemUi Offer(this SceneObject parent, float x, float y) => parent.Part("Offer", x, y, OfferItemUi.Width, OfferItemUi.Height).Add<OfferItemUi>().Make();
}
