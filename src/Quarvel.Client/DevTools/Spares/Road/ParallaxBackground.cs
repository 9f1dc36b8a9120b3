using System.Numerics;

namespace Quarvel.Client.DevTools;

/// A layer behind a list. Over the whole list it moves by `speed` of its own width; what is far away is slow.
public sealed class ParallaxBackground : Component
{
    public float speed;
    public Vector2 startPosition;

    public void OnUpdatePosition(float x) => RectTransform.AnchoredPosition = startPosition + new Vector2(speed * RectTransform.Size.X * x, 0);
}
