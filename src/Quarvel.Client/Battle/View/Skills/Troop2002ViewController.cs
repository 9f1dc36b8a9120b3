using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Stars fall one after another, each with a thud.
public sealed class Troop2002ViewController : BaseSkillViewController
{
    protected override float GetLifeTimeOfSkill() => (cardConfig?.Deploytime ?? 1) + 1.5f * SkillValue(SkillValueType.LifeTime);
    protected override string GetShakeEffectPreset() => "Prefabs/FX/ShakePreset/2002Shake";

    protected override bool GoesOn => true;

    protected override void PlaySkillEffect()
    {
        if (cardConfig is not { } card) return;
        var stars = (int)SkillValue(SkillValueType.ProjectileCount);
        var pause = SkillValue(SkillValueType.LifeTime) / Math.Max(1, stars);
        var (fall, height) = (GetActionMoment(), GetActionMoment() * card.Projectilespeed);
        for (var i = 0; i < stars; i++) After(pause * i, () => LetFall(fall, height));
    }

    private void LetFall(float fall, float height)
    {
        var radius = GetRadius();
        var aim = Position + new Vector3((Random.Shared.NextSingle() * 2 - 1) * radius / 3, -Random.Shared.NextSingle() * radius / 4, 0);
        characterMediator?.CreateProjectileInGame(null, fall, aim + new Vector3(0, height, 0), aim);
        PlayShakeEffect(fall);
        After(fall, () =>
        {
            PlaySFX(TroopSoundId.Deploy);
            PlayBehitOnTargets();
        });
    }
}
