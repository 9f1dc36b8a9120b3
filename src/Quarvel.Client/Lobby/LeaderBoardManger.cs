using Quarvel.Client.App;
using Quarvel.Client.Social;

namespace Quarvel.Client.Lobby;

/// The board as it was last received.
public sealed class LeaderBoardLocalData
{
    public LeaderBoardDataItem?[] dataItems { get; set; } = [];
    public int userIndex { get; set; }
    public bool isDataReady { get; set; }
}

/// The list of the best players has changed.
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

    /// The best hundred, or as many as there are.
    public LeaderBoardDataItem[] GetLeaderBoardData() => [.. _leaderBoardLocalData.dataItems.OfType<LeaderBoardDataItem>().Take(numberItem)];

    public LeaderBoardDataItem GetUserLeaderBoardData()
    {
        var me = FriendManager.GetUserData();
        me.index = _leaderBoardLocalData.userIndex;
        return me;
    }

    /// Puts the player where his trophies belong by now; he heads those who have as many. False before the first list.
    public bool CalculateLocalData()
    {
        if (!_leaderBoardLocalData.isDataReady) return false;
        var (me, board) = (GetUserLeaderBoardData(), GetLeaderBoardData().ToList());
        var isOnBoard = board.RemoveAll(player => player.UserId == me.UserId) > 0;
        // A board that is not full has room for everybody.
        if (isOnBoard || board.Count < numberItem || me.Trophy >= board[^1].Trophy) board.Add(me);
        board = [.. board.OrderByDescending(player => player.Trophy).ThenBy(player => player != me).Take(numberItem)];
        for (var i = 0; i < board.Count; i++) board[i].index = i + 1;
        if (board.Contains(me)) _leaderBoardLocalData.userIndex = me.index;
        _leaderBoardLocalData.dataItems = [.. board];
        return true;
    }
}
