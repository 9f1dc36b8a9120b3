using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Rarity = Quarvel.Simulation.Rarity;

namespace Quarvel.Client.Kit;

/// A card: who it is in the frame of its rarity, and what the player has of it.
public sealed class CardTile : Component
{
    private static readonly Color Grey = Color.Hex("#636363"), Shade = Color.Hex("#35616C");

    private SceneObject _face = null!, _missing = null!, _closed = null!, _new = null!;
    private Image _portrait = null!, _frame = null!;
    private SceneObject? _palm, _thumb, _handkerchief;
    private Gleam? _gleam;
    private Label _cost = null!;
    private Rarity _rarity;

    public int CardId { get; private set; }

    /// What the tile is made of, for screens that fill a part themselves.
    public SetCardUIBlock Card { get; private set; } = null!;
    public SceneObject Cost => _cost.Owner.Parent!;
    public SceneObject Name => Card.setCardNameBlock!.Owner;
    public LevelPlate Level { get; private set; } = null!;
    public CopiesBar Copies { get; private set; } = null!;
    
    /// What the card hangs on; missing ones don't.
    internal SceneObject? String { get; set; }

    /// The portrait loses its colours; the frame keeps them.
    public bool IsGrey { set => _portrait.Color = value ? Grey : Color.White; }

    /// It is hot from the lamp: an oven mitten holds it.
    public bool IsHeld
    {
        set
        {
            if (value) (_palm, _thumb) = (_palm ?? Glove("Palm", true), _thumb ?? Glove("Thumb", false));
            _palm?.SetActive(value);
            _thumb?.SetActive(value);
            _face.Transform.LocalAngles = new Vector3(0, 0, value ? 6 : 0);
        }
    }

    /// Whoever would have to go waves a white handkerchief.
    public bool IsLeaving
    {
        set
        {
            if (value) _handkerchief ??= Wave();
            _handkerchief?.SetActive(value);
        }
    }

    internal CardTile Make(float size)
    {
        _face = Owner.Part("Face", Tile.Width * size / 2, Tile.Height * size / 2, Tile.Width, Tile.Height);
        _face.Transform.LocalScale = new(size);
        _face.SetActive(false);
        _frame = _face.Picture("Frame", "", Tile.Width / 2, Tile.Height / 2);
        (_frame.BlocksTouches, _frame.Carries) = (true, true);
        _portrait = _face.Picture("Portrait", "", Tile.Width / 2, 101, new(118, 184));
        var name = _face.Text("Name", 70, 43, 116, 50, Letters.OverPictures with { Size = 20, SmallestSize = 11, Outline = 2.4f, LineSpacing = 0.86f });

        Card = Owner.Add<SetCardUIBlock>();
        Card.setCardAvatarBlock = _portrait.Owner.Add<SetCardAvatarBlock>();
        Card.setCardAvatarBlock.setImageBlock = _portrait.Block();
        Card.setCardFrameBlock = _frame.Owner.Add<SetCardFrameBlock>();
        Card.setCardFrameBlock.setImageBlock = _frame.Block();
        Card.setCardNameBlock = name.Owner.Add<SetCardNameBlock>();
        Card.setCardNameBlock.setTextBlock = name.Block();

        // Numbers stay readable on small cards.
        var legible = Math.Clamp(0.7f / size, 1, 1.5f);
        var lamp = _face.Icon("Mana", 17, 178, 60 * legible);
        _cost = lamp.Owner.Text("Cost", 30 * legible, 27 * legible, 44 * legible, 42 * legible, Letters.OverPictures with { Size = 28 * legible, Wraps = false }, Color.White);
        Level = _face.LevelPlate("Level", 70, 3, legible);
        Copies = _face.Copies("Copies", 70, -32, 140);

        _missing = _face.Text("Missing", 70, -24, 156, 30, Letters.OnSign with { Size = 21 }, Letters.Chalk.Faded(0.86f)).Says("TITLE_CARD_MISSING").Owner;
        _closed = _face.Part("Closed", 70, 98, Tile.Width, Tile.Height);
        _closed.Icon("Padlock", 124, 178, 46);
        _closed.Piece("Slip", "Tag_Slip_50", 70, -27, 144, 50).BlocksTouches = false;
        _closed.Text("Arena", 72, -27, 124, 48, Letters.OnPaper with { Size = 20, SmallestSize = 11, LineSpacing = 0.9f }, Letters.Faint);
        var flag = _face.Piece("New", "New", 98, 190, 84, 32);
        flag.BlocksTouches = false;
        _new = flag.Owner.Parent!;
        _new.Transform.LocalAngles = new Vector3(0, 0, -9);
        _new.Text("Text", 38, 16, 64, 30, Letters.OnSign with { Size = 20 }).Says("TITLE_CARD_NEW");
        return this;
    }

    /// Any card, whoever owns it.
    /// `level`: 0 where it doesn't matter.
    public void Show(int card, int level = 0)
    {
        if (!Begin(card)) return;
        Dress(isFound: true);
        Level.Owner.SetActive(level > 0);
        if (level > 0) Level.Show(level, _rarity == Rarity.Hero);
        Copies.Owner.SetActive(false);
        _new.SetActive(false);
    }

    /// A card as its player has it: owned, new, still missing, or in an arena that is closed.
    public void Show(CardHolding holding)
    {
        Show(holding.Card, holding.Level);
        if (CardId != holding.Card) return;
        _new.SetActive(holding.IsNew);
        if (holding.Level == 0)
        {
            Dress(isFound: false);
            _missing.SetActive(holding.OpensAt is null);
            _closed.SetActive(holding.OpensAt is not null);
            _closed.Find("Arena")!.Get<Label>()!.Text = $"{Ui.Local("TITLE_UNLOCK_AT")}\n<color=#17673F>{holding.OpensAt}</color>";
            return;
        }
        Copies.Owner.SetActive(holding.Needed > 0 || Level.IsHighest);
        Copies.Show(holding);
    }

    /// Light runs over the brass of legendary cards.
    public void Shine()
    {
        if (_rarity != Rarity.Legendary || !Cost.ActiveSelf) return;
        _gleam ??= _face.Gleam(Tile.Width / 2, 104, 118, 170);
        _gleam.Shine();
    }

    /// Only what the felt or the wall remembers of it.
    public void ShowShape(int card)
    {
        Show(new CardHolding(card));
        _missing.SetActive(false);
    }

    private bool Begin(int cardID)
    {
        if (GameSingleton.Instance.GameConfigManager.GetCardConfigData(cardID) is not { } card) return false;
        (CardId, _rarity) = (cardID, card.RARITY);
        _face.SetActive(true);
        Card.Init(cardID, card.RARITY, card.Title);
        _cost.Text = $"{card.Manacost}";
        _frame.SetNativeSize();
        return true;
    }

    /// Of a missing card the wall remembers the shape: a chalk line and a shadow.
    private void Dress(bool isFound)
    {
        String?.SetActive(isFound);
        Cost.SetActive(isFound && _cost.Text != "0");
        if (!isFound) _frame.Sprite = Resources.Load<Sprite>("GUI/CardFrames/Missing_" + _rarity);
        _portrait.Color = isFound ? Color.White : Shade;
        _missing.SetActive(false);
        _closed.SetActive(false);
    }

    private SceneObject Glove(string part, bool isBehind)
    {
        var glove = _face.Piece(part, part, 100, 0, 84, 110);
        glove.BlocksTouches = false;
        var hand = glove.Owner.Parent!;
        if (!isBehind) return hand;
        var glow = hand.Picture("Glow", "GUI/Kit/Glow", 12, 153, new(300, 340));
        glow.Color = Color.Hex("#22D3C4").Faded(0.75f);
        glow.Owner.MoveToBack();
        hand.MoveToBack();
        return hand;
    }

    private SceneObject Wave()
    {
        var cloth = _face.Icon("Retreat", 134, 190, 70).Owner;
        cloth.Transform.LocalAngles = new Vector3(0, 0, 10);
        return cloth;
    }
}
