using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// Collects what the game reports. Every report says which version of the server it comes from.
public class BaseGameAnalytics
{
    private const int LongestQueue = 200;

    protected Queue<GameAnalyticsData> eventQueue = [];

    public BaseGameAnalytics() => Init();

    public virtual void Init() =>
        MessageBus.Subscribe<GameAnalyticsData>(SendAnalytics).AddTo(PlatformServicesProvider.Instance.Subscriptions);

    public virtual bool IsReady() => true;

    public virtual void SendAnalytics(GameAnalyticsData data)
    {
        data.gameAnalyticsParams = [.. data.gameAnalyticsParams, new GameAnalyticsParamsMixed(
            ParameterValueType.intType, nameof(GameAnalyticsParameterName.database_version), ServerLine.Now.Version.ToString())];
        eventQueue.Enqueue(data);
        // Nobody may ever empty it.
        if (eventQueue.Count > LongestQueue) eventQueue.Dequeue();
    }
}

/// Reports go to the log.
public sealed class EditorAnalytics : BaseGameAnalytics
{
    public override void SendAnalytics(GameAnalyticsData data)
    {
        base.SendAnalytics(data);
        LogMessage.LogFormat("Editor Analytics send event {0}", data.gameAnalyticsEvent);
    }
}
