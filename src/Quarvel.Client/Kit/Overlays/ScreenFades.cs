using System.Collections;

namespace Quarvel.Client.Kit;

/// A colour over the whole screen that comes or goes.
public abstract class ScreenFade : Component
{
    public static readonly Color Dark = Color.Hex("#15202E");

    public Image image = null!;
    public float duration = 0.3f;
    public int startValue, endValue;
    public Color color = Dark;

    protected void Play()
    {
        Begin();
        Tweens.Value(startValue, endValue, duration, Put).For(this).Eased(Ease.Linear).OnComplete(() => Pool.Recycle(Owner));
    }

    protected void Begin()
    {
        RectTransform.Stretch();
        Tweens.Kill(this);
        Put(startValue);
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    private void Put(int opacity) => image.Color = color.Faded(opacity / 255f);
}

/// Clears the screen when what lies below is painted.
public sealed class ScreenFadeOut : ScreenFade
{
    private const float Patience = 4;

    public ScreenFadeOut() => startValue = 255;

    public void Init(float durationFadeOut)
    {
        duration = durationFadeOut;
        Begin();
        image.BlocksTouches = true;
        Run(Clear());
    }

    private IEnumerator Clear()
    {
        // The dark is seen first; behind it nobody notices a frame that takes longer.
        yield return null;
        if (FreedMemory.IsMuch) FreedMemory.GiveBack();
        // Whoever lies below asks for his pictures when he is drawn.
        yield return Wait.Frames(2);
        for (var begun = Time.UnscaledNow; Uploads.AreMissed && Time.UnscaledNow - begun < Patience;)
        {
            WaitingFlames.Tend();
            yield return null;
        }
        // The player may go on while the screen clears.
        image.BlocksTouches = false;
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
