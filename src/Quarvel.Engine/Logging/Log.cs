namespace Quarvel.Engine;

/// Where the game writes what happened. A listener sees every line; scripted runs fail on errors.
public static class Log
{
    private static readonly Lock Gate = new();

    public static event Action<string, bool>? Written;

    public static void Info(string text) => Write(text, false);

    public static void Error(string text, Exception? failure = null) => Write(failure is null ? text : $"{text}: {failure}", true);

    private static void Write(string text, bool isError)
    {
        lock (Gate)
        {
            (isError ? Console.Error : Console.Out).WriteLine(text);
            Written?.Invoke(text, isError);
        }
    }
}
