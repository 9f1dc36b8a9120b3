/*
 * Marks the other enemies around the weaver as hit at each of her blows, and spawns her whirl
 * effect.
 */
namespace Quarvel.Client.Battle;

/// The weaver whirls around, and everybody near her feels it.
public sealed class Troop2000ViewController : BaseTroopMeleeViewController
{
    public override void OnActionMoment()
    {
        base.OnActionMoment();
        var data = entity!.entityData.value;
        var reach = (cardConfig?.Damageradius ?? 0) + (cardConfig?.Collisionradius ?? 0);
        // With teams 0 and 1, 1 - teamId is the other side. The direct enemy is then removed,
        // leaving the bystanders.
        var others = GameTools.GetListEntityIdInRange(contexts, 1 - data.teamId, Position, reach);
        others.Remove(data.enemyId);
        if (others.Count > 0) contexts.game.CreateEntity().AddBeHit(others, 0);
        poolService.Spawn("Prefabs/FX/WeaverWhirls", null, Position);
    }
}
