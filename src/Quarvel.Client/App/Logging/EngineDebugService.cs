/*
 * Passes lines to the engine's log at info level; formatting uses the invariant culture, so the
 * player's language doesn't change how numbers are written.
 */
using System.Globalization;
using EngineLog = Quarvel.Engine.Log;

namespace Quarvel.Client.App;

/// Where the battle world writes.
public interface IDebugService
{
    void Log(string str);
    void LogFormat(string str, params object?[] args);
}

public sealed class EngineDebugService : IDebugService
{
    public void Log(string str) => EngineLog.Info(str);
    public void LogFormat(string str, params object?[] args) => EngineLog.Info(string.Format(CultureInfo.InvariantCulture, str, args));
}
