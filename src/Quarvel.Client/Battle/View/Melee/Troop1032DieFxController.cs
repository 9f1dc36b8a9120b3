/*
 * Plays the time between a troop's fall and the rise of its successor. Init dresses the figure,
 * sorts it by its height on the field and starts the Rise coroutine, which runs the death
 * animation, a progress bar, the revival animation and a last effect. At the end the object
 * recycles itself, so whoever spawned it need only call Init.
 */
using System.Collections;
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// A pumpkin lies there, sprouts, and somebody smaller gets up.
public sealed class Troop1032DieFxController : Component
{
    private const int PumpkinLad = 1032;
    private const float dieAnimationDuration = 1, revivalFxTriggerTime = 0.4f, Lingers = 0.45f, FullBefore = 0.2f;

    // Piece of the template
    public BaseAnimationServiceV2 _animationService = null!;

    public void Init(CharacterSide side, bool isFlipX, bool isAlly)
    {
        _animationService.Dress(PumpkinLad, isAlly);
        _animationService.Figure.Order = Renderer.OrderAt(Transform.Position.Y);
        // The length comes from the skill configuration, and the waits in Rise are cut to fit it.
        Run(Rise(side, isFlipX, isAlly, GameSingleton.Instance.GameConfigManager.GetSkillSpellValue(PumpkinLad, SkillValueType.DeployTime, BattleConfigs.FullLevel)));
    }

    /// `seconds`: Until the new one is there.
    private IEnumerator Rise(CharacterSide side, bool isFlipX, bool isAlly, float seconds)
    {
        // With 3 seconds, death plays from 0 to 1, the bar is then given 1.8 seconds, revival
        // starts at 2.6, its effect at 3.0, and the object goes back at 3.45. The length should
        // exceed 1.4 seconds, or the second wait is no longer positive.
        _animationService.FlipX(isFlipX);
        _animationService.PlayAnimation("1032die_" + side);
        yield return Wait.Seconds(dieAnimationDuration);
        EffectCasterSystem.Existing?.CreateDeployProgressBar(isAlly, Transform.Position.AsVector2(), seconds - dieAnimationDuration - FullBefore, !BattleSetup.Now.HasFog, 0);
        yield return Wait.Seconds(seconds - dieAnimationDuration - revivalFxTriggerTime);
        // A pumpkin that was seen is remembered, but not who gets up in the fog.
        if (BattleSetup.Now.HasFog && !isAlly) Owner.SetLayer(ShadowFogSystem.IsInSight(Contexts.sharedInstance.game, Transform.Position.AsVector2()) ? GameplayGeneralVariables.GAMEOBJECT_REVEAL_LAYER : GameplayGeneralVariables.GAMEOBJECT_HIDDEN_LAYER);
        _animationService.PlayAnimation("2032Revival_" + CharacterSide.Back);
        yield return Wait.Seconds(revivalFxTriggerTime);
        // The effect takes over the layer of the pumpkin, so it doesn't betray a rise that the fog
        // hides.
        Pool.Spawn("Prefabs/FX/2032_Revival", null, Transform.Position)?.SetLayer(Owner.Layer);
        yield return Wait.Seconds(Lingers);
        Pool.Recycle(Owner);
    }
}
