/*
 * Turns the reminders listed in the game configuration into NotifyItem objects and has them push
 * themselves. Construction runs Init, which reads the list. DispatchEvent then calls TryPushNoti
 * on the items, and that comes back to PushNotify of whichever notification service the provider
 * holds. Create must be set before construction, since its default returns null and leaves the
 * list empty.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// Plans the reminders anew whenever the game is put away.
public class BaseNotification
{
    private List<NotifyItem> listNotifyItems = [];

    /// Finds a reminder by its id in the configuration.
    public static Func<int, NotifyItem?> Create { get; set; } = _ => null;

    /// <summary>
    /// Init is virtual and runs before the body of a derived constructor, so an override can rely
    /// on field initialisers only.
    /// </summary>
    public BaseNotification() => Init();

    public virtual void Init() => ReadConfig();
    public virtual void CancelAllNotify() { }
    public virtual void PushNotify(string content, int delayTimeBySecond) { }

    public virtual void DispatchEvent()
    {
        foreach (var item in listNotifyItems) item.TryPushNoti();
    }

    public bool IsFunctionEnable() => PlatformServicesProvider.Instance.RemoteConfigService?.GetBoolValue(MarketingConfig.KEY_FUNCTION_NOTIFICATION) ?? false;

    public void ReadConfig()
    {
        var config = GameConfigDatabase.Instance.GameConfigDatabaseRef.notificationConfig;
        // OfType drops the ids for which Create returns null: of ids 1, 2 and 3 with 2 unknown,
        // two items remain.
        listNotifyItems = [.. config.listItems.Select(item => Create(item.id)).OfType<NotifyItem>()];
        TestConfig.Instance.UseTestTimeNotification = config.useTestSchedule;
        TestConfig.Instance.TestTimeNotification = config.testTimeDelay;
    }
}

/// A desktop has no reminders of its own; the log shows what would be sent.
public sealed class EditorNotification : BaseNotification
{
    public override void Init()
    {
        ReadConfig();
        PlatformServicesProvider.Instance.LoginConditionPass(LoginCondition.InitNotificationServicesDone);
    }

    public override void DispatchEvent()
    {
        LogMessage.Log("Start send schedule notifications!");
        base.DispatchEvent();
    }

    public override void CancelAllNotify() => LogMessage.Log("Cancel all notifications when start game!");

    public override void PushNotify(string content, int delayTimeBySecond)
    {
        if (IsFunctionEnable()) LogMessage.Log($"push editor noti content {content} delay {delayTimeBySecond}");
    }
}
