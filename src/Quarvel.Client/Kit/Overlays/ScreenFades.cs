namespace Quarvel.Client.Kit;

/// A colour over the whole screen that comes or goes.
public abstract class ScreenFade : Component
{
    public Image image = null!;
    public float duration = 0.3f;
    public int startValue, endValue;
    public Color color = Color.Hex("#15202E");

    protected void Play()
    {
        RectTransform.Stretch();
        Tweens.Kill(this);
        Put(startValue);
        Tweens.Value(startValue, endValue, duration, Put).For(this).Eased(Ease.Linear).OnComplete(() => Pool.Recycle(Owner));
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    private void Put(int opacity) => image.Color = color.Faded(opacity / 255f);
}

/// Clears the screen.
public sealed class ScreenFadeOut : ScreenFade
{
    public ScreenFadeOut() => startValue = 255;

    public void Init(float durationFadeOut)
    {
        duration = durationFadeOut;
        Play();
    }
}

/// Darkens the screen.
public sealed class ScreenFadeIn : ScreenFade
{
    public ScreenFadeIn() => endValue = 255;

    public void Init() => Play();
}

[Template("Prefabs/Popups/ScreenFadeOut")]
internal static class ScreenFadeOutTemplate
{
    private static SceneObject Build()
    {
        var fade = SceneObject.Rect("ScreenFadeOut");
        fade.Add<ScreenFadeOut>().image = fade.Add<Image>();
        // The player may go on while the screen clears.
        fade.Get<Image>()!.BlocksTouches = false;
        return fade;
    }
}

[Template("Prefabs/Popups/ScreenFadeIn")]
internal static class ScreenFadeInTemplate
{
    private static SceneObject Build()
    {
        var fade = SceneObject.Rect("ScreenFadeIn");
        fade.Add<ScreenFadeIn>().image = fade.Add<Image>();
        return fade;
    }
}
