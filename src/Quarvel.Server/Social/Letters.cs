namespace Quarvel.Server;

internal sealed class Letters
{
    /// Each brings one reward: the client claims once for every reward in it.
    public List<MailboxItemData> Unread { get; set; } = [];

    public DateTime LastWelcome { get; set; }
    public DateTime LastNotice { get; set; }
}
