/*
 * Tracks, for each side, how many buildings stand near a neutral spring and pays that side on its
 * own timer. The first building to enter starts a transformation; when it ends, the side's delay
 * starts and payments follow. Update runs the payments and status bits through UpdateMana first
 * and checks for finished transformations afterwards. The arrays are indexed by side, and ccFlags
 * holds both the state and what the players are shown.
 */
namespace Quarvel.Simulation;

/// Pays mana to every side whose buildings stand near it. It belongs to nobody and cannot be attacked.
public class ManaSpringEntity : GenerateManaEntity
{
    private readonly int[] territoryCount = new int[2];
    private readonly int[] finishTransformFrame = new int[2];
    private readonly int[] gainManaFrame = new int[2];
    private readonly float[] delayGainMana = new float[2];
    private readonly HashSet<int> ids = [];

    // Bits of the status flags: each side's transformation, then who holds it, then the gain of side 0.
    private const int FirstHoldingBit = 2;
    /// <summary>
    /// Side 0 holding the spring and paid in this frame gives 4 + 16 = 20.
    /// </summary>
    private const int Team0GainBit = 4;

    public override void CreateStateMachine() => _fsmController = new ManaspringFSMController(this, _battleSimulator);

    public override bool IsTargetable(bool trueSight) => false;

    public override bool IsAlive() => true;

    protected override int GetOriginalManaOutput() => Config.GetManaSpringManaOutput();

    /// Twice the castle's time, and twice that again while both sides draw from it.
    public override float GetGainManaDelay() =>
        (territoryCount[0] > 0 && territoryCount[1] > 0 ? 4 : 2) * _battleSimulator.curManaOutputProfile.manaOutputDelay;

    /// <summary>
    /// For a spring, the card's Projectilespeed holds the transformation time in seconds.
    /// </summary>
    public float GetTransformTime() => EntityStat.configData.Projectilespeed;

    public int GetTerritoryCount(int side) => territoryCount[side];

    public bool IsTransforming(int side) => SimulatorTools.IsBitOn(ccFlags, side);

    public void OnEnterTerritory(BaseGameEntity unit)
    {
        var side = unit.TeamId;
        ids.Add(unit.EntityId);
        // Further buildings neither restart a running transformation nor begin one for a side that
        // already holds the spring.
        if (territoryCount[side] == 0 && !IsTransforming(side))
        {
            // The cast cuts part frames: 2.5 seconds at 15 frames a second gives 37.
            finishTransformFrame[side] = _battleSimulator.FrameCount + (int)(GetTransformTime() * BattleConfigs.SERVER_FPS);
            SetManaSpringStatus(side, true);
        }
        territoryCount[side]++;
    }

    public void OnExitTerritory(BaseGameEntity unit)
    {
        // A unit not on record is ignored, so a repeated exit cannot lower the count twice.
        if (!ids.Remove(unit.EntityId))
            return;
        var side = unit.TeamId;
        if (territoryCount[side] > 0)
            territoryCount[side]--;
        // Losing the last building also cancels an unfinished transformation, and the next entry
        // starts it over.
        if (territoryCount[side] == 0)
            SetManaSpringStatus(side, false);
    }

    public override void Update(float dt)
    {
        base.Update(dt);
        // After base.Update, so a side that finishes now begins its countdown and shows as holder
        // in the next frame.
        CheckManaSpringFinishTransform(0);
        CheckManaSpringFinishTransform(1);
    }

    public override void UpdateMana(float dt)
    {
        // Replaces the single timer of the base class; manaCoutdown plays no part here. The status
        // comes last because it compares gainManaFrame with the current frame.
        CheckGainMana(0, dt);
        CheckGainMana(1, dt);
        CalculateManaSpringStatus();
    }

    private void CheckGainMana(int side, float dt)
    {
        if (IsTransforming(side))
            return;
        delayGainMana[side] -= dt;
        // With no buildings the timer runs on below zero, but that earns nothing: a returning side
        // must transform again, which resets it.
        if (delayGainMana[side] > 0 || territoryCount[side] == 0)
            return;
        _battleSimulator.AddMana(side, GetManaOutput());
        gainManaFrame[side] = _battleSimulator.FrameCount;
        delayGainMana[side] = GetGainManaDelay();
    }

    private void CalculateManaSpringStatus()
    {
        SetManaSpringStatus(FirstHoldingBit, IsHeldBy(0));
        SetManaSpringStatus(FirstHoldingBit + 1, IsHeldBy(1));
        SetManaSpringStatus(Team0GainBit, IsHeldBy(0) && gainManaFrame[0] == _battleSimulator.FrameCount);
        // Side 1's payment travels in the custom value, while side 0's has a flag bit.
        if (IsHeldBy(1) && gainManaFrame[1] == _battleSimulator.FrameCount)
            SetCustomValue(1, EntityCustomValueType.valueSmallerThan_2);
    }

    private void CheckManaSpringFinishTransform(int side)
    {
        if (!IsTransforming(side) || finishTransformFrame[side] > _battleSimulator.FrameCount)
            return;
        delayGainMana[side] = GetGainManaDelay();
        SetManaSpringStatus(side, false);
    }

    private bool IsHeldBy(int side) => !IsTransforming(side) && territoryCount[side] > 0;

    private void SetManaSpringStatus(int bit, bool isOn)
    {
        // A property cannot be passed by ref, hence the local copy.
        var flags = ccFlags;
        SimulatorTools.SetBit(ref flags, bit, isOn);
        ccFlags = flags;
    }
}

public class ManaspringFSMController(BaseGameEntity selfEntity, BattleSimulator battleSimulator)
    : CommonTroopFSMController(selfEntity, battleSimulator)
{
    protected override BaseStateMachineSet GetStateMachineSet() => new ManaSpringStateSet(selfEntity, battleSimulator);

    /// <summary>
    /// Left empty so that a retreat order does nothing to a spring.
    /// </summary>
    public override void OnRetreat()
    {
    }
}

/// A spring stays in its first state for the whole battle.
public class ManaSpringStateSet(BaseGameEntity entity, BattleSimulator battleSimulator)
    : BaseStateMachineSet(entity, battleSimulator)
{
    public override GameEntityBaseState? CreateDeployState() => new ManaSpringDeployState(battleSimulator, seflEntity);
}

/// <summary>
/// Has no update and starts no transition, which is what keeps the spring in Deploy.
/// </summary>
public class ManaSpringDeployState(BattleSimulator battleSimulator, BaseGameEntity entity)
    : GameEntityBaseState(battleSimulator, entity);
