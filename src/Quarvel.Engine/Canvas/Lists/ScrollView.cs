using System.Numerics;

namespace Quarvel.Engine;

/// <summary>A window on something larger that a finger or the wheel moves. Switched off, it stays where it is.</summary>
public class ScrollView : Component, IDrag, IWheel
{
    /// <summary>The part of its speed that is left after a second of gliding.</summary>
    private const float Slide = 0.135f;

    /// <summary>Seconds in which it springs back over an edge.</summary>
    private const float Spring = 0.1f;

    private const float WheelStep = 90;

    private Vector2 _speed, _last, _grabbed, _start;
    private bool _isHeld;

    /// <summary>What moves. The rectangle around it is the window.</summary>
    public RectTransform? Content { get; set; }

    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>Gives way a little beyond its ends.</summary>
    public bool IsElastic { get; set; } = true;

    /// <summary>Tells the new <see cref="Position"/>.</summary>
    public event Action<Vector2>? Scrolled;

    /// <summary>From 0, left and below, to 1, right and above.</summary>
    public Vector2 Position
    {
        get
        {
            if (Content is null) return new(0, 1);
            var (spare, gone) = (Spare, Window.Box.Min - Inner.Min);
            return new(spare.X > 0 ? gone.X / spare.X : 0, spare.Y > 0 ? gone.Y / spare.Y : 1);
        }
        set
        {
            if (Content is null) return;
            var (spare, gone) = (Spare, Window.Box.Min - Inner.Min);
            Stop();
            Move(new(spare.X > 0 ? gone.X - value.X * spare.X : 0, spare.Y > 0 ? gone.Y - value.Y * spare.Y : 0));
        }
    }

    public float VerticalPosition { get => Position.Y; set => Position = new(Position.X, value); }
    public float HorizontalPosition { get => Position.X; set => Position = new(value, Position.Y); }

    bool IDrag.IsCarried => false;

    private protected RectTransform Window => Content?.Parent as RectTransform ?? RectTransform;

    /// <summary>How much larger the content is than the window.</summary>
    private Vector2 Spare => Vector2.Max(Vector2.Zero, Inner.Size - Window.Size);

    /// <summary>The content as the window sees it.</summary>
    private Box Inner
    {
        get
        {
            var (box, place, scale) = (Content!.Box, Content.LocalPosition, Content.LocalScale);
            var size = new Vector2(scale.X, scale.Y);
            return new(new Vector2(place.X, place.Y) + box.Min * size, box.Size * size);
        }
    }

    public void Stop() => _speed = default;

    bool IDrag.Follows(Vector2 direction) => Content is not null && (MathF.Abs(direction.X) > MathF.Abs(direction.Y) ? Horizontal : Vertical);

    void IDrag.OnTouched(Touch touch) => Stop();

    void IDrag.OnDragBegin(Touch touch)
    {
        _isHeld = true;
        (_grabbed, _start) = (Under(touch), Inner.Min);
    }

    void IDrag.OnDrag(Touch touch)
    {
        if (Content is null) return;
        var way = Along(Under(touch) - _grabbed);
        var wanted = new Box(_start + way, Inner.Size);
        var beyond = Beyond(wanted);
        if (!IsElastic) Move(wanted.Min + beyond - Inner.Min);
        else Move(wanted.Min + beyond - Give(beyond) - Inner.Min);
    }

    void IDrag.OnDragEnd(Touch touch) => _isHeld = false;

    void IWheel.OnWheel(float turns)
    {
        // Over a strip that lies in a list the wheel moves the list.
        if (Content is null) return;
        if (!Vertical && Owner.Parent?.GetInParents<ScrollView>() is IWheel around)
        {
            around.OnWheel(turns);
            return;
        }
        Stop();
        var step = Along(Vertical ? new(0, -turns * WheelStep) : new(turns * WheelStep, 0));
        var wanted = new Box(Inner.Min + step, Inner.Size);
        Move(step + Beyond(wanted));
    }

    protected override void OnDisabled() => (_isHeld, _speed) = (false, default);

    protected override void OnLateUpdate()
    {
        if (Content is null || Time.UnscaledDelta <= 0) return;
        var seconds = Time.UnscaledDelta;
        if (_isHeld)
        {
            // A finger that stops before it lifts leaves the list at rest.
            _speed = Vector2.Lerp(_speed, (Inner.Min - _last) / seconds, Math.Min(1, seconds * 10));
        }
        else
        {
            var back = Along(Beyond(Inner));
            _speed *= MathF.Pow(Slide, seconds);
            if (back.X != 0) _speed.X = 0;
            if (back.Y != 0) _speed.Y = 0;
            if (_speed.LengthSquared() < 1) _speed = default;
            var spring = back.Length() < 0.5f ? back : back * (1 - MathF.Exp(-seconds / Spring * 2));
            Move(_speed * seconds + spring);
        }
        _last = Inner.Min;
    }

    /// <summary>Called whenever the content has moved.</summary>
    protected virtual void OnMoved() { }

    private protected void Move(Vector2 way)
    {
        if (way == default) return;
        Content!.AnchoredPosition += way;
        OnMoved();
        Scrolled?.Invoke(Position);
    }

    private Vector2 Under(Touch touch)
    {
        var local = Window.ToLocal(new(touch.World, 0));
        return new(local.X, local.Y);
    }

    private Vector2 Along(Vector2 way) => new(Horizontal ? way.X : 0, Vertical ? way.Y : 0);

    /// <summary>The way back from beyond the ends; what is smaller than the window lies at its upper left.</summary>
    private Vector2 Beyond(Box inner)
    {
        var window = Window.Box;
        var x = inner.Width <= window.Width || inner.Min.X > window.Min.X ? window.Min.X - inner.Min.X : Math.Max(0, window.Max.X - inner.Max.X);
        var y = inner.Height <= window.Height || inner.Max.Y < window.Max.Y ? window.Max.Y - inner.Max.Y : Math.Min(0, window.Min.Y - inner.Min.Y);
        return Along(new(x, y));
    }

    /// <summary>The further a finger pulls beyond an end, the less the content follows.</summary>
    private Vector2 Give(Vector2 beyond)
    {
        var window = Window.Size;
        return new(Give(beyond.X, window.X), Give(beyond.Y, window.Y));

        static float Give(float pull, float room) => room <= 0 ? 0 : MathF.CopySign((1 - 1 / (MathF.Abs(pull) * 0.55f / room + 1)) * room, pull);
    }
}
