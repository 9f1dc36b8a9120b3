using System.Collections;

namespace Quarvel.Client.Kit;

/// A colour over the whole screen that comes or goes.
public abstract class ScreenFade : Component
{
    public const float DarkenSeconds = 0.1f;
    public static readonly Color Dark = Color.Hex("#15202E");

    /// Nothing begins to move on a page that can't be seen yet.
    public static Wait UntilClear => Wait.While(() => LifetimeElement.Existing?.IsCovered == true);

    public Image image = null!;
    public float duration = DarkenSeconds;
    public int startValue, endValue;
    public Color color = Dark;

    public bool IsDark => image.Color.A >= 1;

    protected void Begin(int opacity)
    {
        RectTransform.Stretch();
        Tweens.Kill(this);
        Put(opacity);
    }

    protected Tween Go(int from, int to, float seconds) => Tweens.Whole(from, to, seconds, Put).For(this).Eased(Ease.Linear);

    protected override void OnDisabled() => Tweens.Kill(this);

    private void Put(int opacity) => image.Color = color.Faded(opacity / 255f);
}

/// Clears the screen when what lies below is painted.
public sealed class ScreenFadeOut : ScreenFade
{
    private const float Patience = 4, LongestPainting = 10;

    public ScreenFadeOut() => startValue = 255;

    /// What lies below can be seen, at least a little.
    public bool IsClearing { get; private set; }

    /// `page`: Comes over something bright. That stays until the page is painted, and the screen darkens between them.
    public void Init(float durationFadeOut, SceneObject? page = null)
    {
        (duration, IsClearing) = (durationFadeOut, false);
        Begin(page is null ? startValue : endValue);
        image.BlocksTouches = true;
        Run(Clear(page));
    }

    private IEnumerator Clear(SceneObject? page)
    {
        if (page is not null) yield return Darken(page);
        // The dark is seen first; behind it nobody notices a frame that takes longer.
        yield return null;
        if (IsDark && FreedMemory.IsMuch) FreedMemory.GiveBack();
        // Whoever lies below asks for his pictures when he is drawn.
        yield return Wait.Frames(2);
        for (var begun = Time.UnscaledNow; (Uploads.AreMissed || Ui.IsAnythingHidden) && Time.UnscaledNow - begun < Patience;)
        {
            WaitingFlames.Tend();
            yield return null;
        }
        // The player may go on while the screen clears.
        (IsClearing, image.BlocksTouches) = (true, false);
        Go(startValue, endValue, duration).OnComplete(() => Pool.Recycle(Owner));
    }

    private IEnumerator Darken(SceneObject page)
    {
        var group = page.GetOrAdd<CanvasGroup>();
        try
        {
            group.Alpha = 0;
            for (var begun = Time.UnscaledNow; page.Active && !page.IsPainted() && Time.UnscaledNow - begun < LongestPainting;)
            {
                WaitingFlames.Tend();
                yield return null;
            }
            Go(endValue, startValue, DarkenSeconds);
            yield return Wait.Seconds(DarkenSeconds);
        }
        finally
        {
            // Also when somebody leaves meanwhile.
            group.Alpha = 1;
        }
    }
}

/// Darkens the screen, until somebody clears it.
public sealed class ScreenFadeIn : ScreenFade
{
    public ScreenFadeIn() => endValue = 255;

    public void Init()
    {
        Begin(startValue);
        Go(startValue, endValue, DarkenSeconds);
    }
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
