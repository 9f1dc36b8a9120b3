namespace Quarvel.Simulation;

/// The state machine of an ordinary troop. Other kinds of units override their set of states and what they ignore.
public class CommonTroopFSMController(BaseGameEntity selfEntity, BattleSimulator battleSimulator)
    : BaseStateMachineController(selfEntity, battleSimulator)
{
    protected override BaseStateMachineSet GetStateMachineSet() => new CommonTroopStateSet(selfEntity, battleSimulator);

    public virtual void OnEngage() => machine.Fire(CharacterTrigger.TEngage);

    public virtual void OnChaseEnemy() => machine.Fire(CharacterTrigger.TChaseEnemey);

    public virtual void OnAttack() => machine.Fire(CharacterTrigger.TAttack);

    public virtual void OnDead() => machine.Fire(CharacterTrigger.TDead);

    public virtual void OnRetreat() => machine.Fire(CharacterTrigger.TRetreat);

    public virtual void OnCancelRetreat()
    {
        if (GetCurrentState() == CharacterState.Retreat)
            machine.Fire(CharacterTrigger.TEngage);
    }

    public virtual void OnTakeHardCc() => machine.Fire(CharacterTrigger.TGetHardCC);
}
