namespace Quarvel.Engine;

/// Small pictures that texts name by number. Which number means what is a matter of the text: a price and a player's trophies count differently.
public sealed class SpriteSet(Func<int, Sprite?> find)
{
    /// For texts whose style names none.
    public static SpriteSet? Default { get; set; }

    internal Sprite? this[int number] => find(number);
}
