using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// Counts who stands at the door and would like to be friends.
public sealed class FriendRequestNotifi : BaseNotificationIcon
{
    public override void Refresh() => Show(GameSingleton.Instance.FriendManager.FriendData.friendRequestList.Count);

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<FriendEvent_OnGetNewData>(_ => Refresh()).AddTo(_disposable);
        Refresh();
    }

    protected override void OnDisabled() => _disposable.Clear();
}
