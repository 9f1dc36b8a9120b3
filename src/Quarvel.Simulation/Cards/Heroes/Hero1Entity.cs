/*
 * Brings a group on arrival and calls another after each cooldown that ends in a fight, then
 * stands still for restTime. CastSkill raises freezeCount and MoveAgain lowers it; isStopMove
 * makes sure that each raise is taken back only once.
 */
namespace Quarvel.Simulation;

/// Arrives with company, and calls for more every few seconds of a fight.
public class Hero1Entity : BaseRangerTroopEntity
{
    private const int CallRow = 601;
    private const int DeployRow = 701;

    /// <summary>
    /// Set in OnDeployComplete, before skillActivate lets Update reach it.
    /// </summary>
    private Summons passive = null!;
    private float cooldownTime;
    private float cooldownTimeTracking;
    private float restTime;
    private float stopTimeTracking;
    private bool skillActivate;
    private bool isStopMove;

    public override void OnDeploy()
    {
        base.OnDeploy();
        // The arrival group has its own Summons with DeployRow, and comes before the deploy is
        // complete.
        new Summons(this, _battleSimulator, CallRow, DeployRow).SpawnInFormation(Position);
    }

    public override void OnDeployComplete()
    {
        base.OnDeployComplete();
        passive = new Summons(this, _battleSimulator, CallRow);
        cooldownTime = Config.GetSkillSpellValue(CallRow, SkillValueType.CooldownTime, 1);
        restTime = Config.GetSkillSpellValue(CallRow, SkillValueType.RestTime, 1);
        cooldownTimeTracking = 0;
        skillActivate = true;
    }

    public override void Update(float dt)
    {
        base.Update(dt);
        if (!skillActivate || !IsAlive())
            return;
        cooldownTimeTracking += dt;
        if (cooldownTimeTracking >= cooldownTime)
        {
            // Starts over outside a fight too: no call is saved up, and the next chance is a whole
            // cooldown away.
            cooldownTimeTracking = 0;
            if (State is CharacterState.Enagage or CharacterState.Attack or CharacterState.ApproachingEnemy)
                CastSkill();
            else
                MoveAgain();
        }
        if (!isStopMove)
            return;
        stopTimeTracking += dt;
        if (stopTimeTracking >= restTime)
            MoveAgain();
    }

    private void CastSkill()
    {
        // A call during a rest only restarts the rest; a second raise would hold the hero after
        // MoveAgain.
        if (!isStopMove)
            EntityStat.moveData.freezeCount++;
        isStopMove = true;
        stopTimeTracking = 0;
        passive.SpawnInFormation(Position);
        SetCustomValue(1, EntityCustomValueType.valueSmallerThan_2);
    }

    private void MoveAgain()
    {
        if (!isStopMove)
            return;
        isStopMove = false;
        EntityStat.moveData.freezeCount--;
    }

    public override void OnRetreatComplete()
    {
        skillActivate = false;
        base.OnRetreatComplete();
    }
}
