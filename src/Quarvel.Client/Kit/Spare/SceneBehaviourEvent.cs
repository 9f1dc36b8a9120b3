/*
 * Passes the component's life cycle, pointer input and visibility on to dispatchers that others
 * subscribe to. The one-time update events go out on the first such update only, each guarded by
 * its own flag. Visibility is worked out in OnLateUpdate and dispatched only when it changes.
 */
namespace Quarvel.Client.Kit;

/// Lets a template answer to what happens to its object.
public sealed class SceneBehaviourEvent : Component, IPointerPress, IPointerClick
{
    public OrderedEventDispatcher onAwake { get; } = new();
    public OrderedEventDispatcher onEnable { get; } = new();
    public OrderedEventDispatcher onStart { get; } = new();
    public OrderedEventDispatcher onDisable { get; } = new();
    public OrderedEventDispatcher onMouseDown { get; } = new();
    public OrderedEventDispatcher onMouseUp { get; } = new();
    public OrderedEventDispatcher onMouseUpAsButton { get; } = new();
    public OrderedEventDispatcher onVisible { get; } = new();
    public OrderedEventDispatcher onInvisible { get; } = new();
    public OrderedEventDispatcher onOneTimeFixedUpdate { get; } = new();
    public OrderedEventDispatcher onOneTimeUpdate { get; } = new();
    public OrderedEventDispatcher onOneTimeLateUpdate { get; } = new();

    /// <summary>
    /// The three flags are not reset when the object is disabled, so enabling it again doesn't
    /// repeat the one-time events.
    /// </summary>
    private bool isOneTimeFixedUpdateCalled, isOneTimeUpdateCalled, isOneTimeLateUpdateCalled, _isVisible;

    void IPointerPress.OnPointerDown(Touch touch) => onMouseDown.Dispatch();
    void IPointerPress.OnPointerUp(Touch touch) => onMouseUp.Dispatch();
    void IPointerClick.OnPointerClick(Touch touch) => onMouseUpAsButton.Dispatch();

    protected override void OnCreated() => onAwake.Dispatch();
    protected override void OnEnabled() => onEnable.Dispatch();
    protected override void OnStart() => onStart.Dispatch();
    protected override void OnDisabled() => onDisable.Dispatch();
    protected override void OnFixedUpdate() => Once(ref isOneTimeFixedUpdateCalled, onOneTimeFixedUpdate);
    protected override void OnUpdate() => Once(ref isOneTimeUpdateCalled, onOneTimeUpdate);

    protected override void OnLateUpdate()
    {
        Once(ref isOneTimeLateUpdateCalled, onOneTimeLateUpdate);
        // Spares the search through the cameras while nobody listens; _isVisible then keeps its
        // last value.
        if (onVisible.EventsCount + onInvisible.EventsCount == 0) return;
        var place = new System.Numerics.Vector2(Transform.Position.X, Transform.Position.Y);
        // Sees is a bit mask of layers: for layer 3 it is shifted right by 3 and its lowest bit
        // tested. Only the object's position counts, not its size.
        var isVisible = Camera.Running.Exists(camera => (camera.Sees >> Owner.Layer & 1) != 0 && camera.View.Contains(place));
        // _isVisible starts as false, so an object that begins out of view sends no onInvisible.
        if (isVisible == _isVisible) return;
        _isVisible = isVisible;
        (isVisible ? onVisible : onInvisible).Dispatch();
    }

    private static void Once(ref bool isCalled, OrderedEventDispatcher calls)
    {
        if (isCalled) return;
        // Set before the dispatch, so that a handler which throws or leads back here isn't called
        // twice.
        isCalled = true;
        calls.Dispatch();
    }
}
