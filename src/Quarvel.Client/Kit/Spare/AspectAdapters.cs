using System.Numerics;

namespace Quarvel.Client.Kit;

/// Scales a part of a screen so that it keeps its share of the width on any screen.
public sealed class CanvasMultiAspectRatio : Component
{
    public float sampleWidthRatio = 9, sampleHeightRatio = 16;

    public void SmartSize()
    {
        var scale = sampleWidthRatio / sampleHeightRatio / GameScreen.GetScreenRatio();
        RectTransform.LocalScale = new(scale, scale, 0);
    }

    protected override void OnStart() => SmartSize();
    protected override void OnEnabled() => SmartSize();
}

/// Moves a camera back on tall screens, until the field fits their width.
public sealed class CameraMultiAspectRatio : Component
{
    private const float FieldWidth = 1280, PixelsPerUnit = 100, Margin = 0.1f;

    /// Off, it goes by the angle at which the camera sees the field.
    public bool isOrthographic = true;

    public float sampleHeightRatio = 16, sampleWidthRatio = 9;
    public float sampleOrthoCameraSize = 6.4f;

    /// Kept back, so that a shaking camera shows no edge.
    public float offsetForShake = 0.1f;

    private float lastScreenAspectRatio;
    private Camera? camera;

    public void SmartSize()
    {
        if (camera is not null)
        {
            if (isOrthographic) camera.Size = CameraOrthographicSizeCalculator() - offsetForShake;
            else camera.FieldOfView = CameraPerspectiveFieldCalculator();
        }
        lastScreenAspectRatio = Camera.Aspect;
    }

    public float CameraOrthographicSizeCalculator() =>
        Camera.Aspect > 0.5f ? sampleOrthoCameraSize : sampleOrthoCameraSize * (sampleWidthRatio / sampleHeightRatio / Camera.Aspect);

    public float CameraPerspectiveFieldCalculator()
    {
        var distance = MathF.Abs(Transform.Position.Z) * PixelsPerUnit;
        return MathF.Round(float.RadiansToDegrees(2 * MathF.Atan(FieldWidth / Camera.Aspect * 0.5f / distance)) - Margin, 1);
    }

    protected override void OnCreated()
    {
        camera = Get<Camera>();
        SmartSize();
    }

    protected override void OnUpdate()
    {
        if (Camera.Aspect != lastScreenAspectRatio) SmartSize();
    }
}

/// As wide as the screen allows.
public sealed class RectTransformScaleWithScreenWidthBlock : Component
{
    public float withByRatio189 = 720;

    protected override void OnEnabled() => RectTransform.Size = new(2 * GameScreen.GetScreenRatio() * withByRatio189, RectTransform.Size.Y);
}

/// Takes its place on the canvas when it starts.
public sealed class SetRectTransformPositionOnEnable : Component
{
    public Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), positionXY;

    protected override void OnStart() => (RectTransform.AnchorMin, RectTransform.AnchorMax, RectTransform.AnchoredPosition) = (anchorMin, anchorMax, positionXY);
}
