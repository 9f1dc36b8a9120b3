/*
 * Places a rectangle by anchors, given as fractions of the parent's rectangle, plus an offset and
 * a size difference. These are what is stored; the size and the anchor point are derived from them
 * and the parent. OnTouched marks both stale, and Measure works them out at the next read, asking
 * the parent for its size first. Code that writes the fields directly must therefore call Touch
 * afterwards, as Set does.
 */
using System.Numerics;

namespace Quarvel.Engine;

/// A place on a canvas: a rectangle hung to points of its parent's rectangle. Its origin is the pivot.
public sealed class RectTransform : Transform
{
    private static readonly Vector2 Middle = new(0.5f);
    private Vector2 _anchorMin = Middle, _anchorMax = Middle, _pivot = Middle, _anchored, _sizeDelta = new(100);
    private float _depth;
    private Vector2 _size, _corner;
    private bool _stale = true;

    public Vector2 AnchorMin { get => _anchorMin; set => Set(ref _anchorMin, value); }
    public Vector2 AnchorMax { get => _anchorMax; set => Set(ref _anchorMax, value); }
    public Vector2 Pivot { get => _pivot; set => Set(ref _pivot, value); }

    /// From the anchors to the pivot.
    public Vector2 AnchoredPosition { get => _anchored; set => Set(ref _anchored, value); }

    public Vector3 AnchoredPosition3D
    {
        get => new(_anchored, _depth);
        set
        {
            _depth = value.Z;
            AnchoredPosition = new(value.X, value.Y);
            // Needed when only the depth changes, because Set returns early if X and Y are the
            // same.
            Touch();
        }
    }

    /// How much larger it is than the space between its anchors.
    public Vector2 SizeDelta { get => _sizeDelta; set => Set(ref _sizeDelta, value); }

    public Vector2 OffsetMin
    {
        // The pivot splits the size difference: with 100 and a pivot of 0.25, 25 lies before the
        // pivot and 75 after it.
        get => _anchored - _sizeDelta * _pivot;
        set => SetOffsets(value, OffsetMax);
    }

    public Vector2 OffsetMax
    {
        get => _anchored + _sizeDelta * (Vector2.One - _pivot);
        set => SetOffsets(OffsetMin, value);
    }

    public Vector2 Size
    {
        get
        {
            Measure();
            return _size;
        }
        // In a parent 200 wide with anchors at 0 and 1, a width of 150 gives a SizeDelta of -50.
        set => SizeDelta = value - (_anchorMax - _anchorMin) * ParentSize;
    }

    /// In its own coordinates.
    public Box Box => new(-_pivot * Size, Size);

    public override Vector3 LocalPosition
    {
        get
        {
            Measure();
            return new(_corner + _anchored, _depth);
        }
        set
        {
            // _corner may be stale here, and the offset is worked out from it.
            Measure();
            _depth = value.Z;
            _anchored = new Vector2(value.X, value.Y) - _corner;
            Touch();
        }
    }

    /// <summary>
    /// Without a RectTransform as parent the room is zero, so the size is SizeDelta alone.
    /// </summary>
    private Vector2 ParentSize => (Parent as RectTransform)?.Size ?? Vector2.Zero;

    /// Fills its parent but for a margin.
    public RectTransform Stretch(float margin = 0) => Stretch(margin, margin, margin, margin);

    public RectTransform Stretch(float left, float bottom, float right, float top)
    {
        (_anchorMin, _anchorMax) = (Vector2.Zero, Vector2.One);
        // Right and top are negated because the upper offset is measured from the upper right
        // anchor, where inward is negative. SetOffsets also touches for the anchors set above.
        SetOffsets(new(left, bottom), new(-right, -top));
        return this;
    }

    /// Anchors and pivot at one point of the parent: (0, 0) its lower left corner, (1, 1) its upper right one.
    public RectTransform At(float anchorX, float anchorY, float x = 0, float y = 0)
    {
        // Sets the pivot too, so At(1, 1) puts the upper right corner of this rectangle on the
        // parent's.
        _anchorMin = _anchorMax = _pivot = new(anchorX, anchorY);
        _anchored = new(x, y);
        Touch();
        return this;
    }

    public RectTransform Sized(float width, float height)
    {
        SizeDelta = new(width, height);
        return this;
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        // Reverses OffsetMin and OffsetMax: -20 to 40 with a pivot of 0.5 gives a size difference
        // of 60 and a position of 10.
        _sizeDelta = max - min;
        _anchored = min + _sizeDelta * _pivot;
        Touch();
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Touch();
    }

    private void Measure()
    {
        if (!_stale) return;
        _stale = false;
        var parent = Parent as RectTransform;
        var room = parent?.Size ?? Vector2.Zero;
        _size = room * (_anchorMax - _anchorMin) + _sizeDelta;
        // From the parent's pivot to the anchor point: a parent 200 wide with pivot 0.5 and both
        // anchors at 0.75 gives 200 * (0.75 - 0.5) = 50.
        _corner = parent is null ? Vector2.Zero : room * (_anchorMin + (_anchorMax - _anchorMin) * _pivot - parent._pivot);
    }

    private protected override void OnTouched() => _stale = true;
}
