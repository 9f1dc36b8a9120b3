/*
 * Describes by component indices which entities a group takes, and serves as the key under which
 * Context shares groups. Both index lists are sorted and freed of duplicates, so AllOf(3, 1, 3)
 * equals AllOf(1, 3) and finds the same group.
 */
namespace Quarvel.Client.Battle;

/// Which component kinds an entity must hold: all of some, and any of others.
public sealed class Matcher<T> : IEquatable<Matcher<T>> where T : Entity
{
    private readonly int[] _all, _any;

    private Matcher(IEnumerable<int> all, IEnumerable<int> any)
    {
        _all = [.. all.Distinct().Order()];
        _any = [.. any.Distinct().Order()];
    }

    public IEnumerable<int> Kinds => _all.Union(_any);

    public static Matcher<T> AllOf(params int[] kinds) => new(kinds, []);
    public static Matcher<T> AnyOf(params int[] kinds) => new([], kinds);
    /// <summary>
    /// Flattens the parts to their kinds and demands them all: a part that accepts any of 1 and 2
    /// makes both 1 and 2 required.
    /// </summary>
    public static Matcher<T> AllOf(params Matcher<T>[] matchers) => new(matchers.SelectMany(m => m.Kinds), []);
    public static Matcher<T> AnyOf(params Matcher<T>[] matchers) => new([], matchers.SelectMany(m => m.Kinds));

    public bool Matches(T entity)
    {
        foreach (var kind in _all)
            if (!entity.HasComponent(kind)) return false;
        foreach (var kind in _any)
            if (entity.HasComponent(kind)) return true;
        return _any.Length == 0;
    }

    public bool Equals(Matcher<T>? other) => other is not null && _all.AsSpan().SequenceEqual(other._all) && _any.AsSpan().SequenceEqual(other._any);
    public override bool Equals(object? other) => Equals(other as Matcher<T>);

    public override int GetHashCode()
    {
        var hash = new HashCode();
        foreach (var kind in _all) hash.Add(kind);
        // -1 is no component index and marks where the first list ends, so AllOf(1) feeds 1, -1
        // and AnyOf(1) feeds -1, 1.
        hash.Add(-1);
        foreach (var kind in _any) hash.Add(kind);
        return hash.ToHashCode();
    }
}
