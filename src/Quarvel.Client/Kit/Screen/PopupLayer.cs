namespace Quarvel.Client.Kit;

/// A popup in its place on the screen. The dark below it outlives it until it has faded.
internal sealed class PopupLayer
{
    private readonly Image? _cover;
    private float _light = 1;
    private bool _hasLeft;

    public PopupLayer(UiElementShowUp element, SceneObject canvas)
    {
        Element = element;
        if (!element.WantsCover) return;
        _cover = canvas.With(SceneObject.Rect("Cover")).Add<Image>();
        _cover.RectTransform.Stretch();
        _cover.Owner.SetLayer(canvas.Layer);
        (_cover.Color, _cover.BlocksTouches) = (Color.Black.Faded(0), !element.allowClick);
    }

    public UiElementShowUp Element { get; }
    public RectTransform Popup => Element.targetPopupTransform!;

    /// Still there, but the dark goes already.
    public bool IsLeaving { get; set; }

    public bool IsGone => _hasLeft || !Popup.Owner.Exists();

    /// Nothing is left of it.
    public bool IsFaded => IsGone && _cover is not { Color.A: > 0 };

    /// However dark it still is, what lies below can be touched again.
    public void Leave()
    {
        _hasLeft = true;
        _cover?.BlocksTouches = false;
    }

    public void MoveCoverToFront() => _cover?.Owner.MoveToFront();

    /// `above`: The light that the covers above let through. This one takes no more than is missing, and tells what is left.
    public float Shade(float light, float darker, float brighter, float above)
    {
        if (_cover is null) return above;
        if (IsGone) _cover.BlocksTouches = false;
        _light += Math.Clamp(light - _light, -darker, brighter);
        _cover.Color = Color.Black.Faded(_light < above ? 1 - _light / above : 0);
        return Math.Min(_light, above);
    }

    public void TakeAway() => _cover?.Owner.Destroy();
}
