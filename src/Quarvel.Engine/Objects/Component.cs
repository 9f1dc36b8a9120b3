using System.Collections;

namespace Quarvel.Engine;

/// A part of a scene object. Its callbacks come in the order in which they stand here.
public abstract class Component
{
    private bool _created;
    private bool _enabled = true;
    private Scheduler? _routines;

    public SceneObject Owner { get; private set; } = null!;
    public Transform Transform => Owner.Transform;
    public RectTransform RectTransform => Owner.RectTransform;
    public bool IsDestroyed { get; private set; }

    /// Switched on, on a live object whose parents are all active.
    public bool IsRunning { get; private set; }

    internal bool IsStarted { get; set; }

    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value || IsDestroyed) return;
            _enabled = value;
            if (Owner is not { Active: true }) return;
            if (value) Wake();
            else Sleep();
        }
    }

    public T? Get<T>() where T : class => Owner.Get<T>();
    public T? GetInParents<T>() where T : class => Owner.GetInParents<T>();
    public T? GetInChildren<T>(bool includeInactive = false) where T : class => Owner.GetInChildren<T>(includeInactive);

    /// Once, when the object first becomes active, before the call that did it returns.
    protected virtual void OnCreated() { }

    /// At each activation, also when it comes back from the pool.
    protected virtual void OnEnabled() { }

    /// Once, before the first frame.
    protected virtual void OnStart() { }

    protected virtual void OnFixedUpdate() { }
    protected virtual void OnUpdate() { }
    protected virtual void OnLateUpdate() { }
    protected virtual void OnDisabled() { }
    protected virtual void OnDestroyed() { }

    /// The window was minimised, or came back.
    protected virtual void OnPause(bool paused) { }

    protected virtual void OnQuit() { }

    /// Runs until its steps are over or this object is switched off; on an object that is off it does not begin.
    public Routine Run(IEnumerator steps) => Owner.Active ? (_routines ??= new()).Run(steps) : new(null);

    /// Nothing comes if the object is switched off before.
    public Routine CallAfter(float seconds, Action call) => Owner.Active ? (_routines ??= new()).CallAfter(seconds, call) : new(null);

    public void StopRoutines() => _routines?.StopAll();

    internal void Attach(SceneObject owner) => Owner = owner;

    internal void Wake()
    {
        if (IsDestroyed || IsRunning) return;
        if (!_created)
        {
            _created = true;
            Guard(OnCreated);
        }
        if (!_enabled || !Owner.Active || IsRunning) return;
        IsRunning = true;
        Owner.MarkCanvas();
        Frames.Join(this);
        Guard(OnEnabled);
    }

    internal void Sleep()
    {
        if (!IsRunning) return;
        IsRunning = false;
        Owner.MarkCanvas();
        Frames.Leave(this);
        Guard(OnDisabled);
    }

    internal void Die()
    {
        if (IsDestroyed) return;
        Sleep();
        StopRoutines();
        IsDestroyed = true;
        if (_created) Guard(OnDestroyed);
        Owner.Remove(this);
    }

    internal void Start()
    {
        IsStarted = true;
        Guard(OnStart);
    }

    // These three run in each frame, where a delegate for the guard would cost memory.

    internal void FixedUpdate()
    {
        try { OnFixedUpdate(); }
        catch (Exception failure) { Report(failure); }
    }

    internal void Update()
    {
        try { OnUpdate(); }
        catch (Exception failure) { Report(failure); }
    }

    internal void LateUpdate()
    {
        try { OnLateUpdate(); }
        catch (Exception failure) { Report(failure); }
    }

    internal void Pause(bool paused) => Guard(() => OnPause(paused));
    internal void Quit() => Guard(OnQuit);

    /// One failing component must not stop the others' frame.
    private void Guard(Action step)
    {
        try { step(); }
        catch (Exception failure) { Report(failure); }
    }

    private void Report(Exception failure) => Log.Error($"{GetType().Name} on {Owner.Path}", failure);
}
