namespace Quarvel.Protocol;

public enum StateChest
{
    Waiting,
    CountDown,
    Ready,
}

/// A pack that waits in a slot of the lobby.
public sealed class SlotData
{
    public int Slot { get; set; }
    public int IdArena { get; set; }
    public int PackId { get; set; }
    public StateChest State { get; set; }
    public int SecondsTimeRemaining { get; set; }
    public int TimeToOpenInSec { get; set; }
}
