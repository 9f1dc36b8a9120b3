using System.Numerics;

namespace Quarvel.Client.Kit;

/// On the camera that shows a scene's interface.
public sealed class CameraUi : Component
{
    private static readonly PerRun<Camera?> Own = new(() => null);

    public static Camera? UiCamera => Own.Value.OrNull();

    /// Has a canvas that outlives scenes shown by the present one.
    internal static void Show(Canvas canvas)
    {
        // A scene without a camera of its own for the interface shows it with its last one.
        var camera = UiCamera ?? Camera.Running.MaxBy(c => c.Depth);
        canvas.Camera = camera;
        if (camera is not null) canvas.Owner.SetLayer(BitOperations.TrailingZeroCount(camera.Sees));
    }

    protected override void OnEnabled()
    {
        if (UiCamera is null) Own.Value = Get<Camera>();
    }

    protected override void OnDestroyed() => Own.Value = null;
}
