using Quarvel.Client.App;

namespace Quarvel.Client.Social;

/// <summary>Friends on a social network who were already told to the server.</summary>
public sealed class FriendLocalData
{
    public List<string> listFriendSocial { get; set; } = [];
}

/// <summary>Friends and requests as the server last sent them.</summary>
public sealed class FriendCacheData : BaseLocalCache
{
    public List<LeaderBoardDataItem> friendList = [];
    public List<LeaderBoardDataItem> friendRequestList = [];

    public FriendCacheData() => TimeExpired = CacheTimeExpired.Short;
}

public sealed class FriendManager : IManager
{
    private const string _friendLocalDataPath = "friends.dat";

    private readonly Bag _disposable = new();
    private FriendLocalData _friendLocalData = new();

    public FriendCacheData FriendData { get; private set; } = new();

    public void Init()
    {
        if (SaveFiles.Load<FriendLocalData>(_friendLocalDataPath) is { } saved) _friendLocalData = saved;
        else SaveFiles.Save(_friendLocalDataPath, _friendLocalData);
    }

    public void PosInit() => FriendData = new();
    public void OnDisable() => _disposable.Clear();

    public bool IsFriend(string userId) => FriendData.friendList.Exists(friend => friend.UserId == userId);

    public void ReloadCacheData(bool forceRequest)
    {
        if (forceRequest || FriendData.IsExpired()) FriendData.RequestData();
    }
}
