/*
 * Fills a panel from a pack's config row: gold, number of cards, and up to four guaranteed
 * rarities. Make builds all the objects and has to run before anything else; InitData then shows,
 * hides and moves them for one pack and arena. Each promised rarity goes to a
 * CardPackQuantityItem, which arranges itself by the width it is given. Fit belongs after
 * InitData, because it learns from the "at least" title whether any rarity is promised, and it
 * resizes the surrounding panel accordingly.
 */
using System.Numerics;
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Rarity = Quarvel.Simulation.Rarity;

namespace Quarvel.Client.Shop;

/// The packing list: what a pack of this arena holds at least.
public sealed class CardPackInforUi : Component
{
    public const float Height = 520;
    private const float Promises = 250;
    private const int MostKinds = 4;

    private Image packVisual = null!;
    private PackGlitter _glitter = null!;
    private SceneObject goldTextObj = null!, cardTextObj = null!, titleContainAtleast = null!;
    private Label goldText = null!, totalCardText = null!;
    private readonly List<CardPackQuantityItem> _items = [];
    private bool _isShort;

    internal CardPackInforUi Make()
    {
        // The width is read here and again in InitData, so the panel needs its size before Make.
        // The kinds all start in the middle; InitData spreads them.
        var wide = RectTransform.SizeDelta.X;
        Owner.Picture("Glow", "GUI/Kit/Glow", 152, 370, new(330, 300)).Color = Color.Hex("#FFE0A0");
        packVisual = Owner.Picture("Pack", "GUI/Packs/Stand_0", 152, 272 + 118, new(250, 250));
        _glitter = PackGlitter.Build(Owner, 152, 390, 250);
        (goldTextObj, goldText) = Line("Gold", "Coin", 446, "TITLE_AND_MORE");
        (cardTextObj, totalCardText) = Line("Cards", "Cards", 342, "TITLE_CARDS");
        titleContainAtleast = Owner.Text("AtLeast", 130, 234, 260, 34, Letters.OnPaper with { Size = 26, Align = TextAlign.Left, Wraps = false }, Letters.Ink).Says("TITLE_AT_LEAST").Owner;
        for (var i = 0; i < MostKinds; i++) _items.Add(Owner.Part("Kind", wide / 2, 108, 200, 206).Add<CardPackQuantityItem>().Make());
        return this;

        (SceneObject, Label) Line(string name, string icon, float y, string below)
        {
            var line = Owner.Part(name, 448, y, 260, 90);
            line.Icon(icon, 44, 45, 78);
            line.Text("Below", 178, 22, 160, 28, Letters.OnPaper with { Size = 22, Align = TextAlign.Left, Wraps = false }, Letters.Faint).Says(below);
            return (line, line.Text("Value", 178, 60, 160, 50, Letters.OnPaper with { Size = 40, Align = TextAlign.Left, Wraps = false }, Letters.Ink));
        }
    }

    /// A pack that promises nothing has a short list: the panel ends earlier, and what lies below moves up.
    internal void Fit(SceneObject panel, SceneObject below)
    {
        // _isShort remembers which height the panel has now, so repeated calls with the same
        // answer change nothing and the 250 units are never taken off twice in a row. With by =
        // -250 the panel shrinks and subtracting by lifts what lies below by 250.
        if (_isShort == !titleContainAtleast.ActiveSelf) return;
        _isShort = !_isShort;
        var by = _isShort ? -Promises : Promises;
        panel.GrowPanel(by);
        below.RectTransform.AnchoredPosition -= new Vector2(0, by);
    }

    public void InitData(CardPackType cardPackType, int arena)
    {
        packVisual.Sprite = Resources.Load<Sprite>($"GUI/Packs/Stand_{(int)cardPackType}");
        _glitter.Show(cardPackType);
        // Whoever reads the list may open it soon.
        Resources.LoadInBackground<FigureSheet>(GamePictures.Pack(cardPackType));
        // Arena 0 reads the row of arena 1. Without a row the picture and glitter have already
        // changed, while numbers and kinds stay as they were.
        if (GameSingleton.Instance.GameConfigManager.GetCardPackConfigData(cardPackType, Math.Max(1, arena)) is not { } row) return;
        // The first number of the range is the promised minimum; an empty range gives 0, which
        // hides the whole line.
        var gold = row.Goldrange.FirstOrDefault();
        goldTextObj.SetActive(gold > 0);
        goldText.Text = $"{gold:N0}";
        cardTextObj.SetActive(row.Totalcards > 0);
        totalCardText.Text = $"x{row.Totalcards}";
        (Rarity Rarity, int Count)[] kinds = [.. new[] { (Rarity.Rare, row.Guaranteedrare), (Rarity.Epic, row.Guaranteedepic), (Rarity.Hero, row.Guaranteedhero), (Rarity.Legendary, row.Guaranteedlegend) }.Where(kind => kind.Item2 > 0)];
        titleContainAtleast.SetActive(kinds.Length > 0);
        // Each kind gets an equal share of the width, at most 300, and the row is centred. On a
        // panel 660 wide, two kinds have a step of 330, capped to 300: centres 180 and 480, width
        // 290. Four kinds have a step of 165: centres 82.5, 247.5, 412.5 and 577.5, width 155.
        // Math.Max avoids dividing by zero kinds.
        var (wide, step) = (RectTransform.SizeDelta.X, RectTransform.SizeDelta.X / Math.Max(1, kinds.Length));
        for (var i = 0; i < _items.Count; i++)
        {
            _items[i].Owner.SetActive(i < kinds.Length);
            if (i >= kinds.Length) continue;
            _items[i].RectTransform.AnchoredPosition = new(wide / 2 + (i - (kinds.Length - 1) / 2f) * Math.Min(step, 300), 108);
            _items[i].Init(kinds[i].Rarity, kinds[i].Count, Math.Min(step, 300) - 10);
        }
    }
}

/// So many cards of a rarity. Where there are many kinds they stand closer.
public sealed class CardPackQuantityItem : Component
{
    private Image _back = null!;
    private Label _title = null!, _value = null!;

    internal CardPackQuantityItem Make()
    {
        Owner.Face("Row").BlocksTouches = false;
        _back = Owner.Picture("Back", "GUI/Alley/Back_Rare", 0, 103);
        _value = Owner.Text("Value", 0, 120, 110, 56, Letters.OnPaper with { Size = 44, Wraps = false }, Letters.Ink);
        _title = Owner.Text("Title", 0, 72, 120, 34, Letters.OnPaper with { Size = 24, SmallestSize = 12, Wraps = false });
        return this;
    }

    public void Init(Rarity rarity, int value, float width)
    {
        // Above 200 the picture stands left and the texts right of it; otherwise the picture
        // shrinks and the texts go below it. The 290 of two kinds is wide, the 155 of four is not.
        var isWide = width > 200;
        RectTransform.SizeDelta = new(width, 206);
        _back.Sprite = Resources.Load<Sprite>("GUI/Alley/Back_" + rarity);
        _back.Transform.LocalScale = new(isWide ? 0.86f : 0.6f);
        _back.RectTransform.AnchoredPosition = isWide ? new(82, 103) : new(width / 2, 134);
        _value.RectTransform.AnchoredPosition = isWide ? new(width - 66, 118) : new(width / 2, 50);
        _title.RectTransform.AnchoredPosition = isWide ? new(width - 66, 72) : new(width / 2, 20);
        _value.Text = $"x{value}";
        _title.Text = Ui.Local("TITLE_RARITY_" + rarity);
        // Hero has no arm of its own and takes the last colour, as would any rarity not listed.
        _title.Color = Color.Hex(rarity switch { Rarity.Rare => "#1F8049", Rarity.Epic => "#7C46B0", Rarity.Legendary => "#B87410", _ => "#0F8F86" });
    }
}
