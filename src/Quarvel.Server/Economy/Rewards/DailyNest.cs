namespace Quarvel.Server;

/// A reward for each day, in as many steps as the sheet has rows. Who stays away loses no step: the next one opens the day after a claim.
internal sealed class DailyNest
{
    public int Claimed { get; set; }
    public DateTime LastClaim { get; set; }

    public bool IsOpen(DateTime now) => now.Date > LastClaim.Date;

    public void Claim(DateTime now) => (Claimed, LastClaim) = (Claimed + 1, now);

    /// Counted from 0.
    public int Today(DateTime now, int days) => (IsOpen(now) ? Claimed : Claimed - 1) % days;
}
