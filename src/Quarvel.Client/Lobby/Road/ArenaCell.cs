/*
 * Shows one arena as a row of the trophy road and is used again for other arenas as the list
 * scrolls. Build makes the fixed parts once with passing pictures; SetData then sets pictures,
 * colours and places for the arena given, and calls HangCards for its cards.
 * ArenaTabScrollViewController calls SetData for each row it fills, and Open when the zip before a
 * newly reached arena has opened. Since cells are reused, whatever one arena changes must be set
 * again for the next.
 */
using Quarvel.Art.Interface;
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

/// An arena on the trophy road: the place itself, its name, and who moves in there.
public sealed class ArenaCell : ListCell
{
    private const float Middle = 409, Tall = 1280, Widest = 610;
    private const int Slices = 5, CardsInLine = 4;
    private const float ColourSeconds = 0.4f;

    private static readonly Color cardImageBlackColor = Color.Hex("#606A90");

    private readonly List<Image> _quilt = [], _ways = [];
    private readonly List<CardTile> _cards = [];
    private readonly List<SceneObject> _lines = [];
    private Image _sight = null!, _badge = null!, _plate = null!;
    private Label _name = null!, _number = null!, _news = null!;
    private SceneObject _padlock = null!, _column = null!;
    private HeroOnSquare _hero = null!;
    /// <summary>
    /// Kept with the height so that Open can fill the cell again without asking the list.
    /// </summary>
    private ArenaTabData _data = null!;
    private float _height;

    /// <summary>
    /// ArenaTabScrollViewController.Unzip finds the cell to open by this number.
    /// </summary>
    public int arenaID { get; private set; }

    /// `height`: With its share of the gaps beside the steps.
    /// `isZipped`: It is the player's already, but still closed.
    public void SetData(ArenaTabData data, float height, bool isZipped = false)
    {
        (_data, _height, arenaID) = (data, height, data.arenaID);
        var (game, current) = (GameSingleton.Instance, Player.Me.Arena);
        // A player who has just reached arena 4 counts as standing in 3 for this cell, so arena 4
        // still shows chalk, padlock and slate and no hero.
        if (isZipped) current--;
        var isOpen = current >= arenaID;
        for (var i = 0; i < Slices; i++)
        {
            // The slices share the height evenly and are placed by their middles: at 1280 each has
            // 256, with middles from 128 to 1152. The print's own ratio of slice to row stretches
            // them; x and width stay as built.
            foreach (var slice in new[] { _quilt[i].RectTransform, _ways[i].RectTransform })
                (slice.AnchoredPosition, slice.SizeDelta) = (new(slice.AnchoredPosition.X, (i + 0.5f) * height / Slices), new(slice.SizeDelta.X, height / Slices * KitPrints.RoadSlice / KitPrints.RoadRow));
            // There are four cloths for five slices, so the top one repeats the first.
            _quilt[i].Sprite = Resources.Load<Sprite>($"GUI/Kit/Quilt_{arenaID}_{i % 4}");
            _ways[i].Sprite = Resources.Load<Sprite>("GUI/Kit/Way_Straight_" + (isOpen ? "Sewn" : "Chalk"));
        }
        _sight.Sprite = Resources.Load<Sprite>("GUI/Sights/arena_" + arenaID);
        // The size is taken from the sprite, so it has to follow the new picture.
        _sight.SetNativeSize();
        _badge.Sprite = game.VisualDatabaseManager.GetArenaSIcon(arenaID);
        _plate.Sprite = Resources.Load<Sprite>("GUI/Kit/Nameplate_" + (arenaID == current ? "Gold" : isOpen ? "Violet" : "Slate"));
        _name.Color = arenaID == current ? Letters.Ink : Letters.Chalk;
        _name.Text = game.GameConfigManager.GetArenaName(arenaID);
        _number.Text = $"{arenaID}";
        _padlock.SetActive(!isOpen);
        _hero.Owner.SetActive(arenaID == current);
        if (arenaID == current) _hero.Show(LobbyEntrance.Hero);
        HangCards(game.GameConfigManager.cardConfigValueSearchHelper.GetListCardCanUnlockAtArena(arenaID), isOpen);
        _sight.Color = isOpen ? Color.White : cardImageBlackColor;
    }

    /// The colours come back.
    public void Open()
    {
        // Without isZipped the arena now counts as reached. SetData also paints the sight white,
        // so the dark colour is put back for the fade to start from.
        SetData(_data, _height);
        _sight.Color = cardImageBlackColor;
        _sight.ColorTo(Color.White, ColourSeconds).For(this);
        for (var i = 0; i < _cards.Count; i++) _cards[i].Transform.PunchScale(new(0.1f), 0.3f, 2).Delayed(i * 0.04f).For(this);
    }

    /// <summary>
    /// A cell that leaves the list must not go on fading or punching under its next arena. SetData
    /// sets colour and card sizes afresh.
    /// </summary>
    protected override void OnDisabled() => Tweens.Kill(this);

    /// Heroes first, then everybody else, the rarest last. More than a line holds hang smaller, in two lines.
    private void HangCards(List<CardConfigData> cards, bool isOpen)
    {
        // False sorts before true, which brings the heroes to the front. Springs and castles are
        // not shown.
        var shown = cards.Where(card => card.TROOPTYPE is not (TroopType.ManaSpring or TroopType.Castle)).OrderBy(card => card.TROOPTYPE != TroopType.Hero).ThenBy(card => card.RARITY).ToList();
        var heroes = shown.Count(card => card.TROOPTYPE == TroopType.Hero);
        // A whole company of heroes has a line of its own.
        var first = Math.Min(shown.Count, heroes > CardsInLine ? heroes : Math.Max(CardsInLine, (shown.Count + 1) / 2));
        // Up to 4 cards make one line, 7 are split into 4 and 3, and 9 into 5 and 4. With 6 heroes
        // among 8 cards the heroes fill the first line and 2 cards follow.
        var lines = shown.Count > first ? 2 : 1;
        _news.Says(isOpen ? "ROAD_CARDS_OPEN" : "ROAD_CARDS_CLOSED");
        // The fuller line decides, at 152 a card: 4 cards fit at full size, while 6 in a line
        // shrink to about 0.67. Without cards the float division gives infinity, and the minimum
        // is 1.
        var size = Math.Min(lines > 1 ? 0.72f : 1, Widest / Math.Max(first, shown.Count - first) / 152);
        for (var i = 0; i < _lines.Count; i++) _lines[i].SetActive(i < lines);
        while (_cards.Count < shown.Count) _cards.Add(Peg(_column.CardTile("Card", 0, 0)));
        // Tiles are only ever added, so those beyond this arena's cards are hidden and wait for a
        // longer list.
        for (var i = 0; i < _cards.Count; i++)
        {
            var card = _cards[i];
            card.Owner.SetActive(i < shown.Count);
            if (i >= shown.Count) continue;
            var (line, place, inThis) = i < first ? (0, i, first) : (1, i - first, shown.Count - first);
            var top = 400 - line * 196;
            if (place == 0) _lines[line].RectTransform.AnchoredPosition = new(Middle, top);
            card.Transform.LocalScale = new(size);
            // The line is centred on Middle: 4 cards at full size stand at 181, 333, 485 and 637.
            // The height hangs from the line and shrinks with the card.
            card.RectTransform.AnchoredPosition = new(Middle + (place - (inThis - 1) / 2f) * 152 * size, top - 104 * size);
            card.Show(shown[i].Id);
            card.IsGrey = !isOpen;
        }
    }

    private static CardTile Peg(CardTile card)
    {
        card.Owner.Add<GameButtonSound>();
        // The id is read at the press, so a tile used again opens the card it shows now.
        card.Owner.Add<Button>().Clicked += () => PopupManager.Instance.ShowCardInfo(new(card.CardId));
        foreach (var x in new[] { 44, 96 }) card.Owner.Picture("Peg", "GUI/Kit/Peg", x, 200);
        return card;
    }

    public static SceneObject Build()
    {
        var row = SceneObject.Rect("Arena");
        var cell = row.Add<ArenaCell>();
        var column = cell._column = row.RoadColumn(Tall);
        // The heights of 0 are only for now; SetData spreads the slices once it knows the row's
        // height.
        for (var i = 0; i < Slices; i++)
        {
            cell._quilt.Add(column.Picture("Cloth", "GUI/Kit/Quilt_1_0", 360, 0));
            cell._ways.Add(column.Picture("Way", "GUI/Kit/Way_Straight_Chalk", Middle, 0));
        }
        cell._sight = column.Picture("Sight", "GUI/Sights/arena_1", Middle, 830);
        cell._sight.Transform.LocalScale = new(0.85f);
        cell._hero = HeroOnSquare.Build(column, Middle, 644, 1.7f);
        cell._plate = column.Picture("Sign", "GUI/Kit/Nameplate_Violet", Middle + 20, 520);
        cell._name = column.Text("Name", Middle + 44, 522, 330, 64, Letters.OnSign with { Size = 38 });
        cell._badge = column.Picture("Badge", "GUI/ArenaBadges/badge_arena_1", Middle - 216, 526, new(132, 132));
        cell._number = column.Badge("Number", Middle - 216, 474, "Slate");
        cell._padlock = column.Icon("Padlock", Middle + 226, 520, 80).Owner;
        cell._news = column.Tag("News", Middle, 452, 380, 36);
        // Two lines are as many as HangCards ever uses. The cards themselves are made there, when
        // first needed.
        for (var i = 0; i < 2; i++)
        {
            var line = column.Part("Line", Middle, 400, Widest + 20, 4).Add<Image>();
            (line.Color, line.BlocksTouches) = (Color.Hex("#6B4A35"), false);
            cell._lines.Add(line.Owner);
        }
        return row;
    }
}

internal static class RoadParts
{
    /// The road keeps its width in the middle of wide windows. Parts that reach beyond are cut off by the rows above.
    public static SceneObject RoadColumn(this SceneObject row, float height)
    {
        var column = row.With(SceneObject.Rect("Column"));
        // At a width of 720 the middle is 360, where ArenaCell lays its cloth; its way and signs
        // keep to Middle, further right.
        column.RectTransform.At(0.5f, 0).Sized(720, height);
        return column;
    }
}
