namespace Quarvel.Client.Lobby;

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
