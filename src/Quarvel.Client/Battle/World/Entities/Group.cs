namespace Quarvel.Client.Battle;

/// The entities that match, in the order in which they came to match. Walk a copy when they may change.
public sealed class Group<T>(Matcher<T> matcher) where T : Entity
{
    private readonly List<T> _members = [];
    private readonly HashSet<T> _known = [];

    public event Action<T>? Added;
    public event Action<T>? Removed;

    public int Count => _members.Count;
    public T? First => _members.Count > 0 ? _members[0] : null;

    /// Fills a buffer that the caller keeps.
    public List<T> GetEntities(List<T> buffer)
    {
        buffer.Clear();
        buffer.AddRange(_members);
        return buffer;
    }

    public T[] GetEntities() => [.. _members];

    internal void Look(T entity)
    {
        if (matcher.Matches(entity))
        {
            if (!_known.Add(entity)) return;
            _members.Add(entity);
            Added?.Invoke(entity);
        }
        else if (_known.Remove(entity))
        {
            _members.Remove(entity);
            Removed?.Invoke(entity);
        }
    }

    /// A replaced component counts as gone and come again.
    internal void Renew(T entity)
    {
        if (!_known.Contains(entity)) return;
        Removed?.Invoke(entity);
        Added?.Invoke(entity);
    }
}
