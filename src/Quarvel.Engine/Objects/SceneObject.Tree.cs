namespace Quarvel.Engine;

/// The tree of objects. The order of siblings is the order in which a canvas draws them.
public sealed partial class SceneObject
{
    private readonly List<SceneObject> _children = [];

    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => _children;

    /// The scene whose root this is; children ask their root.
    internal Scene? Home { get; private set; }

    /// Taken out of the list first, then put in: moving up or down by one therefore needs no correction.
    public int SiblingIndex
    {
        get => Parent is null ? Home?.Roots.IndexOf(this) ?? 0 : Parent._children.IndexOf(this);
        set
        {
            if (Parent is null) return;
            Parent._children.Remove(this);
            Parent._children.Insert(Math.Clamp(value, 0, Parent._children.Count), this);
            MarkCanvas();
        }
    }

    public void MoveToFront() => SiblingIndex = int.MaxValue;
    public void MoveToBack() => SiblingIndex = 0;

    /// Hangs it under another parent, or with null at the root of the running scene.
    public void SetParent(SceneObject? parent, bool keepWorldPlace = true)
    {
        if (IsDestroyed || (parent == Parent && (parent is not null || Home is not null))) return;
        if (parent is { IsDestroyed: true }) throw new InvalidOperationException($"{parent.Name} is destroyed.");
        if (!keepWorldPlace)
        {
            Hang(parent);
            return;
        }
        var world = Transform.World;
        Hang(parent);
        Transform.PlaceAt(world);
    }

    /// Puts a sleeping tree into the game: its components are created and enabled before this returns.
    public SceneObject Enter(SceneObject? parent = null)
    {
        Hang(parent);
        return this;
    }

    /// Survives the change of scenes.
    public void Persist()
    {
        if (Parent is not null) throw new InvalidOperationException($"{Path}: only an object at the root can outlive its scene.");
        Leave();
        Join(Scenes.Persistent);
    }

    public SceneObject? Find(string name, bool deep = false)
    {
        foreach (var child in _children)
            if (child.Name == name) return child;
        if (!deep) return null;
        foreach (var child in _children)
            if (child.Find(name, true) is { } found) return found;
        return null;
    }

    public bool IsBelow(SceneObject other)
    {
        for (var at = this; at is not null; at = at.Parent)
            if (at == other) return true;
        return false;
    }

    /// Adds a child while a sleeping tree is built.
    public SceneObject With(SceneObject child)
    {
        child.Hang(this);
        return child;
    }

    internal void Join(Scene scene)
    {
        Home = scene;
        scene.Roots.Add(this);
        Refresh();
    }

    private void Hang(SceneObject? parent)
    {
        if (parent is not null && parent.IsBelow(this)) throw new InvalidOperationException($"{Path} cannot hang under its own child {parent.Path}.");
        Leave();
        if (parent is null)
        {
            Transform.Touch();
            Join(Scenes.Running);
            return;
        }
        Parent = parent;
        parent._children.Add(this);
        MarkCanvas();
        Transform.Touch();
        Refresh();
    }

    /// Canvases gather what they draw anew.
    internal void MarkCanvas()
    {
        if (Transform is RectTransform) CanvasList.Changes++;
    }

    private void Leave()
    {
        MarkCanvas();
        Home?.Roots.Remove(this);
        Parent?._children.Remove(this);
        Home = null;
        Parent = null;
    }

    private void Refresh()
    {
        var active = _activeSelf && (Parent?.Active ?? Home is not null);
        if (active == Active) return;
        Active = active;
        if (active)
        {
            foreach (var component in _components.ToArray()) component.Wake();
            foreach (var child in _children.ToArray()) child.Refresh();
            return;
        }
        foreach (var child in _children.ToArray()) child.Refresh();
        foreach (var component in _components.ToArray())
        {
            component.Sleep();
            component.StopRoutines();
        }
    }
}
