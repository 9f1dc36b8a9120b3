/*
 * Plays the bell as a chain of delayed steps: PlaySkillEffect lets it fall, Land strikes at the
 * action moment, and Ring follows 0.1 seconds later, then lifts the bell and hides it. The steps
 * go through After, which drops them once the view is no longer ready or has been set up anew.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// The great bell falls out of the sky, and rings where it lands.
public sealed class Skill0ViewController : BaseSkillViewController
{
    private const float Height = 6, Stillness = 0.1f, Rings = 0.55f, Leaves = 0.3f;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        characterMediator?.SetVisible(false);
    }

    protected override void PlaySkillEffect()
    {
        poolService.Spawn("Prefabs/FX/BellShadow", null, Position);
        // Arranged before the figure is checked, so sound and hits come even without a bell to
        // show.
        After(GetActionMoment(), Land);
        if (characterMediator is not { animationService: { } bell } figure) return;
        figure.SetVisible(true);
        // Nobody stands in front of it.
        bell.Figure.SortingLayer = SortingLayer.Air;
        bell.PlayAnimation("Fall");
        // A tween left over from an earlier use would pull at the position that is set next.
        Tweens.Kill(bell.Transform, complete: true);
        bell.Transform.LocalPosition = new(0, Height, 0);
        // Lasts as long as the wait for Land, so the bell touches the ground when the hits come.
        bell.Transform.MoveLocalTo(Vector3.Zero, GetActionMoment()).Eased(Ease.InQuad);
    }

    protected override string GetShakeEffectPreset() => "Prefabs/FX/ShakePreset/0Shake";

    /// For a blink everything stands still, then the ground knows it.
    private void Land()
    {
        PlaySFX(TroopSoundId.Deploy);
        poolService.Spawn("Prefabs/FX/BellLands", null, Position);
        PlayBehitOnTargets();
        After(Stillness, Ring);
    }

    private void Ring()
    {
        EffectCasterSystem.Instance.Cast(VFXId.BurnMarkType0, Position);
        PlayShakeEffect(0);
        if (characterMediator?.animationService is not { } bell) return;
        bell.PlayAnimation("Ring");
        bell.Transform.PunchScale(bell.Transform.LocalScale * new Vector3(0.2f, -0.25f, 0), 0.35f, 6);
        After(Rings, () => bell.Transform.MoveLocalTo(new(0, Height, 0), Leaves).Eased(Ease.InQuad));
        // 0.85 seconds after the ring begins, when the rise is over.
        After(Rings + Leaves, () => characterMediator?.SetVisible(false));
    }
}
