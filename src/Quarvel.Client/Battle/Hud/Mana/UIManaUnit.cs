namespace Quarvel.Client.Battle;

/// One flame under its glass: burning, just catching, or cold.
public sealed class UIManaUnit : Component
{
    public SceneObject unitFillBar = null!;

    /// Its width tells how far the flame has caught.
    public RectTransform unitProgressBar = null!;

    public float barMaxWidth;

    private Tween? tween;

    public void StartProgressBar(float duration)
    {
        tween?.Kill();
        SetWidth(0);
        tween = Tweens.Value(0, barMaxWidth, duration, SetWidth).Eased(Ease.Linear).For(this).OnComplete(FillBarComplete);
    }

    public void FillBarComplete()
    {
        Transform.PunchScale(new(0.15f), 0.3f, 2, 0.4f);
        ShowUnitFillBar(true);
        ShowUnitProgressBar(false);
    }

    public void ShowUnitFillBar(bool isShown) => unitFillBar.SetActive(isShown);

    public void ShowUnitProgressBar(bool isShown)
    {
        unitProgressBar.Owner.SetActive(isShown);
        if (!isShown) tween?.Kill();
    }

    private void SetWidth(float width) => unitProgressBar.SizeDelta = unitProgressBar.SizeDelta with { X = width };
}

/// A flame that is as tall as its rectangle is wide.
public sealed class CatchingFlame : Component
{
    private const float Spark = 0.25f;

    public RectTransform progress = null!;
    public float full;

    protected override void OnUpdate()
    {
        var lit = Spark + (1 - Spark) * progress.SizeDelta.X / full;
        Transform.LocalScale = new(lit, lit, 1);
    }
}
