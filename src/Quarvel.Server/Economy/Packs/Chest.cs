namespace Quarvel.Server;

/// A won pack that waits in one of the lobby's slots.
internal sealed class Chest
{
    public int Slot { get; set; }
    public int Arena { get; set; }
    public CardPackType Pack { get; set; }

    /// Nothing until the player starts to open it.
    public DateTime? Ready { get; set; }

    /// A video has shortened the wait.
    public bool IsHurried { get; set; }
}
