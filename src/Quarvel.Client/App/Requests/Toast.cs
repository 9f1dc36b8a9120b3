namespace Quarvel.Client.App;

/// Short notices in the player's language, by the key of their text.
public static class Toast
{
    /// What has happened, or is so.
    public static void Tell(string key, params object[] values) => Show(NotificationIconType.None, key, values);

    /// What cannot be done, or went wrong.
    public static void Warn(string key, params object[] values) => Show(NotificationIconType.Warning, key, values);

    private static void Show(NotificationIconType type, string key, object[] values) =>
        MessageBus.Publish(new ToastPopupData(GameSingleton.Instance.GameConfigManager.GetText(key, values), type, showFullScreenClose: true));
}
