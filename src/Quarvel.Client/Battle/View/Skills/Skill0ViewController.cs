using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// <summary>The great bell falls, and rings where it lands.</summary>
public sealed class Skill0ViewController : BaseSkillViewController
{
    private const string Fall = "Anim";
    private const float FallSeconds = 1;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        characterMediator?.SetVisible(false);
    }

    protected override void PlaySkillEffect()
    {
        characterMediator?.SetVisible(true);
        characterMediator?.animationController?.PlayAnimation(Fall, 1, false, false);
        After(GetActionMoment(), Land);
        After(FallSeconds, () => characterMediator?.SetVisible(false));
    }

    protected override string GetShakeEffectPreset() => "Prefabs/FX/ShakePreset/0Shake";

    private void Land()
    {
        PlaySFX(TroopSoundId.Deploy);
        poolService.Spawn("Prefabs/FX/BellLands", null, Position);
        EffectCasterSystem.Instance.Cast(VFXId.BurnMarkType0, Position, false, null);
        PlayShakeEffect(0);
        PlayBehitOnTargets();
    }
}
