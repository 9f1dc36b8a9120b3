/*
 * Plans reminders with the phone, if the operators have switched them on. The base constructor
 * calls Init, which reads the configuration before it reports the login condition; _reminders is
 * already set by then, as field initialisers run first.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// Reminders that the phone rings.
public sealed class GameNotification : BaseNotification
{
    private const string Icon = "QVL1";

    private static readonly Color Green = Color.Hex("#3F9B47");

    private readonly IReminders _reminders = IPhone.Here!.Reminders;

    public override void Init()
    {
        base.Init();
        PlatformServicesProvider.Instance.LoginConditionPass(LoginCondition.InitNotificationServicesDone);
    }

    public override void CancelAllNotify() => _reminders.CancelAll();

    public override void PushNotify(string content, int delayTimeBySecond)
    {
        if (IsFunctionEnable()) _reminders.Plan("Quarvel", content, delayTimeBySecond, Icon, Green);
        else LogMessage.Log("notification disable!");
    }
}
