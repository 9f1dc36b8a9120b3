/*
 * Plays the accounts a phone would offer: two that can be signed in to, one of them with friends
 * and pictures, and an authentication that ties them to guest ids. Requests go through the phone's
 * Ask, so answers come later, with a null error on success, and not at all from someone silent. An
 * account has to be signed in before it is passed to SignIn or Link, because its UserId is empty
 * until then. PretendAuthentication keeps users, owners and lockers in one Book and saves it after
 * each change.
 */
using Quarvel.Client.Platform;

namespace Quarvel.Client.DevTools;

internal class PretendAccount(PretendPhone phone, Outsider who, string id) : IAccountElsewhere
{
    protected PretendPhone Phone => phone;

    public bool IsSignedIn { get; private set; }
    public string UserId => IsSignedIn ? id : "";

    /// <summary>
    /// The result is stored before `done` hears it. A failed attempt also signs out whoever was
    /// signed in, while a silent one changes nothing.
    /// </summary>
    public void SignIn(Action<bool> done) => phone.Ask(who, error => done(IsSignedIn = error is null));
    public void SignOut() => IsSignedIn = false;
}

internal sealed class PretendNetwork(PretendPhone phone) : PretendAccount(phone, Outsider.SocialNetwork, "social-ann"), ISocialNetwork
{
    public event Action<bool>? Covers;

    public void Start(params string[] rights) => Covers?.Invoke(false);

    public void FetchFriends(Action<IReadOnlyList<string>?> done) => Phone.Ask(Outsider.SocialNetwork, error => done(error is null ? ["social-bob", "social-cyd"] : null));

    /// Everybody is a sunset in a colour of his own.
    public void FetchPicture(string userId, int size, Action<Photo?> done) => Phone.Ask(Outsider.Pictures, error =>
    {
        Phone.Tell("picture of " + userId);
        // The tone depends on the id alone, so a user keeps his colour: "ab" gives (97 + 98) * 37
        // = 7215, which is 47 as a byte.
        var (pixels, tone) = (new byte[size * size * 4], (byte)(userId.Sum(letter => letter) * 37));
        for (var i = 0; i < pixels.Length; i += 4)
        {
            // i / 4 / size is the row, so the second byte grows from row to row: at size 4 the
            // rows get 0, 63, 127 and 191.
            var height = (byte)(i / 4 / size * 255 / size);
            (pixels[i], pixels[i + 1], pixels[i + 2], pixels[i + 3]) = (255, height, tone, 255);
        }
        done(error is null ? new(size, size, pixels) : null);
    });
}

/// Remembers everybody in a file of its own, as a real one would.
internal sealed class PretendAuthentication(PretendPhone phone) : IAuthentication
{
    private const string File = "pretend-phone.dat";

    private readonly Book _book = SaveFiles.Load<Book>(File) ?? new();

    public event Action? Changed;

    public string UserId => _book.UserId;

    /// <summary>
    /// An account that nobody owns has no entry and so isn't linked.
    /// </summary>
    public bool IsLinked(IAccountElsewhere account) => account.IsSignedIn && _book.Owners.GetValueOrDefault(account.UserId) == UserId;

    /// <summary>
    /// Each call makes a new id. An earlier guest can be reached again only through an account
    /// linked to him.
    /// </summary>
    public void SignInAsGuest(Action<Reply> done) => Answer(done, () => Become("guest-" + Guid.NewGuid().ToString("N")));

    /// <summary>
    /// An account seen for the first time gets a new owner; later sign-ins return to that same one,
    /// also after a restart, as the owners are in the file.
    /// </summary>
    public void SignIn(IAccountElsewhere account, Action<Reply> done) => Answer(done, () =>
    {
        if (!_book.Owners.TryGetValue(account.UserId, out var owner)) _book.Owners[account.UserId] = owner = "guest-" + Guid.NewGuid().ToString("N");
        Become(owner);
    });

    public void Link(IAccountElsewhere account, Action<Reply> done)
    {
        // Both ids are taken at the call, so a change of user during the wait can't link the
        // account to somebody else. TryAdd leaves an existing owner in place.
        var (elsewhere, here) = (account.UserId, UserId);
        Answer(done, () =>
        {
            _book.Owners.TryAdd(elsewhere, here);
            SaveFiles.Save(File, _book);
        });
    }

    /// <summary>
    /// Only the current user is emptied; owners and lockers stay, so a linked account still finds
    /// its old user.
    /// </summary>
    internal void Forget() => Become("");

    public string Find(string what) => _book.Lockers.GetValueOrDefault($"{UserId}/{what}", "");

    public void Keep(string what, string value)
    {
        _book.Lockers[$"{UserId}/{what}"] = value;
        SaveFiles.Save(File, _book);
    }

    private void Become(string userId)
    {
        // The id is set and saved before Changed, so listeners already read the new UserId.
        _book.UserId = userId;
        SaveFiles.Save(File, _book);
        Changed?.Invoke();
    }

    /// <summary>
    /// The work is done before `done` is told, so the caller finds its effects in place. After an
    /// error the work is skipped and the reply carries the error.
    /// </summary>
    private void Answer(Action<Reply> done, Action work) => phone.Ask(Outsider.Guests, error =>
    {
        if (error is null) work();
        done(new(error));
    });

    private sealed class Book
    {
        public string UserId = "";
        public Dictionary<string, string> Owners = [], Lockers = [];
    }
}
