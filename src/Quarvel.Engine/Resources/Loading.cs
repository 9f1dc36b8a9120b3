namespace Quarvel.Engine;

/// A resource on its way. Everything here happens on the game's own thread.
public sealed class Loading<T> where T : class
{
    private readonly Task<T?> _task;
    private Action<T?>? _done;

    internal Loading(string path, Task<T?> task) => (Path, _task) = (path, task);

    public string Path { get; }
    public bool IsDone { get; private set; }

    /// False once it is released.
    public bool IsValid { get; private set; } = true;

    public T? Value { get; private set; }

    /// Calls when it is there, with null if there is no such thing; at once when that is known already.
    public Loading<T> OnDone(Action<T?> call)
    {
        if (IsDone) call(Value);
        else _done += call;
        return this;
    }

    /// The game lets go of it, and makes it anew when it is asked for again. Whoever still shows it may go on.
    public void Release()
    {
        if (!IsValid) return;
        (IsValid, Value, _done) = (false, null, null);
        Resources.Forget<T>(Path);
    }

    internal void Arrive()
    {
        if (!IsValid) return;
        if (!_task.IsCompleted)
        {
            Resources.ArriveLater(Arrive);
            return;
        }
        (IsDone, Value) = (true, _task.Result);
        try { _done?.Invoke(Value); }
        catch (Exception failure) { Log.Error($"Who waited for {Path}", failure); }
    }
}
