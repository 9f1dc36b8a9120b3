namespace Quarvel.Client.Social;

/// <summary>Spins that the player has left.</summary>
public sealed class LuckySpinLocalData
{
    public int freeTurnAmount;
    public int freeTurnAmountWatchAds;
    public int freeRefreshWithAdsAmount;
    public DateTime nextTimeGetFreeSpin;

    public bool IsFreeTurnLeft() => freeTurnAmount > 0;
    public TimeSpan GetTimeToNextSpin() => nextTimeGetFreeSpin - DateTime.UtcNow;
}
