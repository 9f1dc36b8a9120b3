/*
 * Sends text to the engine's log at info or error level; isDisableLog silences all three methods,
 * errors included.
 */
using System.Globalization;
using EngineLog = Quarvel.Engine.Log;

namespace Quarvel.Client.App;

/// The client's log: each line says when.
public static class LogMessage
{
    private static readonly PerRun<bool> Silence = new(() => false);

    /// <summary>
    /// Returned by reference, so an assignment to it changes the stored value directly.
    /// </summary>
    public static ref bool isDisableLog => ref Silence.Value;

    public static void Log(string value)
    {
        if (!isDisableLog) EngineLog.Info($"{DateTime.UtcNow.ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture)}>> {value}");
    }

    public static void LogError(string value)
    {
        if (!isDisableLog) EngineLog.Error($"{DateTime.Now:t}>> {value}");
    }

    public static void LogFormat(string str, params object?[] args)
    {
        // The text goes out as formatted, without a time before it.
        if (!isDisableLog) EngineLog.Info(string.Format(CultureInfo.InvariantCulture, str, args));
    }
}
