/*
 * Carries friend requests, player profiles, avatar changes and offer checks between the message
 * bus and the server. Wishes from the game are turned into operations with their parameters, some
 * under a loading popup. Answers either go to the FriendManager, which holds the friend lists, or
 * are published again as messages for the screens. Events about friends, which come unasked, make
 * the same manager reload or update itself.
 */
using Quarvel.Client.App;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Client.Shop;
using Quarvel.Client.Social;

namespace Quarvel.Client.Online;

/// Friends, and what players see of each other.
public sealed class UserConnector : ServerConnector
{
    private const float LongestWait = 5;
    /// <summary>
    /// ShortestUserId is the length at which an id counts as the server's own: "123456" has 6
    /// characters and goes out as ByShownId (2), "1234567" has 7 and goes out as ByUserId (1).
    /// </summary>
    private const int ShortestUserId = 7, ByUserId = 1, ByShownId = 2;

    public UserConnector(TCPServer server) : base(server)
    {
        MessageBus.Subscribe<RequestFriendLists>(_ => AskForFriends()).AddTo(_disposable);
        MessageBus.Subscribe<RequestAddFriend>(wish => AddFriend(wish.userId)).AddTo(_disposable);
        MessageBus.Subscribe<RequestFriendOperation>(wish => SendRequestToServer(wish.code, new() { [ParameterCode.UserId] = wish.userId }, wish.showLoadingPopup)).AddTo(_disposable);
        MessageBus.Subscribe<RequestPlayerProfile>(wish => SendRequestToServer(OperationsCode.UserInfo, new() { [ParameterCode.UserId] = wish.userId }, true)).AddTo(_disposable);
        MessageBus.Subscribe<RequestChangeAvatar>(wish => Send(OperationsCode.ChangeAvatar, new() { [ParameterCode.AvatarId] = wish.avatarIndex })).AddTo(_disposable);
        MessageBus.Subscribe<SocialFriendsFound>(found => Send(OperationsCode.SocialFriends, new() { [ParameterCode.Friends] = found.socialIds })).AddTo(_disposable);
        // The offer ids are written as one JSON text, since they share a single parameter.
        MessageBus.Subscribe<RequestCheckOffers>(wish => Send(OperationsCode.CheckUserOffer, new() { [ParameterCode.Status] = wish.status, [ParameterCode.OfferId] = RecordJson.Write(wish.offerIds) })).AddTo(_disposable);
    }

    private static FriendManager Friends => GameSingleton.Instance.FriendManager;

    /// <summary>
    /// The range goes by the numeric values of the enum, so a code placed between AddFriend and
    /// SocialFriends belongs to this connector at once, here and in OnOperationResponse.
    /// CheckUserOffer is named apart, and the test in OnOperationResponse does not name it.
    /// </summary>
    public override bool Sends(OperationsCode code) => code is >= OperationsCode.AddFriend and <= OperationsCode.SocialFriends or OperationsCode.CheckUserOffer;

    public override void SendRequestToServer(OperationsCode operationCode, Parameters? table, bool showLoadingPopup)
    {
        // Shown before sending, with LongestWait as its limit; the answer hides it in
        // OnOperationResponse.
        if (showLoadingPopup) PopupManager.Instance.ShowLoadingPopup(LongestWait);
        Send(operationCode, table);
    }

    public override void OnOperationResponse(Message response)
    {
        // Leaves before the popup is touched, so an answer outside the friend range cannot take
        // down a popup that another request has raised.
        if (response.Operation is not (>= OperationsCode.AddFriend and <= OperationsCode.SocialFriends)) return;
        PopupManager.Instance.HideLoadingPopup();
        switch (response.Operation)
        {
            case OperationsCode.AddFriend:
                // Published whatever the code says, so listeners must look at response.Code
                // themselves.
                MessageBus.Publish(new FriendEvent_OnGetResponse(response.Code));
                // He had asked, too.
                if (response.Has(ParameterCode.UserName)) Toast.Tell("TITLE_NEW_FRIEND", Ui.AsWritten(response.Text(ParameterCode.UserName)));
                else Toast.Tell("TITLE_FRIEND_REQUEST_SENT");
                break;
            case OperationsCode.AcceptFriend or OperationsCode.DenyFriend or OperationsCode.DeleteFriend:
                MessageBus.Publish(new FriendEvent_OnGetResponse(response.Code));
                // These three change who is on the lists, so the manager is told to reload and
                // nothing is patched here.
                Friends.ReloadCacheData(true);
                break;
            case OperationsCode.UserInfo: MessageBus.Publish(new ShowPlayerProfile(ReadProfile(response))); break;
            // An answer without Friends matches no case, and the manager is not called. One whose
            // Friends reads as null does reach it, as an empty list.
            case OperationsCode.ListFriends when response.Has(ParameterCode.Friends): Friends.OnGetFriendListFromServer(ReadPlayers(response)); break;
            case OperationsCode.RequestFriends when response.Has(ParameterCode.Friends): Friends.OnGetFriendRequestListFromServer(ReadPlayers(response)); break;
        }
    }

    public override void OnEvent(Message eventData)
    {
        // All three events change the lists and bring a reload, while StatusFriend below only
        // updates one friend. An AcceptFriend event with a name does both: the reload here, then
        // HearYes.
        if (eventData.Event is EventCode.AddFriend or EventCode.AcceptFriend or EventCode.DeleteFriend) Friends.ReloadCacheData(true);
        if (eventData.Event == EventCode.AcceptFriend && eventData.Has(ParameterCode.UserName)) Friends.HearYes(eventData.Text(ParameterCode.UserName));
        else if (eventData.Event == EventCode.StatusFriend) Friends.UpdateFriendStatus(eventData.Text(ParameterCode.UserId), eventData.Int(ParameterCode.Status));
    }

    private void AskForFriends()
    {
        // Two separate requests, each with its own answer; neither handler may count on the other
        // list having come.
        Send(OperationsCode.ListFriends);
        Send(OperationsCode.RequestFriends);
    }

    /// By the id that players tell each other, or by the server's own, which is longer.
    private void AddFriend(string userId) =>
        Send(OperationsCode.AddFriend, new() { [ParameterCode.UserId] = userId, [ParameterCode.FriendType] = userId.Length < ShortestUserId ? ByShownId : ByUserId });

    private static LeaderBoardDataItem[] ReadPlayers(Message answer) => RecordJson.Read<LeaderBoardDataItem[]>(answer.Text(ParameterCode.Friends)) ?? [];

    private static PlayerProfileData ReadProfile(Message answer)
    {
        var profile = new PlayerProfileData();
        profile.InitPlayerBasicData(answer.Text(ParameterCode.UserId), answer.Text(ParameterCode.SocialId), answer.Text(ParameterCode.FakeId), answer.Text(ParameterCode.UserName),
            answer.Int(ParameterCode.Level), answer.Int(ParameterCode.Exp), answer.Int(ParameterCode.Arena), answer.Text(ParameterCode.Country), answer.Int(ParameterCode.AvatarId));
        // The deck is optional: when it reads as null, the profile is still returned with its
        // basic data and stats, only without cards.
        if (RecordJson.Read<Desk>(answer.Text(ParameterCode.Desks)) is { } deck) profile.InitPlayerCardData(deck);
        profile.InitPlayerStats(answer.Int(ParameterCode.Trophy), answer.Int(ParameterCode.MaxTrophy), answer.Int(ParameterCode.BattleWinCount), answer.Int(ParameterCode.Rank), answer.Int(ParameterCode.Cards));
        return profile;
    }
}
