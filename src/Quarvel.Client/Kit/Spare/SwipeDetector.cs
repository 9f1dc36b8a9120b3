using System.Numerics;

namespace Quarvel.Client.Kit;

/// Tells of quick strokes over the screen.
public sealed class SwipeDetector : Component
{
    /// On a screen of the design's width, so that a large window needs no longer stroke.
    public float swipeThreshold = 50;

    public float timeThreshold = 0.3f;

    public event Action? OnSwipeLeft, OnSwipeRight, OnSwipeUp, OnSwipeDown;

    private Vector2 fingerDown, fingerUp;
    private double fingerDownTime, fingerUpTime;

    public void CheckSwipe()
    {
        if (fingerUpTime - fingerDownTime > timeThreshold) return;
        var way = fingerDown - fingerUp;
        if (MathF.Abs(way.X) > swipeThreshold) (way.X > 0 ? OnSwipeRight : OnSwipeLeft)?.Invoke();
        if (MathF.Abs(way.Y) > swipeThreshold) (way.Y > 0 ? OnSwipeUp : OnSwipeDown)?.Invoke();
        fingerUp = fingerDown;
    }

    protected override void OnUpdate()
    {
        if (Pointer.WasPressed) (fingerDown, fingerUp, fingerDownTime) = (Finger, Finger, Time.UnscaledNow);
        if (!Pointer.WasReleased) return;
        (fingerDown, fingerUpTime) = (Finger, Time.UnscaledNow);
        CheckSwipe();
    }

    private static Vector2 Finger => Pointer.Position * Canvas.Reference;
}
