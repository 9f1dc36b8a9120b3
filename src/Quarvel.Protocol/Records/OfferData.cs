namespace Quarvel.Protocol;

/// An offer that was made to the player; its times are ticks in universal time.
public sealed class OfferData
{
    public int offerId { get; set; }
    public long showOfferTime { get; set; }
    public long endOfferTime { get; set; }
    public int buyCount { get; set; }
    public bool DoNotShowToDay { get; set; }
}
