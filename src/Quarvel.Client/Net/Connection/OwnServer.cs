namespace Quarvel.Client.Net;

/// The server of this machine, which all its games share.
public static class OwnServer
{
    /// They belong to the machine and not to a player's own folder.
    public static string Accounts => Path.Combine(DataFolder.Default, "server");

    /// Why it can't keep them.
    public static CannotPlay Trouble => DataFolder.IsFull(Accounts) ? new("MESSAGE_DISK_FULL") : new("MESSAGE_ACCOUNTS_CLOSED", Accounts);
}
