using Quarvel.Art.Interface;
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

public static partial class Ui
{
    private const float Below = 48;

    /// A card as players know it, empty until it is shown. At size 1 it is 140 wide and 196 high; its copies hang 48 below.
    public static CardTile CardTile(this SceneObject parent, string name, float x, float y, float size = 1) =>
        parent.Part(name, x, y, Tile.Width * size, Tile.Height * size).Add<CardTile>().Make(size);

    /// A cell for a list of cards, four in a row of 260: a card to press, with its copies. It hangs on a string.
    public static CardTile CardCell()
    {
        var cell = SceneObject.Rect("Card");
        cell.RectTransform.Sized(Tile.Width, 244);
        var rope = cell.Piece("String", "String", 70, 246, 4, 28);
        rope.BlocksTouches = false;
        var tile = cell.CardTile("Tile", 70, 146);
        tile.String = rope.Owner.Parent;
        tile.Press();
        return tile;
    }

    /// A button that fills the card and what hangs below it. It gives way a little, as all that is held by one string.
    public static Button Press(this CardTile tile)
    {
        var wide = tile.Owner.RectTransform.SizeDelta.X;
        var foot = Below * wide / Tile.Width;
        tile.Owner.Part("Foot", wide / 2, -foot / 2, wide, foot).TouchArea();
        var button = tile.Owner.Add<Button>();
        tile.Owner.Add<GameButtonFXPunch>().hoverScale = new(0.96f);
        tile.Owner.Add<GameButtonSound>();
        return button;
    }

    /// Copies towards the next level, wherever a card is shown without its tile. Place is the middle of the whole.
    public static CopiesBar Copies(this SceneObject parent, string name, float x, float y, float width, float height = 28) =>
        parent.Part(name, x, y, width, height).Add<CopiesBar>().Make(width, height);

    /// The place of a card in the tool case; lit, a card may be dropped there.
    public static CardBed CardBed(this SceneObject parent, string name, float x, float y, float width = 186, float height = 270) =>
        parent.Part(name, x, y, width, height).Add<CardBed>().Make();

    /// A house number for cards: their level, on paper, on gold for the highest, at night for heroes.
    public static LevelPlate LevelPlate(this SceneObject parent, string name, float x, float y, float size = 1) =>
        parent.Part(name, x, y, 66 * size, 30 * size).Add<LevelPlate>().Make(size);
}
