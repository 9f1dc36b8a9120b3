namespace Quarvel.Simulation;

public interface ILog
{
    void LogDebug(string text);
    void LogError(string text);
    void LogFormat(string format, params object[] args);

    /// False lets the simulation skip building debug texts that nobody reads.
    bool IsDebugOn => true;
}
