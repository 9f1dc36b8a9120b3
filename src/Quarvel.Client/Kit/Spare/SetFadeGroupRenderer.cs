/*
 * Sets one alpha on all listed graphics, at once or through a linear fade from 0 to 1.
 */
namespace Quarvel.Client.Kit;

/// Lets several things appear together.
public sealed class SetFadeGroupRenderer : Component
{
    public List<Graphic> listTargetRenderers = [];

    public void SetAlpha(float value)
    {
        foreach (var graphic in listTargetRenderers) graphic.Alpha = value;
    }

    public void FadeIn(float duration)
    {
        Owner.SetActive(true);
        // An earlier fade would otherwise go on writing its own alpha against the new one.
        Tweens.Kill(this);
        SetAlpha(0);
        Tweens.Value(0f, 1f, duration, SetAlpha).For(this).Eased(Ease.Linear);
    }

    protected override void OnDisabled() => Tweens.Kill(this);
}
