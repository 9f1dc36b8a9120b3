namespace Quarvel.Engine;

/// <summary>One game from its first frame to its last, with all that engine and game remember of it. A host of several games says whose turn it is.</summary>
public sealed class Run
{
    private readonly List<object?> _asleep = [];

    public static Run Current { get; private set; } = new();

    /// <summary>The one thing of that class that this game has.</summary>
    public static ref T Get<T>() where T : class, new() => ref Only<T>.Own.Value;

    /// <summary>From now on everything happens in this one.</summary>
    public void Enter()
    {
        if (Current == this) return;
        PerRun.Swap(Current._asleep, _asleep);
        Current = this;
    }

    /// <summary>One step of this game between those of another.</summary>
    public void Do(Action step)
    {
        var other = Current;
        Enter();
        try { step(); }
        finally { other.Enter(); }
    }

    private static class Only<T> where T : class, new()
    {
        public static readonly PerRun<T> Own = new(() => new());
    }
}
