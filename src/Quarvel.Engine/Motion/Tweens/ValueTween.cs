namespace Quarvel.Engine;

/// Leads one value of something from where it is to where it should be.
internal sealed class ValueTween<TOn, T>(TOn on, object? target, Func<TOn, T> get, Action<TOn, T> set, T to, float seconds, ValueKind<T> kind) : Tween(target, seconds)
{
    private T _from = default!, _to = default!;

    private protected override void Begin()
    {
        _from = get(on);
        _to = kind.Near is { } near ? near(_from, to) : to;
    }

    private protected override void Place(float seconds)
    {
        var t = Seconds > 0 ? seconds / Seconds : IsBackwards ? 0 : 1;
        set(on, kind.Mix(_from, _to, Curved(t)));
    }
}
