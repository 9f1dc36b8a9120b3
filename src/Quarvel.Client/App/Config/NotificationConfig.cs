namespace Quarvel.Client.App;

/// Which reminders are sent while the game is away.
public sealed class NotificationConfig
{
    public List<NotificationConfigItem> listItems { get; set; } = [];
    public bool useTestSchedule { get; set; }
    public int testTimeDelay { get; set; }
}

public sealed class NotificationConfigItem
{
    public int id { get; set; }
    public bool isEnable { get; set; }
    public string content { get; set; } = "";
}
