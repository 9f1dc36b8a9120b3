/*
 * Decides whether a reminder is due and after how many seconds, then hands it to the provider's
 * notification service; the test delay from the configuration, when switched on, replaces Delay().
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// A reminder for a player who is away.
public abstract class NotifyItem
{
    public int GetDelayTimeSecond() =>
        TestConfig.Instance.UseTestTimeNotification ? TestConfig.Instance.TestTimeNotification : Delay();

    public virtual bool IsAbleToPushNoti() => true;

    public void TryPushNoti()
    {
        if (IsAbleToPushNoti()) PlatformServicesProvider.Instance.gameNotification?.PushNotify(Content, GetDelayTimeSecond());
    }

    protected abstract string Content { get; }
    protected abstract int Delay();
}
