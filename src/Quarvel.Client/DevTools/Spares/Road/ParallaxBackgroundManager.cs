/*
 * Passes a list's sideways position on to the layers at every scroll, and once at the start so
 * that they stand right before anyone scrolls.
 */
using System.Numerics;

namespace Quarvel.Client.DevTools;

/// Moves the layers along with a list that scrolls sideways.
public sealed class ParallaxBackgroundManager : Component
{
    public ScrollView _scrollRect = null!;
    public List<ParallaxBackground> _parallaxBackgrounds = [];

    protected override void OnStart()
    {
        _scrollRect.Scrolled += Move;
        Move(_scrollRect.Position);
    }

    protected override void OnDestroyed() => _scrollRect.Scrolled -= Move;

    private void Move(Vector2 position)
    {
        // Pulled past its end, the list may give 1.08; the layers then stay at 1.
        foreach (var layer in _parallaxBackgrounds) layer.OnUpdatePosition(Math.Clamp(position.X, 0, 1));
    }
}
