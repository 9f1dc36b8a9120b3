/*
 * Keeps the entities of one type and tells the groups when their components change. CreateEntity
 * hands each new entity a reference back to its context; the entity reports adds, replacements and
 * removals through IEntityOwner, and the context passes them to the groups whose matcher names
 * that kind. Groups are made on first request, cached by matcher and kept through Reset.
 */
namespace Quarvel.Client.Battle;

/// All entities of one type, with the groups and indices that follow them.
public abstract class Context<T> : IEntityOwner, IContext where T : Entity, new()
{
    private readonly string _name;
    private readonly HashSet<T> _entities = [];
    private readonly Dictionary<Matcher<T>, Group<T>> _groups = [];
    /// <summary>
    /// By component index: the groups whose matcher names that kind, so a change asks these and not
    /// the whole list of groups.
    /// </summary>
    private readonly List<Group<T>>[] _watching;
    private readonly Group<T>?[] _holders;
    private int _created;

    protected Context(string name, string[] componentNames)
    {
        _name = name;
        ComponentNames = componentNames;
        _watching = [.. componentNames.Select(_ => new List<Group<T>>())];
        _holders = new Group<T>?[componentNames.Length];
    }

    public string[] ComponentNames { get; }
    public int Count => _entities.Count;

    public T CreateEntity()
    {
        var entity = new T();
        entity.Begin(this, _created++, ComponentNames.Length);
        _entities.Add(entity);
        return entity;
    }

    public T[] GetEntities() => [.. _entities];

    /// The live set of matching entities; equal matchers share one.
    public Group<T> GetGroup(Matcher<T> matcher)
    {
        if (_groups.TryGetValue(matcher, out var known)) return known;
        var group = new Group<T>(matcher);
        // Entities that already match enter before anyone can subscribe, so Added is not heard for
        // them; PrimaryIndex therefore reads the members itself.
        foreach (var entity in _entities) group.Look(entity);
        foreach (var index in matcher.Kinds) _watching[index].Add(group);
        return _groups[matcher] = group;
    }

    /// Destroys all entities; groups and indices stay.
    public void Reset()
    {
        // GetEntities copies, because Destroy takes entities out of _entities; the check skips one
        // that a listener destroyed meanwhile.
        foreach (var entity in GetEntities())
            if (entity.isEnabled) entity.Destroy();
        _created = 0;
    }

    /// The single holder of a unique kind.
    protected T? Holder(int index)
    {
        // No holder gives null, two or more throw; the group is kept per kind, so later calls
        // build no matcher.
        var group = _holders[index] ??= GetGroup(Matcher<T>.AllOf(index));
        return group.Count <= 1 ? group.First : throw new InvalidOperationException($"{_name} has {group.Count} entities with {ComponentNames[index]}.");
    }

    protected Exception Taken(string kind, string component, string property) => new InvalidOperationException(
        $"Could not set {kind}!\n{_name} already has an entity with {component}!\nYou should check if the context already has a {property}Entity before setting it or use context.Replace{kind}().");

    void IEntityOwner.OnAdded(Entity entity, int index)
    {
        foreach (var group in _watching[index]) group.Look((T)entity);
    }

    void IEntityOwner.OnReplaced(Entity entity, int index)
    {
        foreach (var group in _watching[index]) group.Renew((T)entity);
    }

    void IEntityOwner.OnRemoved(Entity entity, int index)
    {
        foreach (var group in _watching[index]) group.Look((T)entity);
    }

    void IEntityOwner.Destroy(Entity entity)
    {
        _entities.Remove((T)entity);
        // Components go one at a time while the entity still has its context, so groups hear of
        // each removal; End comes last, as RemoveComponent throws without a context.
        for (var i = 0; i < ComponentNames.Length; i++)
            if (entity.HasComponent(i)) entity.RemoveComponent(i);
        entity.End();
    }
}

public interface IContext
{
    int Count { get; }
    void Reset();
}
