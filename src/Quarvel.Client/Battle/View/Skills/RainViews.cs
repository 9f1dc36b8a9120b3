/*
 * Two spells that rain projectiles on a circle. Troop1004ViewController sends all its arrows at
 * once and settles them with one hit; Troop2002ViewController drops its stars at intervals, each
 * with its own sound, shaking and hit. In both, PlaySkillEffect reads the numbers from card and
 * skill and leaves the impact to After, with the same delay as the flight.
 */
using System.Numerics;

namespace Quarvel.Client;

/// <summary>A volley of arrows from the own castle: half of them around the edge, the others anywhere inside.</summary>
public sealed class Troop1004ViewController : BaseSkillViewController
{
    private const float ShortestFlight = 0.3f;

    protected override bool IsSpell() => true;
    protected override void CallEventPreview() => Announce((cardConfig?.Deploytime ?? 0) + 1.5f * SkillValue(SkillValueType.LifeTime, FirstLevel));

    protected override void PlaySkillEffect()
    {
        if (cardConfig is not { Projectilespeed: > 0 } card) return;
        PlaySFX(TroopSoundId.Deploy);
        var start = EffectCasterSystem.Instance.GetCampPos(IsAlly);
        // One time for all arrows, measured to the centre, so they land together: distance 10 at
        // speed 20 takes 0.5 seconds, distance 4 is raised from 0.2 to 0.3.
        var flight = Math.Max(ShortestFlight, Vector3.Distance(start, Position) / card.Projectilespeed);
        var arrows = (int)SkillValue(SkillValueType.ProjectileCount, FirstLevel);
        // Of 7 arrows 3 go around and 4 inside. A single arrow goes inside, so the division by
        // around is not reached with 0.
        var around = arrows / 2;
        for (var i = 0; i < arrows; i++)
        {
            var (sin, cos) = MathF.SinCos(i < around ? MathF.Tau * i / around : Random.Shared.NextSingle() * MathF.Tau);
            // A share of the radius: 0.9 on the edge; inside, 51 draws in 100 stay within 0.6 and
            // the rest within 0.9.
            var far = i < around ? 0.9f : MathF.Sqrt(Random.Shared.NextSingle()) * (Random.Shared.Next(100) <= 50 ? 0.6f : 0.9f);
            var aim = Position + new Vector3(cos, sin * BattleConfigs.Cir2EllipseScaleValue, 0) * (far * GetRadius());
            characterMediator?.CreateProjectileInGame(null, flight, start, aim);
        }
        After(flight, PlayBehitOnTargets);
    }
}

/// <summary>Stars fall one after another, each with a thud.</summary>
public sealed class Troop2002ViewController : BaseSkillViewController
{
    protected override bool IsSpell() => true;
    /// <summary>
    /// Deploy time 1 and life time 2 give 4 seconds.
    /// </summary>
    protected override float GetLifeTimeOfSkill() => (cardConfig?.Deploytime ?? 1) + 1.5f * SkillValue(SkillValueType.LifeTime, FirstLevel);
    protected override string GetShakeEffectPreset() => "Prefabs/FX/ShakePreset/2002Shake";

    protected override void PlaySkillEffect()
    {
        if (cardConfig is not { } card) return;
        var stars = (int)SkillValue(SkillValueType.ProjectileCount, FirstLevel);
        // Eight stars in 2 seconds fall 0.25 apart, the last beginning at 1.75. The lower bound
        // keeps a count of 0 from dividing.
        var pause = SkillValue(SkillValueType.LifeTime, FirstLevel) / Math.Max(1, stars);
        // The height follows from the time, so that a star falls at the card's speed: 0.5 seconds
        // at 12 is 6 up.
        var (fall, height) = (GetActionMoment(), GetActionMoment() * card.Projectilespeed);
        for (var i = 0; i < stars; i++) After(pause * i, () => LetFall(fall, height));
    }

    private void LetFall(float fall, float height)
    {
        var radius = GetRadius();
        // Up to a third of the radius to either side, and up to a quarter below the centre.
        var aim = Position + new Vector3((Random.Shared.NextSingle() * 2 - 1) * radius / 3, -Random.Shared.NextSingle() * radius / 4, 0);
        characterMediator?.CreateProjectileInGame(null, fall, aim + new Vector3(0, height, 0), aim);
        PlayShakeEffect(fall);
        After(fall, () =>
        {
            PlaySFX(TroopSoundId.Deploy);
            // The aim is not passed on, so the hit does not depend on where this star fell.
            PlayBehitOnTargets();
        });
    }
}
