namespace Quarvel.Client.App;

public enum NotificationIconType
{
    None,
    Warning,
    ManaBoost_0,
    ManaBoost_1,
}

/// Shows a short notice; a tap anywhere may close it.
public sealed class ToastPopupData(string notifyContent, NotificationIconType type, bool showFullScreenClose)
{
    public string notifyContent { get; } = notifyContent;
    public NotificationIconType type { get; } = type;
    public bool showFullScreenClose { get; } = showFullScreenClose;
}
