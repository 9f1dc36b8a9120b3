/*
 * Keeps a breakable mana pickup that remembers which side hit it last. OnTakenDamage records the
 * side on each hit, and OnDead pays it in the frame the drop leaves. Its state set has just Deploy
 * and an idle Engage, so it has no state to attack from.
 */
namespace Quarvel.Simulation;

/// Mana for whoever breaks it: the side of the last hit takes it.
public class ManaDropEntity : TroopEntity
{
    private int _lastHitTeamId;

    public float GetManaValue() => 3;

    public override void CreateStateMachine() => _fsmController = new ManaDropFSMController(this, _battleSimulator);

    public override void OnTakenDamage(DamageData damageData)
    {
        // Unit ids carry their side in the lowest bit: 7 gives side 1. Each hit overwrites the one
        // before.
        _lastHitTeamId = damageData.FromUid & 1;
        // Tells the players which side is taking it.
        EnemyTargetuid = _lastHitTeamId;
        base.OnTakenDamage(damageData);
    }

    public override void OnDead()
    {
        // OnDead can run in two frames, and without this check the mana would be paid twice. The
        // base version is not called, so ManaDropDestroyed is published in place of
        // DestroyTroopEvent.
        if (!LeavesNow)
            return;
        _fsmController.OnDead();
        _battleSimulator.AddMana(_lastHitTeamId, GetManaValue());
        _battleSimulator.eventBus.Publish(new ManaDropDestroyed(EntityId));
    }

    public override void SetCC(EVisualEffect effect, bool hasCC)
    {
        // Flags of other effects are dropped.
        if (effect == EVisualEffect.Fx1025)
            base.SetCC(effect, hasCC);
    }
}

public class ManaDropFSMController(BaseGameEntity selfEntity, BattleSimulator battleSimulator)
    : CommonTroopFSMController(selfEntity, battleSimulator)
{
    protected override BaseStateMachineSet GetStateMachineSet() => new ManaDropStateSet(selfEntity, battleSimulator);
}

public class ManaDropStateSet(BaseGameEntity entity, BattleSimulator battleSimulator)
    : BaseStateMachineSet(entity, battleSimulator)
{
    public override GameEntityBaseState? CreateDeployState() => new TroopDeployState(battleSimulator, seflEntity);
    public override GameEntityBaseState? CreateEngageState() => new ManaDropEngageState(battleSimulator, seflEntity);
}

public class ManaDropEngageState(BattleSimulator battleSimulator, BaseGameEntity entity)
    : GameEntityBaseState(battleSimulator, entity);
