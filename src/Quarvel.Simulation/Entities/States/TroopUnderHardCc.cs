/*
 * Keeps a unit idle while hard control lasts, then leaves through the state controller.
 * TroopEntity pushes orders onto the stack meanwhile, and they outrank the state that was
 * interrupted.
 */
namespace Quarvel.Simulation;

/// Stunned, frozen, pushed or away: waits, then obeys the newest order or goes on as before.
public class TroopUnderHardCc(BattleSimulator battleSimulator, BaseGameEntity entity)
    : GameEntityBaseState(battleSimulator, entity)
{
    public override void OnUpdate(float dt)
    {
        if (entity.IsUnderHardCc())
            return;
        var controller = entity._fsmController;
        if (entity.inputStack.TryPop(out var order))
        {
            // Only the newest order counts: after a retreat and then its cancelling, the unit
            // engages.
            entity.inputStack.Clear();
            if (order == UserInputType.Retreat)
                controller.OnRetreat();
            else
                controller.OnEngage();
            return;
        }
        switch (controller.GetPreviousState())
        {
            // An interrupted attack restarts from the engage state, which checks the target and
            // its range again.
            case CharacterState.Enagage or CharacterState.ApproachingEnemy or CharacterState.Attack:
                controller.OnEngage();
                break;
            case CharacterState.Retreat:
                controller.OnRetreat();
                break;
        }
    }
}
