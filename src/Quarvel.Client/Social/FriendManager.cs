/*
 * Keeps the friends and friend requests that the server sent, and turns the player's wishes about
 * them into messages. FriendCacheData holds both lists and publishes the request for fresh ones;
 * the OnGet methods replace a list and announce it with FriendEvent_OnGetNewData. Init loads the
 * saved social ids, and PosInit starts an empty cache and listens for the login, which sets off
 * the search for social friends. OnDisable ends that subscription.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Platform;

namespace Quarvel.Client.Social;

/// Friends on a social network who were already told to the server.
public sealed class FriendLocalData
{
    public List<string> listFriendSocial { get; set; } = [];
}

/// Friends and requests as the server last sent them.
public sealed class FriendCacheData : BaseLocalCache
{
    public List<LeaderBoardDataItem> friendList = [];
    public List<LeaderBoardDataItem> friendRequestList = [];

    public FriendCacheData() => TimeExpired = CacheTimeExpired.Short;

    public override void RequestData()
    {
        // The time is taken when asking, not when the answer arrives.
        lastTimeGetData = (float)Time.UnscaledNow;
        MessageBus.Publish(new RequestFriendLists());
    }
}

public sealed class FriendManager : IManager
{
    private const string _friendLocalDataPath = "friends.dat";

    private readonly Bag _disposable = new();
    private FriendLocalData _friendLocalData = new();

    private readonly List<string> _saidYes = [];

    public FriendCacheData FriendData { get; private set; } = new();

    public void Init()
    {
        // On the first run an empty file is written at once.
        if (SaveFiles.Load<FriendLocalData>(_friendLocalDataPath) is { } saved) _friendLocalData = saved;
        else SaveFiles.Save(_friendLocalDataPath, _friendLocalData);
    }

    public void PosInit()
    {
        // Drops the lists held so far; whoever kept the old FriendData object would no longer see
        // news.
        FriendData = new();
        MessageBus.Subscribe<ServerStatusDataTrigger>(status =>
        {
            if (status.eventCode == EventCode.UserLoggedIn) GetSocialFriend();
        }).AddTo(_disposable);
    }

    public void OnDisable() => _disposable.Clear();

    /// The player among his friends, by trophies; he comes before those who have as many.
    public List<LeaderBoardDataItem> FriendList
    {
        get
        {
            // The sort is stable and the player is put in front of it, which is why he wins a tie:
            // with 500 trophies he stands above a friend with 500.
            List<LeaderBoardDataItem> sorted = [.. FriendData.friendList.Prepend(GetUserData()).OrderByDescending(player => player.Trophy)];
            // Ranks start at 1. They are written into the cached friend objects themselves, and
            // again on each read.
            for (var i = 0; i < sorted.Count; i++) sorted[i].index = i + 1;
            return sorted;
        }
    }

    public bool IsFriend(string userId) => Find(userId) is not null;
    public bool IsWaitingResponse(string userId) => FriendData.friendRequestList.Exists(player => player.UserId == userId);

    /// The player as his friends see him.
    public static LeaderBoardDataItem GetUserData()
    {
        var me = Player.Me;
        return new()
        {
            Name = me.username ?? "", Level = me.GetCurrentLevel().level, Arena = me.arenaData?.currentArena ?? 0, Trophy = me.trophy, UserId = Player.Account.UserId,
            Country = me.countryCode ?? "", AvatarId = me.playerAvatarData?.avatarIndex ?? 0, SocialId = Player.Account.SocialId,
        };
    }

    /// <summary>
    /// Somebody who is not in the friend list gives Presence.None, which Duel treats as not to be
    /// asked.
    /// </summary>
    public Presence GetFriendOnlineStatus(string playerId) => Find(playerId)?.Presence ?? Presence.None;

    public void ReloadCacheData(bool forceRequest)
    {
        // A forced reload asks the server even while the lists are fresh.
        if (forceRequest || FriendData.IsExpired()) FriendData.RequestData();
    }

    public void OnGetFriendListFromServer(LeaderBoardDataItem[] friends)
    {
        // The list is replaced as a whole, so friends missing from the answer are gone.
        FriendData.friendList = [.. friends];
        MessageBus.Publish(new FriendEvent_OnGetNewData());
    }

    public void OnGetFriendRequestListFromServer(LeaderBoardDataItem[] players)
    {
        FriendData.friendRequestList = [.. players];
        MessageBus.Publish(new FriendEvent_OnGetNewData());
    }

    public void UpdateFriendStatus(string userId, int status)
    {
        // An unknown user changes nothing, yet the event still goes out.
        if (Find(userId) is { } friend) friend.Status = status;
        MessageBus.Publish(new FriendEvent_OnGetNewData());
    }

    public void SendFriendRequest(string? userId, AddFriendLocation foundAt)
    {
        // Reported before the checks, so attempts with an empty id or with a present friend are
        // counted too.
        Report.Send(GameAnalyticsEvent.social_add_friend, Report.Text(GameAnalyticsParameterName.location, foundAt), Report.GameStage);
        if (string.IsNullOrEmpty(userId)) return;
        ReloadCacheData(false);
        if (IsFriend(userId))
        {
            Toast.Tell("TITLE_TWO_PLAYERS_ALREADY_BE_FRIEND");
            return;
        }
        MessageBus.Publish(new RequestAddFriend(userId));
    }

    /// Somebody whom the player has asked is his friend now.
    public void HearYes(string name) => _saidYes.Add(name);

    /// Names the new friends once the player has time for it.
    public void TellNewFriends()
    {
        // Without names there is no toast. Otherwise all names go into one, and the list is
        // emptied so that nobody is announced twice.
        if (_saidYes.Count == 0) return;
        Toast.Tell("TITLE_NEW_FRIEND", Ui.AsWritten(string.Join(", ", _saidYes)));
        _saidYes.Clear();
    }

    /// Friends of a social network who play here are friends here, too.
    public void GetSocialFriend()
    {
        var platform = PlatformServicesProvider.Instance;
        // Needs both a social id and a live login to the network; otherwise nothing is asked.
        if (Player.Account.SocialId is not { Length: > 0 } id || platform.gameLogin?.IsLoggedIn_Social() != true) return;
        platform.socialService?.RequestFriendList(id, ids =>
        {
            // Strangers are ids that no entry of friendList carries as its SocialId. With ids a,
            // b, c and b already a friend, the result is c, a, as the order is turned round.
            string[] strangers = [.. ids.Where(other => !FriendData.friendList.Exists(friend => friend.SocialId == other)).Reverse()];
            if (strangers.Length == 0) return;
            _friendLocalData.listFriendSocial.AddRange(strangers);
            // The ids are on disk before SocialFriendsFound tells anybody about them.
            SaveFiles.Save(_friendLocalDataPath, _friendLocalData);
            MessageBus.Publish(new SocialFriendsFound(strangers));
        });
    }

    public void AcceptFriend(string userId) => SendOperation(OperationsCode.AcceptFriend, userId, false);
    public void DenyFriend(string userId) => SendOperation(OperationsCode.DenyFriend, userId, false);
    /// <summary>
    /// Unlike accepting and denying, deleting asks for the loading popup.
    /// </summary>
    public void DeleteFriend(string userId) => SendOperation(OperationsCode.DeleteFriend, userId, true);

    public void SendOperation(OperationsCode code, string userId, bool showLoadingPopup) =>
        MessageBus.Publish(new RequestFriendOperation(code, userId, showLoadingPopup));

    /// <summary>
    /// Searches the friends alone, not the requests, and gives null for a stranger.
    /// </summary>
    private LeaderBoardDataItem? Find(string userId) => FriendData.friendList.Find(friend => friend.UserId == userId);
}
