namespace Quarvel.Client.Lobby;

/// <summary>A season as the server describes it.</summary>
public sealed class SeasonData
{
    public int Id { get; set; }
    public long StartTime { get; set; }
    public long EndTime { get; set; }
    public string? cacheData { get; set; }
    public int seasonPhase { get; set; }
}

/// <summary>The seasons that the server told of; status 1 means that one runs.</summary>
public sealed class SeasonLocalData
{
    public Dictionary<int, SeasonData> currentSeasonDatas = [];
    public int seasonStatus = 1;
    public int currentSeasonID;
    public bool NeedCheckSeasonReward;
    public bool currentRewardStatus;
    public int lastSeasonTrophy;
}
