using Quarvel.Client.App;
using Quarvel.Client.Kit;

namespace Quarvel.Client.Social;

/// Counts who stands at the door and would like to be friends.
public sealed class FriendRequestNotifi : BaseNotificationIcon
{
    public SceneObject notificationObject = null!;

    public static void Build(SceneObject sign, float x, float y)
    {
        var badge = sign.Badge("Requests", x, y);
        var notice = sign.Add<FriendRequestNotifi>();
        (notice.notificationObject, notice.textContent) = (badge.Owner.Parent!, badge.Block());
    }

    public override void Refresh()
    {
        var waiting = GameSingleton.Instance.FriendManager.FriendData.friendRequestList.Count;
        notificationObject.SetActive(waiting > 0);
        SetTextContent($"{waiting}");
    }

    protected override void OnEnabled()
    {
        MessageBus.Subscribe<FriendEvent_OnGetNewData>(_ => Refresh()).AddTo(_disposable);
        Refresh();
    }

    protected override void OnDisabled() => _disposable.Clear();
}
