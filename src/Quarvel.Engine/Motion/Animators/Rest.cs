using System.Numerics;

namespace Quarvel.Engine;

/// How an animated object was before any state touched it, and how far it is from that now.
internal sealed class Rest(SceneObject thing)
{
    private readonly Vector2 _place = thing.RectTransform.AnchoredPosition;
    private readonly Vector3 _scale = thing.Transform.LocalScale;

    /// Above its place.
    public float Height { set => thing.RectTransform.AnchoredPosition = _place + new Vector2(0, value); }

    public float Scale { set => thing.Transform.LocalScale = _scale * new Vector3(value, value, 1); }

    public bool IsGone => thing.IsDestroyed;

    public void Restore()
    {
        if (!IsGone) (Height, Scale) = (0, 1);
    }
}
