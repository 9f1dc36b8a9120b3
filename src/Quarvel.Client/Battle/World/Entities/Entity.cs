/*
 * Stores components in an array with one slot per kind and reports each change to the owning
 * context, which updates its groups. The context calls Begin to give the entity its owner and
 * slots, and End to take both away; from then on changing calls throw, while HasComponent just
 * answers false. A slot is written before the context is told, so listeners see the new state.
 */
namespace Quarvel.Client.Battle;

/// A row of component slots in a context.
public abstract class Entity
{
    private IComponent?[] _slots = [];
    private IEntityOwner? _context;

    public int CreationIndex { get; private set; }
    public bool isEnabled => _context is not null;

    internal void Begin(IEntityOwner context, int creationIndex, int kinds) => (_context, CreationIndex, _slots) = (context, creationIndex, new IComponent?[kinds]);

    internal void End()
    {
        _context = null;
        _slots = [];
    }

    public bool HasComponent(int index) => index < _slots.Length && _slots[index] is not null;

    public IComponent GetComponent(int index) =>
        index < _slots.Length && _slots[index] is { } held ? held : throw new InvalidOperationException($"{this} does not hold {KindName(index)}.");

    public void AddComponent(int index, IComponent component)
    {
        var context = Living();
        if (_slots[index] is not null) throw new InvalidOperationException($"{this} already holds {KindName(index)}.");
        _slots[index] = component;
        context.OnAdded(this, index);
    }

    /// The held component after its fields were written anew, or a first one.
    public void ReplaceComponent(int index, IComponent component)
    {
        var context = Living();
        // An empty slot takes the path of an add, so groups test whether the entity matches now;
        // OnReplaced reaches only groups that already have it.
        if (_slots[index] is null)
        {
            AddComponent(index, component);
            return;
        }
        // This can be the very object that Reuse handed out and the caller refilled, so its old
        // values are gone before listeners hear of the change.
        _slots[index] = component;
        context.OnReplaced(this, index);
    }

    public void RemoveComponent(int index)
    {
        var context = Living();
        if (_slots[index] is null) throw new InvalidOperationException($"{this} does not hold {KindName(index)}.");
        // Emptied first: a Removed listener can no longer read the component here and must have
        // kept what it needs, as PrimaryIndex does with _keys.
        _slots[index] = null;
        context.OnRemoved(this, index);
    }

    public void Destroy() => Living().Destroy(this);

    /// The object to fill for an add or a replace: the one that is held, so that steady replacing makes no garbage.
    protected T Reuse<T>(int index) where T : class, IComponent, new() => index < _slots.Length && _slots[index] is T held ? held : new T();

    public override string ToString() => $"{GetType().Name} {CreationIndex}";

    private IEntityOwner Living() => _context ?? throw new InvalidOperationException($"{this} is destroyed.");

    private string KindName(int index) => _context?.ComponentNames[index] ?? $"component {index}";
}

internal interface IEntityOwner
{
    string[] ComponentNames { get; }
    void OnAdded(Entity entity, int index);
    void OnReplaced(Entity entity, int index);
    void OnRemoved(Entity entity, int index);
    void Destroy(Entity entity);
}
