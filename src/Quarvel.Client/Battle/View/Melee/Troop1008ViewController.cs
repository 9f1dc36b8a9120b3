/*
 * Gives the blacksmith a short punch in scale when deployment starts, and spawns a hammer effect
 * where his enemy stands at each blow.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

/// The blacksmith: the ground feels each blow.
public sealed class Troop1008ViewController : BaseTroopMeleeViewController
{
    private const float punchDuration = 0.3f;

    private static readonly Vector3 punchValue = new(0.18f, 0.18f, 0);

    public override void OnStartDeploy() => Transform.PunchScale(punchValue, punchDuration, 1);

    public override void OnActionMoment()
    {
        base.OnActionMoment();
        // The enemy is looked up at the moment of the blow; if its entity or view is gone, no
        // effect appears.
        if (contexts.game.GetEntityWithEntityUID(entity!.entityData.value.enemyId) is { hasView: true } victim) poolService.Spawn("Prefabs/FX/HammerBlow", null, victim.view.instance.Position);
    }
}
