using Microsoft.Extensions.Logging;

namespace Quarvel.Server;

/// What goes wrong in a battle costs it a moment, but somebody must hear of it.
internal sealed class BattleLog(ILogger<BattleLog> log) : ILog
{
    public bool IsDebugOn => false;

    public void LogError(string text) => log.LogWarning("A battle stumbles: {Why}", text);

    public void LogDebug(string text)
    {
    }

    public void LogFormat(string format, params object[] args)
    {
    }
}
