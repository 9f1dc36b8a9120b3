namespace Quarvel.Server;

/// Another name by which an account can be found: the short one that players tell each other, or an id at another service.
internal interface IAlias : IGrainWithStringKey
{
    /// False when it belongs to another account.
    Task<bool> Claim(string userId);

    /// The user id, or "" when nobody is called so.
    Task<string> Find();
}
