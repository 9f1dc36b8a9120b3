using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// Where somebody was found who may become a friend.
public enum AddFriendLocation { Leaderboard, EndGame, SearchByID }

/// Asks the last opponent to be friends. It goes when the server has passed that on.
public sealed class AddFriendButton : GeneralButtonController
{
    public AddFriendLocation location;

    private IDisposable? _answers;

    /// Only for strangers with an account.
    public void Offer() => SetActive(BattleSetup.Now.Opponent.userId is { Length: > 0 } userId && !GameSingleton.Instance.FriendManager.IsFriend(userId));

    public override void OnClick()
    {
        base.OnClick();
        GameSingleton.Instance.FriendManager.SendFriendRequest(BattleSetup.Now.Opponent.userId, location);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _answers = MessageBus.Subscribe<FriendEvent_OnGetResponse>(answer =>
        {
            if (answer.code == (byte)OperationsCode.AddFriend) SetActive(false);
        });
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _answers?.Dispose();
    }
}
