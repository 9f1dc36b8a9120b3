/*
 * Heals his side in range each time passiveCooldown ends in a fight. OnDeploy reads the values,
 * OnDeployComplete switches the pulses on and OnRetreatComplete off; Update keeps the time and
 * calls Pulse, which leaves the choice of friends to HealingTools.
 */
namespace Quarvel.Simulation;

/// Heals everybody of his side around him, himself too, in pulses while there is a fight.
public class Hero2Entity : BaseRangerTroopEntity
{
    private const int Row = 602;

    private float passiveRadius;
    private int passiveHealingPerSec;
    private float passiveCooldown;
    private float cooldownTimeTracking;
    private bool skillActivate;

    public override void OnDeploy()
    {
        base.OnDeploy();
        passiveRadius = Read(SkillValueType.Radius);
        passiveHealingPerSec = Read(SkillValueType.HealingPerSec);
        // Read cuts the fraction: 2.5 seconds become 2, and less than 1 becomes 0, a pulse in each
        // frame of a fight.
        passiveCooldown = Read(SkillValueType.CooldownTime);
    }

    public override void OnDeployComplete()
    {
        base.OnDeployComplete();
        skillActivate = true;
    }

    public override void Update(float dt)
    {
        base.Update(dt);
        if (!skillActivate || !IsAlive())
            return;
        cooldownTimeTracking += dt;
        if (cooldownTimeTracking < passiveCooldown)
            return;
        // Starts over without a fight too, so a pulse that falls outside one is skipped, not kept.
        cooldownTimeTracking = 0;
        if (State is CharacterState.Enagage or CharacterState.Attack or CharacterState.ApproachingEnemy)
            Pulse();
    }

    private void Pulse()
    {
        // At most 100 friends are picked.
        HealingTools.HealOwnSide(this, _pickTargetModule, passiveRadius, 100, passiveHealingPerSec);
        SetCustomValue(1, EntityCustomValueType.valueSmallerThan_2);
    }

    public override void OnRetreatComplete()
    {
        skillActivate = false;
        base.OnRetreatComplete();
    }

    // Pulses are whole: half a second or half a hit point would never show.
    private int Read(SkillValueType type) => (int)Config.GetSkillSpellValue(Row, type, cardLevel);
}
