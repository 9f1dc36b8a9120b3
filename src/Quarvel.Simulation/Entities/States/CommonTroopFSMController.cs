namespace Quarvel.Simulation;

/// The state machine of an ordinary troop. Other kinds of units override their set of states and what they ignore.
public class CommonTroopFSMController(BaseGameEntity selfEntity, BattleSimulator battleSimulator)
    : BaseStateMachineController(selfEntity, battleSimulator)
{
    protected override BaseStateMachineSet GetStateMachineSet() => new CommonTroopStateSet(selfEntity, battleSimulator);

    public virtual void OnEngage() => Fire(CharacterTrigger.TEngage);

    public virtual void OnChaseEnemy() => Fire(CharacterTrigger.TChaseEnemey);

    public virtual void OnAttack() => Fire(CharacterTrigger.TAttack);

    public virtual void OnDead() => Fire(CharacterTrigger.TDead);

    public virtual void OnRetreat() => Fire(CharacterTrigger.TRetreat);

    public virtual void OnCancelRetreat()
    {
        if (GetCurrentState() == CharacterState.Retreat)
            Fire(CharacterTrigger.TEngage);
    }

    public virtual void OnTakeHardCc() => Fire(CharacterTrigger.TGetHardCC);
}
