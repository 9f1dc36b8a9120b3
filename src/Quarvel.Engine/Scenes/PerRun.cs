namespace Quarvel.Engine;

/// What `Run` puts aside while another game has its turn.
public abstract class PerRun
{
    private static readonly List<PerRun> All = [];

    /// Stands for what a game has not asked for yet.
    private protected static readonly object Unborn = new();

    private protected PerRun()
    {
        lock (All) All.Add(this);
    }

    internal static void Swap(List<object?> leaving, List<object?> coming)
    {
        lock (All)
        {
            leaving.Clear();
            for (var i = 0; i < All.Count; i++)
            {
                leaving.Add(All[i].Take());
                All[i].Put(i < coming.Count ? coming[i] : Unborn);
            }
            coming.Clear();
        }
    }

    private protected abstract object? Take();
    private protected abstract void Put(object? kept);
}

/// A static value that each game in this program has for itself. It belongs to the game's own thread.
/// `begin`: Makes it when the game first asks.
public sealed class PerRun<T>(Func<T> begin) : PerRun
{
    private T _value = default!;
    private bool _isBorn;

    /// Can be read, changed and replaced like a field.
    public ref T Value
    {
        get
        {
            if (!_isBorn) Begin();
            return ref _value;
        }
    }

    private void Begin() => (_value, _isBorn) = (begin(), true);

    private protected override object? Take() => _isBorn ? _value : Unborn;

    private protected override void Put(object? kept)
    {
        _isBorn = kept != Unborn;
        _value = _isBorn ? (T)kept! : default!;
    }
}
