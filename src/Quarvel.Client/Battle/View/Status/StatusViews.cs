/*
 * Gives stun, frost and shield their own looks on top of the shared handling of one spawned
 * effect. The stun and frost views also name the movement that the unit is held in, while frost
 * and shield work on the mediator's values beyond the effect object.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Stars around the head.
public sealed class StunView(CharacterMediator mediator) : BaseCCLogicView(mediator.Transform, mediator.GetCharacterPartLocalPosition(CharacterPartType.HeadPos), "Prefabs/FX/" + VFXId.BeStunned)
{
    public override TroopState HardCcState => TroopState.Stun;
}

/// The unit turns pale as ice and stands still; the glow under it keeps the colour of its town.
public sealed class FreezeEffectView(CharacterMediator mediator) : BaseCCLogicView(mediator.Transform, Vector3.Zero, "Prefabs/FX/Frozen")
{
    /// <summary>
    /// A tint lasts 0.3 seconds and is renewed once more than 0.2 have passed, so at ordinary frame
    /// rates the next begins before the last has ended.
    /// </summary>
    private const float delayShowEffect = 0.2f, effectDuration = 0.3f;

    private static readonly Color effectColor = new(0.8f, 0.95f, 1);

    private const float Paleness = 0.75f, Shine = 0.3f;

    private double lastTimePlayEffect;

    /// <summary>
    /// The same movement as a stun, but TroopEffectCcController gives it speed 0 while frozen.
    /// </summary>
    public override TroopState HardCcState => TroopState.Stun;

    public override void OnShowEffect()
    {
        base.OnShowEffect();
        mediator.SetFrost(Paleness, Shine);
    }

    public override void OnHideEffect()
    {
        base.OnHideEffect();
        // The frost lies on the figure itself, not on the effect object, so hiding that object
        // wouldn't remove it.
        mediator.SetFrost(0, 0);
    }

    public override void OnUpdate()
    {
        if (!IsShown || Time.Now <= lastTimePlayEffect + delayShowEffect) return;
        mediator.SetCharacterColor(effectColor, effectDuration);
        lastTimePlayEffect = Time.Now;
    }
}

public sealed class ShieldEffectView(CharacterMediator mediator) : BaseCCLogicView(mediator.Transform, mediator.GetCharacterPartLocalPosition(CharacterPartType.BehitPos), "Prefabs/Fx/1031_shield")
{
    public override void OnShowEffect()
    {
        base.OnShowEffect();
        // Has to follow the base call, which spawns the object on first showing.
        ViewObject?.Transform.LocalScale = mediator.effectScaleValue;
    }
}
