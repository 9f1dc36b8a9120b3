/*
 * Holds the dash state that goes with Hero3FSMController. StartChargeDash, StartDash and
 * FinishDash lead from normal through charging and dashing back to normal, while a melee hit
 * during the run-up cancels it in OnTakenDamage. Update reports the state, and OnDeployComplete
 * brings a companion.
 */
using System.Numerics;

namespace Quarvel.Simulation;

/// <summary>
/// Update sends these numbers in a slot for values below 16.
/// </summary>
public enum Hero3DashStateEnum
{
    NormalState = 0,
    ChargingState = 1,
    DashingState = 2,
}

/// Dashes unseen to enemies at the right distance; a blow at close quarters breaks her run-up.
public class Hero3Entity : BaseMeleeTroopEntity
{
    private const int CompanionRow = 703;
    private static readonly Vector2 companionPlace = new(0.6f, 0.1f);

    /// <summary>
    /// True only during the run-up, the one phase that a blow can break.
    /// </summary>
    public bool dangChargeDash { get; private set; }
    /// <summary>
    /// Set by a broken run-up and by FinishDash; ResetDash and StartChargeDash clear it.
    /// </summary>
    public bool cancelDash { get; private set; }
    public Hero3DashStateEnum dashState { get; private set; }

    public override void CreateStateMachine() => _fsmController = new Hero3FSMController(this, _battleSimulator);

    public override void OnDeployComplete()
    {
        base.OnDeployComplete();
        // A summoned hero brings no companion of her own.
        if (isSummoned)
            return;
        var childCardID = (int)Config.GetSkillSpellValue(CompanionRow, SkillValueType.CardID, 1);
        var levelOffset = (int)Config.GetSkillSpellValue(CompanionRow, SkillValueType.LevelOffset, 1);
        var place = Field.Clamp(Position + companionPlace);
        // Never below level 1: card level 2 with an offset of 3 still gives 1.
        new SpawnEntityBlock().SpawnSummon(_battleSimulator, childCardID, Math.Max(1, cardLevel - levelOffset), 1, TeamId, place, true);
    }

    public override void Update(float dt)
    {
        base.Update(dt);
        if (dashState != Hero3DashStateEnum.NormalState)
            SetCustomValue((int)dashState, EntityCustomValueType.valueSmallerThan_16);
    }

    public override void OnTakenDamage(DamageData damageData)
    {
        base.OnTakenDamage(damageData);
        // Rangers, and attackers no longer in the battle, do not break the run-up.
        if (!dangChargeDash || _battleSimulator.GetEntity(damageData.FromUid) is not { } attacker || attacker.EntityStat.configData.Isranger)
            return;
        Log("Cancel dash");
        dangChargeDash = false;
        cancelDash = true;
        // She turns on whoever broke the run-up.
        EnemyTargetuid = attacker.EntityId;
    }

    public void ResetDash()
    {
        dangChargeDash = cancelDash = false;
        dashState = Hero3DashStateEnum.NormalState;
    }

    public void StartChargeDash()
    {
        cancelDash = false;
        dangChargeDash = true;
        dashState = Hero3DashStateEnum.ChargingState;
    }

    public void StartDash()
    {
        Log("Start dash");
        dangChargeDash = false;
        // FinishDash is what lifts this again, so a started dash has to end there.
        isInvisible = true;
        dashState = Hero3DashStateEnum.DashingState;
    }

    public void FinishDash()
    {
        // May be called in any state, but touches invisibility only after a real dash.
        if (dashState == Hero3DashStateEnum.DashingState)
        {
            Log("Finish dash");
            isInvisible = false;
        }
        dangChargeDash = false;
        cancelDash = true;
        dashState = Hero3DashStateEnum.NormalState;
    }

    /// An ordinary chase, not the run-up of a dash.
    public void WalkOn() => dashState = Hero3DashStateEnum.NormalState;
}
