namespace Quarvel.Server;

/// The people around a player, by their user ids.
internal sealed class Circle
{
    public const int MostFriends = 50, MostRequests = 20;

    public List<string> Friends { get; set; } = [];

    /// They would like to be friends.
    public List<string> Requests { get; set; } = [];

    /// Neighbours whom the player has asked to be friends.
    public List<AskedNeighbour> Asked { get; set; } = [];

    /// Names of new friends of whom the player hasn't heard.
    public List<string> SaidYes { get; set; } = [];

    /// They wait for this player to fight them.
    public List<OfflineChallengeData> Challenges { get; set; } = [];

    /// For whose answer to a challenge this player waits, or "".
    public string Challenged { get; set; } = "";

    /// Who is a friend already needs no room.
    public void RefuseWhenFull(string userId) =>
        Refusal.If(Friends.Count >= MostFriends && !Friends.Contains(userId), ErrorCode.TooManyFriend, "Nobody has more than " + MostFriends + " friends");

    /// False when they were friends before.
    public bool Befriend(string userId)
    {
        Requests.Remove(userId);
        if (Friends.Contains(userId))
            return false;
        Friends.Add(userId);
        return true;
    }
}

/// He makes up his mind at that time.
internal sealed record AskedNeighbour(string UserId, DateTime Answers);
