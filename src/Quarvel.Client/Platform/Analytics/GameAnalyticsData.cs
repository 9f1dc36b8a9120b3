namespace Quarvel.Client.Platform;

public enum ParameterValueType
{
    stringType,
    intType,
    floatType,
    doubleType,
}

public class BaseAnalyticsParams(string paramName)
{
    public string paramName { get; } = paramName;
}

/// A value of a report, as text and with its type.
public sealed class GameAnalyticsParamsMixed(ParameterValueType valueType, string paramName, string paramValue) : BaseAnalyticsParams(paramName)
{
    public ParameterValueType valueType { get; } = valueType;
    public string paramValue { get; } = paramValue;
}

/// A report; whoever publishes it need not care what becomes of it.
public sealed class GameAnalyticsData(GameAnalyticsEvent gameAnalyticsEvent, params BaseAnalyticsParams[] gameAnalyticsParams)
{
    public GameAnalyticsEvent gameAnalyticsEvent { get; } = gameAnalyticsEvent;
    public BaseAnalyticsParams[] gameAnalyticsParams { get; internal set; } = gameAnalyticsParams;
}
