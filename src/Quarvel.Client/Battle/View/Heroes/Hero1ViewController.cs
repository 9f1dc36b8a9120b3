/*
 * Lets foxes appear around a ranged hero, once as she is deployed and again whenever her
 * SpecialMove reports a call. Both go through ShowFoxes, which reads number and formation from the
 * row it is given. InitializeView starts the timing and the lights, and DestroyView puts the
 * lights out.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Kessa: foxes come with her, and when she calls.
public sealed class Hero1ViewController : BaseRangerTroopViewController
{
    private const int CallRow = 601, DeployRow = 701;

    // Pieces of the template
    public ParticleEffect? auraFX, flameFX;

    private readonly SpecialMove call = new(rest: 0.9f);

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        // The same SpecialMove serves as long as this view does, so its timing is begun again with
        // each initialization.
        call.Begin();
        Light(true);
    }

    public override void OnStartDeploy()
    {
        // The default offset is zero: this one appears exactly where she stands.
        Cast(VFXId.HeroDeployGumiho, default);
        ShowFoxes(DeployRow);
    }

    /// She throws the same fire wherever she stands.
    public override bool IsStandingOnCastle() => true;

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        if (call.IsMadeNow(entity, dt)) ShowFoxes(CallRow);
    }

    public override void DestroyView()
    {
        Light(false);
        base.DestroyView();
    }

    private void ShowFoxes(int row)
    {
        var config = gameSingleton.GameConfigManager;
        var (count, formation) = ((int)config.GetSkillSpellValue(row, SkillValueType.Count, BattleConfigs.FullLevel), (int)config.GetSkillSpellValue(row, SkillValueType.FormationID, BattleConfigs.FullLevel));
        // Places count from zero: a count of 3 asks the formation for places 0, 1 and 2, and a
        // count of 0 shows no foxes.
        for (var place = 0; place < count; place++) Cast(VFXId.HeroGumihoSummon, config.GetOffsetWithFormation(formation, place));
    }

    private void Cast(VFXId effect, Vector2 offset) =>
        EffectCasterSystem.Instance.Cast(effect, Position + new Vector3(offset, 0), FogLayer);

    private void Light(bool on)
    {
        auraFX?.Owner.SetActive(on);
        flameFX?.Owner.SetActive(on);
    }
}
