using System.Numerics;

namespace Quarvel.Engine;

/// What the pool knows of an object that it gave out.
internal sealed class Pooled(Func<SceneObject?> template, Transform transform)
{
    private readonly Vector3 _place = Place(transform), _angles = transform.LocalAngles, _scale = transform.LocalScale;

    public Func<SceneObject?> Template => template;
    public bool IsFree { get; set; }
    public int Lives { get; private set; }

    /// It comes out as its template made it, however it was left.
    public void Begin(Transform transform)
    {
        IsFree = false;
        Lives++;
        if (transform is RectTransform rect) rect.AnchoredPosition3D = _place;
        else transform.LocalPosition = _place;
        transform.LocalAngles = _angles;
        transform.LocalScale = _scale;
    }

    private static Vector3 Place(Transform transform) => transform is RectTransform rect ? rect.AnchoredPosition3D : transform.LocalPosition;
}
