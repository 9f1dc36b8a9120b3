namespace Quarvel.Client.App;

/// Lets the simulation's code write to the client's log.
public sealed class EngineLogService : ILog
{
    public void LogDebug(string text) => LogMessage.Log(text);
    public void LogError(string text) => LogMessage.LogError(text);
    public void LogFormat(string format, params object[] args) => LogMessage.LogFormat(format, args);
}
