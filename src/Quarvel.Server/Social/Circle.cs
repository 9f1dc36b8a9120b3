namespace Quarvel.Server;

/// The people around a player, by their user ids.
internal sealed class Circle
{
    public const int MostFriends = 50, MostRequests = 20;

    public List<string> Friends { get; set; } = [];

    /// They would like to be friends.
    public List<string> Requests { get; set; } = [];

    /// They wait for this player to fight them.
    public List<OfflineChallengeData> Challenges { get; set; } = [];

    /// For whose answer to a challenge this player waits, or "".
    public string Challenged { get; set; } = "";

    public void RefuseWhenFull() => Refusal.If(Friends.Count >= MostFriends, ErrorCode.TooManyFriend, "Nobody has more than " + MostFriends + " friends");

    public void Befriend(string userId)
    {
        Requests.Remove(userId);
        if (!Friends.Contains(userId))
            Friends.Add(userId);
    }
}
