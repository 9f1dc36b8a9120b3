namespace Quarvel.Client.Lobby;

/// <summary>How far the player came on the trophy road.</summary>
public sealed class RoadmapLocalData
{
    public int lastTrophyMax;
    public int currentTrophyMax;

    /// <summary>The last claimed step; 0 before the first.</summary>
    public int gotRewardCheckPoint;
}
