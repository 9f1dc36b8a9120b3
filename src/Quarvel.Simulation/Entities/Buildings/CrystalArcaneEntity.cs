/*
 * Runs a neutral lens that charges for the side standing alone beside it and then fires at the
 * other side's castle. Its states pass straight from Deploy through Engage to Attack, where they
 * stay, so the timing lives in the entity's Update: ownership first, then the countdown or the
 * shot, then the packed status for clients. CustomAttackBehavior picks the castle and refills the
 * countdown, and OnDealdam applies the damage.
 */
namespace Quarvel.Simulation;

/// An old lens that fires at the castle of whoever does not stand next to it.
public class CrystalArcaneEntity : BaseRangerTroopEntity
{
    private const int ZERO = 0;
    private const int TEAM0 = 1;
    private const int BOTH_TEAM = 3;
    private const int ChargeSteps = 7;
    private const int ChargeBits = 3;

    private float _delayAttack;
    private float _maxDelayAttack;

    /// Who owns it: nobody, side 0 (1) or side 1 (2).
    private int _state;

    public override void Init(BattleSimulator simulator)
    {
        base.Init(simulator);
        // At least one frame long, so the division in GetTimeValue never meets zero and one refill
        // covers a frame's countdown.
        _maxDelayAttack = Math.Max(EntityStat.delayAttackDuration.GetCurrentValue(), BattleConfigs.FRAME_DELTATIME);
        _delayAttack = _maxDelayAttack;
    }

    public override void CreateStateMachine() => _fsmController = new CrystalFSMController(this, _battleSimulator);

    public override bool IsTargetable(bool trueSight) => false;

    /// <summary>
    /// Never dying keeps Update away from the OnDead path.
    /// </summary>
    public override bool IsAlive() => true;

    public override void Update(float dt)
    {
        base.Update(dt);
        UpdateStateOccupation();
        if (_state != ZERO)
        {
            // The countdown stands still while nobody owns the lens.
            if (_delayAttack <= 0)
                Attack();
            else
                _delayAttack -= dt;
        }
        UpdateDataForSyncWithClient();
    }

    private void UpdateStateOccupation()
    {
        // Bit 0 is side 0 and bit 1 is side 1, the same numbering as _state. Both present (3)
        // clears the owner; nobody present (0) leaves the owner as it was, so a side keeps the
        // lens after walking away.
        var unitInRangeState = (HasUnitInRange(0) ? 1 : 0) | (HasUnitInRange(1) ? 2 : 0);
        if (unitInRangeState == BOTH_TEAM)
            _state = ZERO;
        else if (unitInRangeState != ZERO && unitInRangeState != _state)
            StartTransform(unitInRangeState);
    }

    private bool HasUnitInRange(int side) => _pickTargetModule.HasAnyTargetInRange(this, GetCollisionRange(), side, true);

    private void StartTransform(int unitInRangeState)
    {
        if (_battleSimulator.Log.IsDebugOn)
            Log($"[StartTransform] state: {_state} unitInRangeState {unitInRangeState}");
        _state = unitInRangeState;
        // A new owner starts from a full charge. This also holds for a former owner after a
        // contest, because the contest reset _state to 0.
        _delayAttack = _maxDelayAttack;
    }

    public override void CustomAttackBehavior()
    {
        EnemyTargetuid = _battleSimulator.GetCastle(_state == TEAM0 ? 1 : 0).EntityId;
        // Adding rather than assigning keeps the overshoot: at -0.02 with a delay of 5 the next
        // shot is due in 4.98 seconds.
        _delayAttack += _maxDelayAttack;
        if (_battleSimulator.Log.IsDebugOn)
            Log($"[Attack] state: {_state} enemyUid: {EnemyTargetuid}");
        base.CustomAttackBehavior();
    }

    /// Its shot is meant for the castle alone.
    public override void OnDealdam(float elapsedTimeFromStartOfFrame, int targetUid)
    {
        // Does not call the base version. If the castle is gone or not targetable, the shot has no
        // effect.
        if (_battleSimulator.GetEntity(targetUid) is { } castle && castle.IsTargetable(false))
            DealDamageToEnemy(castle, GetDamageData(castle.TroopType, elapsedTimeFromStartOfFrame));
    }

    /// Whose shot is the latest one, also when somebody else has taken the lens while it flew.
    public int ShootsFor => 1 - (EnemyTargetuid & 1);

    public bool IsOwnedBy(int side) => _state == side + 1;

    /// <summary>
    /// Scales the remaining charge to 0..7 so that it fits in three bits: 2 seconds left of 4 gives
    /// 3.5, cut to 3.
    /// </summary>
    public int GetTimeValue() => Math.Clamp((int)(_delayAttack / _maxDelayAttack * ChargeSteps), 0, ChargeSteps);

    /// <summary>
    /// Overwrites all of ccFlags each frame, so here it carries charge and owner instead of effect
    /// bits. Charge 3 with owner 2 gives 3 + 16 = 19.
    /// </summary>
    private void UpdateDataForSyncWithClient() => ccFlags = GetTimeValue() + (_state << ChargeBits);
}

public class CrystalFSMController(BaseGameEntity selfEntity, BattleSimulator battleSimulator)
    : CommonTroopFSMController(selfEntity, battleSimulator)
{
    protected override BaseStateMachineSet GetStateMachineSet() => new CrystalStateSet(selfEntity, battleSimulator);

    /// <summary>
    /// Left empty so that a retreat order cannot move the lens out of its attack state.
    /// </summary>
    public override void OnRetreat()
    {
    }
}

/// Ready to fire from the first frame on: only an attacking unit can release a shot.
public class CrystalStateSet(BaseGameEntity entity, BattleSimulator battleSimulator) : BaseStateMachineSet(entity, battleSimulator)
{
    public override GameEntityBaseState? CreateDeployState() => new CrystalArcaneDeployState(battleSimulator, seflEntity);
    public override GameEntityBaseState? CreateEngageState() => new CrystalArcaneEngageState(battleSimulator, seflEntity);
    public override GameEntityBaseState? CreateAttackState() => new CrystalArcaneAttackState(battleSimulator, seflEntity);
}

public class CrystalArcaneDeployState(BattleSimulator battleSimulator, BaseGameEntity entity) : GameEntityBaseState(battleSimulator, entity)
{
    public override void OnEnter() => entity.ChangeStateToEngage();
}

public class CrystalArcaneEngageState(BattleSimulator battleSimulator, BaseGameEntity entity) : GameEntityBaseState(battleSimulator, entity)
{
    public override void OnEnter() => entity.ChangeStateToAttack();
}

/// <summary>
/// Does nothing by itself; CrystalArcaneEntity.Update decides when to fire.
/// </summary>
public class CrystalArcaneAttackState(BattleSimulator battleSimulator, BaseGameEntity entity) : GameEntityBaseState(battleSimulator, entity);
