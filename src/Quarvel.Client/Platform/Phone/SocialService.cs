/*
 * Starts the social network at Init and again whenever the game returns to the front, and fetches
 * friends on request.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

public sealed class SocialService : BaseSocialService
{
    private readonly ISocialNetwork _network = IPhone.Here!.SocialNetwork;

    public override void Init()
    {
        LogMessage.Log("The social network starts");
        // Stops game time while the network's pages cover the game.
        _network.Covers += isCovered => Time.Scale = isCovered ? 0 : 1;
        Start();
    }

    public override void OnPause(bool isPaused)
    {
        if (!isPaused) Start();
    }

    /// Always those of whoever is signed in.
    public override void RequestFriendList(string userSocialId, Action<List<string>>? callback)
    {
        if (!_network.IsSignedIn) return;
        _network.FetchFriends(friends =>
        {
            // With no friends, or no answer, the callback isn't called.
            if (friends is { Count: > 0 }) callback?.Invoke([.. friends]);
        });
    }

    private void Start() => _network.Start("public_profile", "email", "user_friends");
}
