/*
 * Builds the marks on the ground for units that arrive, towers being built and skills being cast,
 * and a bare ghost that has only its ExtrapolateView. The deploy clock and the building site each
 * pair a GaugeRenderer with a component that receives it in its gauge field; only the look is set
 * here, not how far the gauge is filled. The colour of a skill's ring is settled once, from the
 * side given to Build.
 */
namespace Quarvel.Client.Battle;

[Template("Prefabs/FX/ExtrapolateView")]
internal static class ExtrapolateViewTemplate
{
    public static SceneObject Build()
    {
        var ghost = new SceneObject("Ghost");
        ghost.Add<ExtrapolateView>();
        return ghost;
    }
}

[Template("Prefabs/FX/DeployUnit")]
internal static class DeployUnitTemplate
{
    /// <summary>
    /// The clock shares the Shadows layer with other marks, such as the grid cell of the card
    /// preview at order 1, and has to lie above them.
    /// </summary>
    private const int OverMarks = 20_000;

    public static SceneObject Build()
    {
        var clock = new SceneObject("DeployClock");
        var gauge = clock.Add<GaugeRenderer>();
        (gauge.Sprite, gauge.Size, gauge.Fill) = (Resources.Load<Sprite>("GUI/Hud/Arrival"), new(2.5f, 1.8f), Fill.Clockwise);
        (gauge.Background, gauge.SortingLayer, gauge.Order) = (Color.Hex("#2B1B2E60"), SortingLayer.Shadows, OverMarks);
        clock.Add<DeployUnitProgressBar>().gauge = gauge;
        return clock;
    }
}

[Template("Prefabs/FX/BuildProgress")]
internal static class BuildProgressTemplate
{
    public static SceneObject Build()
    {
        var site = new SceneObject("BuildingSite");
        var gauge = site.Add<GaugeRenderer>();
        (gauge.Sprite, gauge.Size, gauge.Fill, gauge.SortingLayer) = (Resources.Load<Sprite>("GUI/Hud/Arrival"), new(2, 1.6f), Fill.Clockwise, SortingLayer.Shadows);
        (gauge.Background, gauge.LowColor, gauge.HighColor) = (Color.Hex("#2B1B2E60"), Color.Hex("#F7A823"), Color.Hex("#FFD98A"));
        site.Add<TowerBuildProgress>().gauge = gauge;
        return site;
    }
}

/// A ring on the ground in the colour of whoever cast.
[Template("Prefabs/FX/SkillRangePreview_*")]
internal static class SkillRangeTemplate
{
    public static SceneObject Build(string side)
    {
        var effect = new SceneObject("SkillRange");
        var ring = effect.With(new("Ring")).Add<SpriteRenderer>();
        (ring.Sprite, ring.SortingLayer) = (Resources.Load<Sprite>("GUI/Hud/Circle"), SortingLayer.Shadows);
        // Only the exact text "Ally" gives the ally colour; everything else, "ally" included, gets
        // the enemy's.
        ring.Color = side == "Ally" ? GameplayGeneralVariables.COLOR_DEPLOY_ALLY : GameplayGeneralVariables.COLOR_DEPLOY_ENEMY;
        effect.Add<EffectScaleChildren>().listChildren = [ring.Transform];
        return effect;
    }
}
