namespace Quarvel.Server;

/// A pack that waits in one of the lobby's slots. Only developers get one.
internal sealed class Chest
{
    public int Slot { get; set; }
    public int Arena { get; set; }
    public CardPackType Pack { get; set; }

    /// Nothing until the player starts to open it.
    public DateTime? Ready { get; set; }
}
