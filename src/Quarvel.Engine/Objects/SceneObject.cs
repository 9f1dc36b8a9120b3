namespace Quarvel.Engine;

/// Anything in a scene: a name, a place in the tree, and components that make it something.
/// A tree that hangs nowhere sleeps; it wakes when it is put into a scene or under a live parent.
public sealed partial class SceneObject
{
    private readonly List<Component> _components = [];
    private bool _activeSelf = true;

    public SceneObject(string name = "Object") : this(name, new Transform()) { }

    private SceneObject(string name, Transform transform)
    {
        Name = name;
        Transform = transform;
        transform.Owner = this;
    }

    /// An object with a rectangle, for canvases and all that lies on them.
    public static SceneObject Rect(string name) => new(name, new RectTransform());

    /// An empty live object, in the running scene unless it gets a parent.
    public static SceneObject Create(string name, SceneObject? parent = null)
    {
        var made = new SceneObject(name);
        made.Enter(parent);
        return made;
    }

    public string Name { get; set; }
    public Transform Transform { get; }
    public RectTransform RectTransform => Transform as RectTransform ?? throw new InvalidOperationException($"{Path} has no rectangle: make it with SceneObject.Rect.");

    /// Which cameras see it: a number from 0 to 31.
    public int Layer { get; set; }

    /// Set when the pool made it.
    internal Pooled? Pooled { get; set; }

    public bool IsDestroyed { get; private set; }
    public IReadOnlyList<Component> Components => _components;

    /// Its own switch; `Active` also asks the parents.
    public bool ActiveSelf => _activeSelf;

    public bool Active { get; private set; }

    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    public void SetActive(bool active)
    {
        if (IsDestroyed || _activeSelf == active) return;
        _activeSelf = active;
        Refresh();
    }

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type)!);

    /// Adds the component class of that name; null when there is none.
    public Component? Add(string className) => ComponentTypes.Find(className) is { } type ? Add(type) : null;

    private Component Add(Component component)
    {
        component.Attach(this);
        _components.Add(component);
        if (Active) component.Wake();
        return component;
    }

    /// The first component of that class or interface.
    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
            if (component is T found && !component.IsDestroyed) return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !_activeSelf) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in _children)
            if (child.GetInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    public T? GetInParents<T>() where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
            if (at.Get<T>() is { } found) return found;
        return null;
    }

    /// All of them in this tree, this object's own first.
    public List<T> GetAllInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    private void Collect<T>(List<T> found, bool includeInactive) where T : class
    {
        if (!includeInactive && !_activeSelf) return;
        foreach (var component in _components)
            if (component is T match && !component.IsDestroyed) found.Add(match);
        foreach (var child in _children) child.Collect(found, includeInactive);
    }

    /// With all that is below it.
    public void SetLayer(int layer)
    {
        Layer = layer;
        foreach (var child in _children) child.SetLayer(layer);
    }

    /// Goes at the end of the frame.
    public void Destroy() => Doomed.Add(this);

    public void DestroyNow()
    {
        if (IsDestroyed) return;
        _activeSelf = false;
        Refresh();
        while (_children.Count > 0) _children[^1].DestroyNow();
        foreach (var component in _components.ToArray()) component.Die();
        _components.Clear();
        IsDestroyed = true;
        Leave();
    }

    internal void Remove(Component component) => _components.Remove(component);

    public override string ToString() => Path;
}
