using System.Numerics;

namespace Quarvel.Client.Kit;

/// How the game writes. Every text may be much longer in another language: it shrinks before it breaks out.
public static class Letters
{
    public static readonly Color Ink = Color.Hex("#4A2F2C"), Chalk = Color.Hex("#FFF6E2"), Faint = Color.Hex("#8A6B52"), Good = Color.Hex("#1F8049"), Bad = Color.Hex("#C9302F");

    /// Small pictures in texts, by the number behind "sprite=". Prices are what any text shows that doesn't say otherwise.
    public static readonly SpriteSet Prices = Icons((0, "Coin"), (1, "Gem"), (2, "Trophy"), (3, "Key"), (6, "Mana"));

    /// For trophies, profiles and ranks.
    public static readonly SpriteSet Trophies = Icons((0, "Coin"), (1, "Trophy"), (6, "Mana"));

    /// Sentences on paper.
    public static readonly TextStyle OnPaper = new() { Size = 27, SmallestSize = 15 };

    /// A word or two on a button, a tag or a plate.
    public static readonly TextStyle OnSign = new() { Size = 30, SmallestSize = 12, Wraps = false };

    /// Titles on ribbons.
    public static readonly TextStyle OnCloth = OnSign with { Size = 32, Align = TextAlign.Left, Shadow = new Vector2(0, -2), ShadowColor = Color.Black.Faded(0.35f) };

    /// Anything over a picture or the street.
    public static readonly TextStyle OverPictures = new() { Size = 28, SmallestSize = 13, Outline = 3, OutlineColor = Color.Hex("#2B1B2E") };

    private static SpriteSet Icons(params (int Number, string Icon)[] icons) =>
        new(number => icons.FirstOrDefault(known => known.Number == number).Icon is { } icon ? Resources.Load<Sprite>("GUI/Icons/" + icon) : null);
}
