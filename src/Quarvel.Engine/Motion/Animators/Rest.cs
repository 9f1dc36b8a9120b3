using System.Numerics;

namespace Quarvel.Engine;

/// How an animated object was before any state touched it, and how far it is from that now.
internal sealed class Rest(SceneObject thing)
{
    private readonly Vector3 _place = PlaceOf(thing.Transform), _scale = thing.Transform.LocalScale, _angles = thing.Transform.LocalAngles;
    private readonly bool _active = thing.ActiveSelf;
    private readonly float _alpha = AlphaOf(thing);

    // What no state changes belongs to others.
    private bool _isFaded, _isSwitched;

    public Vector2 Offset { get; set => Put(field = value); }

    public Vector2 Scale { get; set => thing.Transform.LocalScale = _scale * new Vector3(field = value, 1); } = Vector2.One;

    public float Angle { get; set => thing.Transform.LocalAngles = _angles + new Vector3(0, 0, field = value); }

    public float Alpha
    {
        set
        {
            _isFaded = true;
            if (thing.Get<CanvasGroup>() is { } group) group.Alpha = value;
            else if (thing.Get<Graphic>() is { } graphic) graphic.Alpha = value;
            else if (thing.Get<ITinted>() is { } tinted) tinted.Color = tinted.Color with { A = value };
        }
    }

    public bool IsActive
    {
        set
        {
            _isSwitched = true;
            thing.SetActive(value);
        }
    }

    public void Restore()
    {
        if (thing.IsDestroyed) return;
        (Offset, Scale, Angle) = (default, Vector2.One, 0);
        if (_isFaded) Alpha = _alpha;
        if (_isSwitched) IsActive = _active;
    }

    public bool IsGone => thing.IsDestroyed;

    private void Put(Vector2 offset)
    {
        var place = _place + new Vector3(offset, 0);
        if (thing.Transform is RectTransform rect) rect.AnchoredPosition3D = place;
        else thing.Transform.LocalPosition = place;
    }

    private static Vector3 PlaceOf(Transform transform) => transform is RectTransform rect ? rect.AnchoredPosition3D : transform.LocalPosition;

    private static float AlphaOf(SceneObject thing) =>
        thing.Get<CanvasGroup>()?.Alpha ?? thing.Get<Graphic>()?.Alpha ?? thing.Get<ITinted>()?.Color.A ?? 1;
}
