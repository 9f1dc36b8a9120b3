/*
 * Discards every message, for code that needs an ILog but no output; it has no state, so Instance
 * can be shared.
 */
namespace Quarvel.Simulation;

public sealed class SilentLog : ILog
{
    public static readonly SilentLog Instance = new();

    public bool IsDebugOn => false;

    public void LogDebug(string text)
    {
    }

    public void LogError(string text)
    {
    }

    public void LogFormat(string format, params object[] args)
    {
    }
}
