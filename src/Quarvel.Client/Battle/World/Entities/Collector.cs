namespace Quarvel.Client.Battle;

/// Remembers which entities came into a group, or had its component replaced, since the last look.
public sealed class Collector<T> where T : Entity
{
    private readonly Group<T> _group;
    private readonly HashSet<T> _gathered = [];

    public Collector(Group<T> group)
    {
        _group = group;
        Activate();
    }

    public int Count => _gathered.Count;

    public void Activate()
    {
        _group.Added -= Gather;
        _group.Added += Gather;
    }

    public void Deactivate()
    {
        _group.Added -= Gather;
        Clear();
    }

    public void Clear() => _gathered.Clear();

    public void Take(List<T> into)
    {
        into.AddRange(_gathered);
        _gathered.Clear();
    }

    private void Gather(T entity) => _gathered.Add(entity);
}
