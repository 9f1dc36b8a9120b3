using Quarvel.Client.App;

namespace Quarvel.Client.Kit;

/// Whoever has to wait can touch nothing, but the screen darkens only when that takes long enough to be noticed.
internal sealed class LateSign : Component
{
    private const float Unnoticed = 0.4f, Darkening = 0.2f;

    private CanvasGroup _group = null!;

    protected override void OnCreated() => _group = Owner.GetOrAdd<CanvasGroup>();

    protected override void OnEnabled()
    {
        _group.Alpha = 0;
        // The street of the start is alive by itself.
        if (Scenes.Running.Name != nameof(SceneName.FirstScene)) Tweens.Value(0, 1, Darkening, alpha => _group.Alpha = alpha).Delayed(Unnoticed).For(this).InRealTime();
    }

    protected override void OnDisabled() => Tweens.Kill(this);
}

public static partial class Ui
{
    /// What waits for an answer puts its flames and words there.
    internal static SceneObject LateSign(this SceneObject screen)
    {
        var wall = screen.With(SceneObject.Rect("Wall"));
        wall.RectTransform.Stretch();
        wall.TouchArea();
        var sign = screen.With(SceneObject.Rect("Sign"));
        sign.RectTransform.Stretch();
        sign.Add<Image>().Color = Color.Black.Faded(200 / 255f);
        sign.Add<LateSign>();
        return sign;
    }
}
