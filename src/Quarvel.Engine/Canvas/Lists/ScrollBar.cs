/*
 * Sizes, places and fades a handle by the position and spare length of its View. Each late update
 * compares both with the last ones seen; a change resets the idle time, which Show turns into
 * opacity. Dragging goes the other way: it sets VerticalPosition, and the next late update notices
 * that like any other movement.
 */
namespace Quarvel.Engine;

/// Tells where a list is while it moves, and fades soon after. Its object slides along the right edge of its parent; it can be pulled.
public sealed class ScrollBar : Component, IDrag
{
    private const float Shortest = 44, Margin = 8, Rest = 0.9f, Fading = 0.25f;

    private CanvasGroup _group = null!;
    private (float Position, float Spare)? _seen;
    /// <summary>
    /// Starts past the fade, so the bar stays hidden until something changes.
    /// </summary>
    private float _idle = Rest + Fading, _grabbed, _start;

    public ScrollView? View { get; set; }

    bool IDrag.IsCarried => false;

    /// How far it can slide.
    private float Way => ((Transform.Parent as RectTransform)?.Size.Y ?? 0) - 2 * Margin - RectTransform.Size.Y;

    void IDrag.OnDragBegin(Touch touch) => (_grabbed, _start) = (Height(touch), View?.VerticalPosition ?? 0);

    void IDrag.OnDrag(Touch touch)
    {
        // Pulled 50 of a Way of 200, the position moves 0.25 from where the drag began.
        if (View is not null && Way > 0) View.VerticalPosition = Math.Clamp(_start + (Height(touch) - _grabbed) / Way, 0, 1);
    }

    protected override void OnCreated()
    {
        _group = Owner.GetOrAdd<CanvasGroup>();
        Show();
    }

    protected override void OnLateUpdate()
    {
        if (View is not { Content: not null }) return;
        var now = (View.VerticalPosition, View.Spare.Y);
        _idle = _seen is { } seen && seen != now ? 0 : _idle + Time.UnscaledDelta;
        _seen = now;
        // Goes on one longest frame past the fade, so that a last Show can bring the opacity to 0.
        if (_idle <= Rest + Fading + Time.LongestFrame) Show();
    }

    private void Show()
    {
        var (position, spare) = _seen ?? default;
        _group.Alpha = spare <= 0 ? 0 : Math.Clamp(1 - (_idle - Rest) / Fading, 0, 1);
        _group.BlocksTouches = _group.Alpha > 0;
        if (_group.Alpha <= 0 || Transform.Parent is not RectTransform track) return;
        var room = track.Size.Y - 2 * Margin;
        // Pulled beyond its end, the list squeezes it.
        var over = Math.Max(0, Math.Max(-position, position - 1)) * spare;
        // A track of 400 with 1600 spare gives 384 * 400 / 2000 = 76.8, less `over`.
        var height = Math.Max(Shortest / 2, Math.Max(Shortest, room * track.Size.Y / (track.Size.Y + spare)) - over);
        (RectTransform.AnchorMin, RectTransform.AnchorMax, RectTransform.Pivot) = (new(1, 0), new(1, 0), new(1, 0));
        RectTransform.SizeDelta = new(RectTransform.SizeDelta.X, height);
        RectTransform.AnchoredPosition = new(0, Margin + Math.Clamp(position, 0, 1) * (room - height));
    }

    private float Height(Touch touch) => Transform.Parent is { } track ? track.ToLocal(new(touch.World, 0)).Y : 0;
}
