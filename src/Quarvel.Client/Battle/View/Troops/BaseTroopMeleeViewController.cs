/*
 * Creates the hit with no delay on the action moment itself, while the picture of it also needs
 * this unit's figure and an enemy with a view.
 */
namespace Quarvel.Client.Battle;

/// Its blow lands at once.
public class BaseTroopMeleeViewController : BaseTroopViewController
{
    public override void OnActionMoment()
    {
        base.OnActionMoment();
        var target = entity!.entityData.value.enemyId;
        contexts.game.CreateEntity().AddBeHit([target], 0);
        if (GetCharacterMediator() is not { } figure || contexts.game.GetEntityWithEntityUID(target) is not { hasView: true, hasTroopView: true } enemy) return;
        figure.PlayBehitOnTarget(GetHitPlace(enemy), null, true);
    }
}
