using Quarvel.Client.App;

namespace Quarvel.Client.Lobby;

/// <summary>The board as it was last received.</summary>
public sealed class LeaderBoardLocalData
{
    public LeaderBoardDataItem?[] dataItems { get; set; } = [];
    public int userIndex { get; set; }
    public bool isDataReady { get; set; }
}

/// <summary>The list of the best players has changed.</summary>
public sealed class LeaderBoardDataChangedEvent;

public sealed class LeaderBoardManger : IManager
{
    private const int numberItem = 100;
    private const string localfile_name = "Lb.dat";

    private LeaderBoardLocalData _leaderBoardLocalData = new();

    public void Init() => _leaderBoardLocalData = SaveFiles.Load<LeaderBoardLocalData>(localfile_name) ?? new() { dataItems = new LeaderBoardDataItem?[numberItem] };
    public void PosInit() { }
    public void OnDisable() { }

    public void OnGetDataFromServer(int userRank, LeaderBoardDataItem[] leaderBoardDataItems)
    {
        LogMessage.Log("Leader Board OnGetDataFromServer: ");
        _leaderBoardLocalData = new() { dataItems = leaderBoardDataItems, userIndex = userRank, isDataReady = true };
        SaveFiles.Save(localfile_name, _leaderBoardLocalData);
        MessageBus.Publish(new LeaderBoardDataChangedEvent());
    }
}
