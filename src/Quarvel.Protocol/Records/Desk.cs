namespace Quarvel.Protocol;

/// A deck of cards with its hero.
public sealed class Desk
{
    public short DeskId { get; set; }
    public short HeroId { get; set; }
    public List<int> Datas { get; set; } = [];
    public bool Active { get; set; }

    /// The deck's cards as a JSON array; only profiles have it.
    public string CardsData { get; set; } = "";

    public override string ToString() => $"Deck Id: {DeskId}\nHeroId: {HeroId}\nCards: {string.Join(", ", Datas)} ";
}
