namespace Quarvel.Engine;

/// One game from its first frame to its last, with all that engine and game remember of it. A host of several games says whose turn it is.
public sealed class Run
{
    private readonly List<object?> _asleep = [];

    public static Run Current { get; private set; } = new();

    /// The one thing of that class that this game has.
    public static ref T Get<T>() where T : class, new() => ref Only<T>.Own.Value;

    /// From now on everything happens in this one.
    public void Enter()
    {
        if (Current == this) return;
        PerRun.Swap(Current._asleep, _asleep);
        Current = this;
    }

    private static class Only<T> where T : class, new()
    {
        public static readonly PerRun<T> Own = new(() => new());
    }
}
