namespace Quarvel.Protocol;

public enum MailboxType
{
    Notification,
    Reward,
    Event,
    All,
}

/// A mail as it is sent; its time is its identity.
public sealed class MailboxItemData
{
    public MailboxType type { get; set; }
    public string Title { get; set; } = "";
    public string Content { get; set; } = "";

    /// For the places in the text, when title and content are keys of texts.
    public string[] Values { get; set; } = [];

    public double Timestamp { get; set; }

    /// The rewards as a JSON array.
    public string Datas { get; set; } = "";

    public MailboxItemData()
    {
    }

    public MailboxItemData(MailboxType type, string title, string content, double timestamp, string rewardDatas)
    {
        this.type = type;
        Title = title;
        Content = content;
        Timestamp = timestamp;
        Datas = rewardDatas;
    }
}
