/*
 * Spawns a group each time cooldownTime has passed, until its turns are used up, and a last one on
 * death. OnDeployComplete reads the values and creates the Summons, Update keeps the time and
 * calls TryCastSkill, and OnDead ends it all. Troop1019Entity switches the last group off through
 * CanSummonOneLastTimeBeforeDead.
 */
namespace Quarvel.Simulation;

/// Sends out a new group every few seconds, and everybody who is left when it breaks down.
public class Troop1018Entity : Troop1002Entity
{
    private const int LastCount = 3;
    private const int LastFormation = 10182;
    private const float FlagTime = 0.5f;

    /// <summary>
    /// Null until the deploy completes and again after death; the calls through it then do nothing.
    /// </summary>
    private Summons? summons;
    private float cooldownTime;
    private float cooldownTimeTracking;
    private int turnsLeft;
    private float sendingSummonTroopFlagCountdown;

    public virtual bool CanSummonOneLastTimeBeforeDead() => true;

    public override void OnDeployComplete()
    {
        base.OnDeployComplete();
        summons = new Summons(this, _battleSimulator, CardId);
        cooldownTime = SkillValue(SkillValueType.CooldownTime);
        turnsLeft = (int)SkillValue(SkillValueType.SpawnTurnCount);
    }

    public override void Update(float dt)
    {
        base.Update(dt);
        if (turnsLeft > 0 && IsAlive())
        {
            // A stun starts the work anew.
            if (State is CharacterState.UnderControlled or CharacterState.Deploy)
            {
                cooldownTimeTracking = 0;
                return;
            }
            cooldownTimeTracking += dt;
            if (cooldownTimeTracking >= cooldownTime)
            {
                cooldownTimeTracking = 0;
                TryCastSkill();
            }
        }
        sendingSummonTroopFlagCountdown -= dt;
        // Turns and flag share one number: 3 turns left give 31 for half a second after a spawn,
        // then 30. Up to 25 turns stay below 256.
        SetCustomValue(turnsLeft * 10 + (sendingSummonTroopFlagCountdown > 0 ? 1 : 0), EntityCustomValueType.valueSmallerThan_256);
    }

    private void TryCastSkill()
    {
        summons?.SpawnInFormation(Position);
        sendingSummonTroopFlagCountdown = FlagTime;
        turnsLeft--;
    }

    public override void OnDead()
    {
        if (CanSummonOneLastTimeBeforeDead())
            summons?.SpawnInFormation(Position, LastCount, LastFormation);
        // Cleared after the last group, so a second call spawns nothing.
        summons = null;
        turnsLeft = 0;
        base.OnDead();
    }
}
