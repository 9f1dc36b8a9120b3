namespace Quarvel.Client.Platform;

/// Knows the player again, on this phone and wherever he signs in to an account that he linked.
public interface IAuthentication
{
    event Action? Changed;

    /// Empty when nobody is signed in.
    string UserId { get; }

    bool IsLinked(IAccountElsewhere account);
    void SignInAsGuest(Action<Reply> done);

    /// As whoever is linked to that account.
    void SignIn(IAccountElsewhere account, Action<Reply> done);

    void Link(IAccountElsewhere account, Action<Reply> done);

    /// What a game keeps with its player: nobody else may read it, and he finds it on each of his phones. "" when there is nothing.
    string Find(string what);

    void Keep(string what, string value);
}

/// `Error`: Why not; null when it worked.
public readonly record struct Reply(string? Error = null)
{
    public const string Canceled = "canceled";
}

/// An account that the player has with somebody else.
public interface IAccountElsewhere
{
    bool IsSignedIn { get; }

    /// Empty when nobody is signed in.
    string UserId { get; }

    void SignIn(Action<bool> done);
    void SignOut();
}

public interface ISocialNetwork : IAccountElsewhere
{
    /// Its own pages cover the game, or don't any more.
    event Action<bool>? Covers;

    /// The game has come to the front. `rights`: What it would like to read of the player when he signs in.
    void Start(params string[] rights);

    /// Those who play this game, too; null when nobody can say.
    void FetchFriends(Action<IReadOnlyList<string>?> done);

    /// Square, so many pixels wide; null when there is none.
    void FetchPicture(string userId, int size, Action<Photo?> done);
}
