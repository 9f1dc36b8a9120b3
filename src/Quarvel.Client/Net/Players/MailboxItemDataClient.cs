namespace Quarvel.Client.Net;

/// A message from the server; its time is its name.
public sealed class MailboxItemDataClient
{
    public MailboxType type { get; set; }
    public string Title { get; set; } = "";
    public string Content { get; set; } = "";
    public double Timestamp { get; set; }
    public List<MailRewardData> listReward { get; set; } = [];
}
