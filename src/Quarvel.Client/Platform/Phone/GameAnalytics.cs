/*
 * Empties eventQueue into the phone's report desk, but only once the desk has called back that it
 * is open. That callback describes the player first, then sends what has gathered; from then on
 * SendAnalytics empties the queue at once.
 */
using System.Globalization;
using Quarvel.Client.App;

namespace Quarvel.Client.Platform;

/// Hands reports over; what comes before the desk is open waits.
public sealed class GameAnalytics : BaseGameAnalytics
{
    private readonly IReportDesk _desk = IPhone.Here!.ReportDesk;
    private bool isPlatformSdkReady;

    public override void Init()
    {
        base.Init();
        _desk.Open(() =>
        {
            _desk.Describe("sign_up_method", "GamesService");
            isPlatformSdkReady = true;
            SendWaiting();
        });
    }

    public override bool IsReady() => isPlatformSdkReady;

    public override void SendAnalytics(GameAnalyticsData data)
    {
        base.SendAnalytics(data);
        if (IsReady()) SendWaiting();
    }

    private void SendWaiting()
    {
        // A report leaves the queue before it is converted, so one that fails is logged and
        // dropped while the rest still go.
        while (eventQueue.TryDequeue(out var report))
        {
            try
            {
                _desk.Put(report.gameAnalyticsEvent.ToString(), [.. report.gameAnalyticsParams.Cast<GameAnalyticsParamsMixed>().Select(value => (value.paramName, Read(value)))]);
            }
            catch (Exception failure)
            {
                LogMessage.LogError(">>ERROR SEND ANALYTICS " + failure);
            }
        }
    }

    /// <summary>
    /// Widens numbers to the types that the desk takes. An intType of "3000000000" overflows int
    /// and throws, which costs the whole report.
    /// </summary>
    private static object Read(GameAnalyticsParamsMixed value) => value.valueType switch
    {
        ParameterValueType.intType => (long)int.Parse(value.paramValue, CultureInfo.InvariantCulture),
        ParameterValueType.floatType => (double)float.Parse(value.paramValue, CultureInfo.InvariantCulture),
        ParameterValueType.doubleType => double.Parse(value.paramValue, CultureInfo.InvariantCulture),
        _ => value.paramValue,
    };
}
