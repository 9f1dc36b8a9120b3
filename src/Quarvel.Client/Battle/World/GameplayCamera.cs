using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Looks at the field: at what lies under the fog, at what lies above it, and at the fog's holes.
public sealed partial class GameplayCamera : LocalSingleton<GameplayCamera>
{
    private Tween? tween;

    /// Of the view at rest, in height.
    private float shownShare = 1;

    // Pieces of the template
    public Camera mainCam = null!, revealCam = null!, fogCam = null!;

    /// Of the view when nothing is looked at closely.
    public static float HalfHeight => Math.Clamp(Math.Max(3.6f / Engine.Camera.Aspect, 6.4f), 0, 8);

    public Camera Camera => mainCam;

    protected override void OnCreated()
    {
        base.OnCreated();
        Show(1);
        TurnOnFog(true);
    }

    /// The window may have taken another shape.
    protected override void OnUpdate() => Show(shownShare);

    /// Also draws those whom the fog hides.
    public void ShowHidden() => mainCam.Sees |= 1u << GameplayGeneralVariables.GAMEOBJECT_HIDDEN_LAYER;

    /// Off, everything is seen for a while; it is there all the same.
    public void TurnOnFog(bool isOn) => fogCam.Background = isOn ? Color.White : Color.Black;

    /// Nobody will look at this field again.
    public void Close() => mainCam.Sees = revealCam.Sees = fogCam.Sees = 0;

    public void ZoomIn(float cameraZoomValue, float time) => Zoom(cameraZoomValue, time);
    public void ZoomOut(float time) => Zoom(HalfHeight, time);

    /// Goes close to a place, as far as the field reaches.
    public void LookAt(Vector3 place, float size, float time)
    {
        size = Math.Min(size, HalfHeight);
        var room = new Vector2(Math.Max(0, (HalfHeight - size) * Engine.Camera.Aspect), HalfHeight - size);
        var to = Vector2.Clamp(place.AsVector2(), -room, room);
        Tweens.Kill(Transform);
        Transform.MoveLocalTo(new(to, 0), time).Eased(Ease.InOutQuad);
        Zoom(size, time);
    }

    protected override void OnPause(bool paused)
    {
        if (!paused) TurnOnFog(true);
        if (GameplayCacheData.Now.gameState > GameState.Playing) return;
        tween?.Kill();
        Show(1);
    }

    private void Zoom(float to, float time)
    {
        tween?.Kill();
        tween = Tweens.Value(shownShare, Math.Min(to / HalfHeight, 1), time, Show).Eased(Ease.InOutQuad).For(mainCam);
    }

    private void Show(float share)
    {
        shownShare = share;
        mainCam.Size = revealCam.Size = fogCam.Size = share * HalfHeight;
    }
}
