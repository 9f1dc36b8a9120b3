using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// A volley of arrows from the own castle: half of them around the edge, the others anywhere inside.
public sealed class Troop1004ViewController : BaseSkillViewController
{
    private const float ShortestFlight = 0.3f;

    protected override void CallEventPreview() => Announce((cardConfig?.Deploytime ?? 0) + 1.5f * SkillValue(SkillValueType.LifeTime));

    protected override void PlaySkillEffect()
    {
        if (cardConfig is not { Projectilespeed: > 0 } card) return;
        PlaySFX(TroopSoundId.Deploy);
        var start = EffectCasterSystem.Instance.GetCampPos(IsAlly);
        var flight = Math.Max(ShortestFlight, Vector3.Distance(start, Position) / card.Projectilespeed);
        var arrows = (int)SkillValue(SkillValueType.ProjectileCount);
        var around = arrows / 2;
        for (var i = 0; i < arrows; i++)
        {
            var (sin, cos) = MathF.SinCos(i < around ? MathF.Tau * i / around : Random.Shared.NextSingle() * MathF.Tau);
            var far = i < around ? 0.9f : MathF.Sqrt(Random.Shared.NextSingle()) * (Random.Shared.Next(100) <= 50 ? 0.6f : 0.9f);
            var aim = Position + new Vector3(cos, sin * BattleConfigs.Cir2EllipseScaleValue, 0) * (far * GetRadius());
            characterMediator?.CreateProjectileInGame(null, flight, start, aim);
        }
        After(flight, PlayBehitOnTargets);
    }
}
