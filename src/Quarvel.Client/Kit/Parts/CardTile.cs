using Quarvel.Art.Interface;
using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

public static partial class Ui
{
    /// <summary>A card as players know it, empty until <see cref="CardTile.Show"/>. At size 1 it is 140 wide and 176 high.</summary>
    public static CardTile CardTile(this SceneObject parent, string name, float x, float y, float size = 1) =>
        parent.Part(name, x, y, 140 * size, 176 * size).Add<CardTile>().Make(size);
}

/// <summary>A portrait in the frame of its rarity, with cost and level.</summary>
public sealed class CardTile : Component
{
    private Label _cost = null!, _level = null!;

    public SetCardUIBlock Card { get; private set; } = null!;
    public int CardId { get; private set; }

    internal CardTile Make(float size)
    {
        var (x, y) = (70 * size, 88 * size);
        var portrait = Owner.Picture("Portrait", "", x, y, new(128 * size, 164 * size));
        var frame = Owner.Picture("Frame", "", x, y, new((140 + 2 * Prints.FrameMargin) * size, (196 + 2 * Prints.FrameMargin) * size));
        frame.BlocksTouches = true;
        Card = Owner.Add<SetCardUIBlock>();
        Card.setCardAvatarBlock = portrait.Owner.Add<SetCardAvatarBlock>();
        Card.setCardAvatarBlock.setImageBlock = portrait.Block();
        Card.setCardFrameBlock = frame.Owner.Add<SetCardFrameBlock>();
        Card.setCardFrameBlock.setImageBlock = frame.Block();
        // Numbers stay readable on small cards.
        var legible = size * Math.Clamp(0.7f / size, 1, 1.5f);
        var lamp = Owner.Icon("Mana", 17 * size, 158 * size, 58 * legible);
        _cost = lamp.Owner.Text("Cost", 29 * legible, 26 * legible, 40 * legible, 40 * legible, Letters.OverPictures with { Size = 29 * legible, Wraps = false }, Color.White);
        _level = Owner.Tag("Level", x, 16 * size, MathF.Round(52 * legible), MathF.Round(27 * legible), tone: "Cream");
        return this;
    }

    /// <param name="level">0 for a card whose level doesn't matter.</param>
    public void Show(int cardID, int level = 0)
    {
        if (GameSingleton.Instance.GameConfigManager.GetCardConfigData(cardID) is not { } card) return;
        CardId = cardID;
        Card.Init(cardID, card.RARITY, card.Name);
        _cost.Text = $"{card.Manacost}";
        _cost.Owner.Parent!.SetActive(card.Manacost > 0);
        _level.Text = $"{level}";
        _level.Owner.Parent!.SetActive(level > 0);
    }
}
