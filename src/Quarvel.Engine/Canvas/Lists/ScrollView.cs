using System.Numerics;

namespace Quarvel.Engine;

/// A window on something larger that a finger, the wheel or the keys move. At its end it hands over to the one around it. Switched off, it stays where it is.
public partial class ScrollView : Component
{
    private Vector2? _seen;
    private Tween? _glide;

    /// Something else moved it in the last frame.
    private bool _isLed;

    /// What moves. The rectangle around it is the window.
    public RectTransform? Content { get; set; }

    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// Over this length the window's mask lets things fade out, but only where there is more beyond.
    public float SoftEdge { get; set; }

    /// Tells the new `Position`, whoever moved it.
    public event Action<Vector2>? Scrolled;

    /// From 0, left and below, to 1, right and above.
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

    /// How much larger the content is than the window.
    public Vector2 Spare => Content is null ? default : Vector2.Max(Vector2.Zero, Inner.Size - Window.Size);

    private protected RectTransform Window => Content?.Parent as RectTransform ?? RectTransform;

    /// The content as the window sees it.
    private Box Inner => Seen(Content!.Box, Content.LocalPosition, Content.LocalScale);

    /// Ends all movement where it is.
    public void Stop()
    {
        (_speed, _due) = (default, default);
        _glide?.Kill();
        _glide = null;
    }

    /// Glides until that part of the content can be seen.
    /// `at`: Where in the window: 0.5 is its middle, 1 its upper or left edge; without it, the nearest place that shows the whole part.
    public void GlideTo(RectTransform part, float seconds = 0.3f, float? at = null)
    {
        if (Content is null) return;
        var corner = Window.ToLocal(new(part.WorldBox().Min, 0));
        var (far, window) = (Window.ToLocal(new(part.WorldBox().Max, 0)), Window.Box);
        var box = new Box(new(corner.X, corner.Y), new(far.X - corner.X, far.Y - corner.Y));
        var free = window.Size - box.Size;
        var way = at is { } place ? window.Min + free * new Vector2(1 - place, place) - box.Min : Vector2.Clamp(box.Min, Vector2.Min(window.Min, window.Min + free), Vector2.Max(window.Min, window.Min + free)) - box.Min;
        Glide(way, seconds);
    }

    /// A finger that holds the content is stronger; one that comes later ends the glide.
    private protected void Glide(Vector2 way, float seconds)
    {
        way = Along(way);
        way += Beyond(new(Inner.Min + way, Inner.Size));
        if (seconds > 0 && IsHeld) return;
        Stop();
        if (seconds <= 0) Move(way);
        else if (way != default)
        {
            var gone = Vector2.Zero;
            _glide = Tweens.Value(Vector2.Zero, way, seconds, to =>
            {
                Move(to - gone);
                gone = to;
            }).Eased(Ease.InOutSine).For(this).InRealTime();
        }
    }

    /// Called whenever the content has moved.
    protected virtual void OnMoved() { }

    protected override void OnDisabled()
    {
        Drop();
        Stop();
    }

    protected override void OnLateUpdate()
    {
        if (Content is null || Time.UnscaledDelta <= 0) return;
        _isLed = _seen is { } seen && seen != Content.AnchoredPosition;
        if (_isLed)
        {
            (_speed, _due) = (default, default);
            TellMoved();
        }
        else if (!IsHeld && _glide is not { IsOver: false }) Roll(Time.UnscaledDelta);
        _seen = Content.AnchoredPosition;
        Soften();
    }

    private protected void Move(Vector2 way)
    {
        if (way == default) return;
        Content!.AnchoredPosition += way;
        TellMoved();
    }

    private void TellMoved()
    {
        _seen = Content!.AnchoredPosition;
        OnMoved();
        Scrolled?.Invoke(Position);
    }

    private Vector2 Along(Vector2 way) => new(Horizontal ? way.X : 0, Vertical ? way.Y : 0);

    /// The way back from beyond the ends; what is smaller than the window lies at its upper left.
    private Vector2 Beyond(Box inner)
    {
        var window = Window.Box;
        var x = inner.Width <= window.Width || inner.Min.X > window.Min.X ? window.Min.X - inner.Min.X : Math.Max(0, window.Max.X - inner.Max.X);
        var y = inner.Height <= window.Height || inner.Max.Y < window.Max.Y ? window.Max.Y - inner.Max.Y : Math.Min(0, window.Min.Y - inner.Min.Y);
        return Along(new(x, y));
    }

    private void Soften()
    {
        if (SoftEdge <= 0 || Window.Owner.Get<RectMask>() is not { } mask) return;
        var (window, inner) = (Window.Box, Inner);
        var (low, high) = (window.Min - inner.Min, inner.Max - window.Max);
        mask.Softness = Vector4.Clamp(new(low.X, low.Y, high.X, high.Y), Vector4.Zero, new(SoftEdge)) * new Vector4(Horizontal ? 1 : 0, Vertical ? 1 : 0, Horizontal ? 1 : 0, Vertical ? 1 : 0);
    }

    private static Box Seen(Box box, Vector3 place, Vector3 scale)
    {
        var size = new Vector2(scale.X, scale.Y);
        return new(new Vector2(place.X, place.Y) + box.Min * size, box.Size * size);
    }
}
