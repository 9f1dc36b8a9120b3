/*
 * Maps a unique number to its entity by following a group's Added and Removed events; a duplicate
 * number throws.
 */
namespace Quarvel.Client.Battle;

/// Finds an entity by a number that only it has.
public sealed class PrimaryIndex<T> where T : Entity
{
    private readonly Dictionary<int, T> _byKey = [];
    private readonly Dictionary<T, int> _keys = [];
    private readonly Func<T, int> _key;

    public PrimaryIndex(Group<T> group, Func<T, int> key)
    {
        _key = key;
        foreach (var entity in group.GetEntities()) Add(entity);
        group.Added += Add;
        group.Removed += entity =>
        {
            // Uses the number remembered by Add: on a removal the component is gone, and on a
            // replacement it may already hold the new number.
            if (_keys.Remove(entity, out var number)) _byKey.Remove(number);
        };
    }

    public T? Find(int key) => _byKey.GetValueOrDefault(key);

    private void Add(T entity)
    {
        var number = _key(entity);
        if (!_byKey.TryAdd(number, entity)) throw new InvalidOperationException($"{_byKey[number]} already has the number {number}.");
        _keys[entity] = number;
    }
}
