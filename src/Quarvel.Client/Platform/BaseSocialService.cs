namespace Quarvel.Client.Platform;

/// The player's friends on a social network; the desktop has none.
public class BaseSocialService
{
    public BaseSocialService() => Init();

    public virtual void Init() { }
    public virtual void OnPause(bool isPaused) { }
    public virtual void RequestFriendList(string userSocialId, Action<List<string>>? callback) { }
}
