namespace Quarvel.Client.Battle;

/// A circle in the colour of whoever cast it, with something in it from the cast on.
public abstract class CircleSkillViewController : BaseSkillViewController
{
    // Pieces of the template
    public SceneObject? skillVisual;
    public EffectPicture? ring;

    public Color allyColor = new(0, 0.7372549f, 1), enemyColor = new(1, 0.38431373f, 0);

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        if (ring is null) return;
        ring.Color = IsAlly ? allyColor : enemyColor;
        ring.Size = new(GetRadius(), GetRadius() * BattleConfigs.Cir2EllipseScaleValue);
        ring.Owner.SetActive(true);
    }

    /// Its ghost has neither circle nor effect.
    internal void Rest()
    {
        skillVisual?.SetActive(false);
        ring?.Owner.SetActive(false);
    }

    protected override bool GoesOn => true;
    protected override void PlaySkillEffect() => skillVisual?.SetActive(true);

    public override void DestroyView()
    {
        Rest();
        base.DestroyView();
    }
}
