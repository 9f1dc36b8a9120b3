/*
 * Adds lightning to a melee hero through the hooks of the base view. Her two lights go on in
 * InitializeView and off in DestroyView; the landing and each blow cast their effects through
 * EffectCasterSystem.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Brona: lightning strikes where she lands, and a little with each blow.
public sealed class Hero0ViewController : BaseTroopMeleeViewController
{
    private const int DeployRow = 600;

    // Pieces of the template
    public ParticleEffect? lightFX, sparkFX;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        Light(true);
    }

    public override void OnStartDeploy()
    {
        // One radius serves both the circle shown and the hole in the fog, so the two match.
        var radius = gameSingleton.GameConfigManager.GetSkillSpellValue(DeployRow, SkillValueType.Radius, 1);
        var effects = EffectCasterSystem.Instance;
        effects.CastSkillRange(entity!.entityData.value.teamId, radius, Position.AsVector2(), 1);
        effects.Cast(VFXId.HeroDeployWithThunder, Position, FogLayer);
        effects.CreateTemporaryDefog(Position, radius, 1);
        effects.Cast(VFXId.BurnMarkType0, Position);
        PlayShakeEffect(0.1f);
    }

    protected override string GetShakeEffectPreset() => "Prefabs/FX/ShakePreset/Hero0DeployShake";
    public override bool IsStandingOnCastle() => false;

    public override void OnActionMoment()
    {
        // The lightning needs an enemy that still exists and has a view to be struck. Without one
        // it is left out, but the base still gets its action moment.
        if (entity is { hasEntityData: true } && contexts.game.GetEntityWithEntityUID(entity.entityData.value.enemyId) is { hasView: true, hasTroopView: true } enemy)
            EffectCasterSystem.Instance.Cast(VFXId.SingleLightningHit_0, GetHitPlace(enemy));
        base.OnActionMoment();
    }

    public override void DestroyView()
    {
        Light(false);
        base.DestroyView();
    }

    /// <summary>
    /// The pieces are optional: a template without one of them simply shows less.
    /// </summary>
    private void Light(bool on)
    {
        lightFX?.Owner.SetActive(on);
        sparkFX?.Owner.SetActive(on);
    }
}
