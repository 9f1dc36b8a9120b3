using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// <summary>Stars around the head.</summary>
public sealed class StunView(CharacterMediator mediator) : BaseCCLogicView(mediator.Transform, mediator.GetCharacterPartLocalPosition(CharacterPartType.HeadPos), "Prefabs/FX/" + VFXId.BeStunned)
{
    public override TroopState HardCcState => TroopState.Stun;
}

/// <summary>The unit turns blue and stands still.</summary>
public sealed class FreezeEffectView(CharacterMediator mediator) : BaseCCLogicView(mediator.Transform, Vector3.Zero, "Prefabs/FX/Frozen")
{
    private const float delayShowEffect = 0.2f, effectDuration = 0.3f;

    private static readonly Color effectColor = new(0, 0.9607843f, 1);

    private double lastTimePlayEffect;

    public override TroopState HardCcState => TroopState.Stun;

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
        ViewObject?.Transform.LocalScale = mediator.effectScaleValue;
    }
}
