/*
 * Heals its own side within a radius in every update of its engage state. CreateStateMachine picks
 * the state machine that calls CustomAttackBehavior per update instead of acting once.
 */
namespace Quarvel.Simulation;

/// Whoever stands in the steam of the tea gets well.
public class Skill2Entity : BaseSkillEntity
{
    private int skillLevel;
    private float duration;
    private float radius;
    private float healingValuePerSec;

    public override void Init(BattleSimulator simulator)
    {
        base.Init(simulator);
        skillLevel = GetHeroLevel();
        duration = OwnValue(SkillValueType.Duration);
        radius = OwnValue(SkillValueType.Radius);
        // Holds the share of one frame despite its name: 100 per second with frames of 0.05
        // seconds would give 5 per call.
        healingValuePerSec = OwnValue(SkillValueType.HealingPerSec) * BattleConfigs.FRAME_DELTATIME;
    }

    public override int GetSkillLevel() => skillLevel;
    public override float GetSelfDestructionDelay() => duration;
    public override int GetTargetCount() => 9999;

    public override void CreateStateMachine() => _fsmController = new Skill2FSMController(this, _battleSimulator);

    public override void CustomAttackBehavior() =>
        HealingTools.HealOwnSide(this, _pickTargetModule, radius, GetTargetCount(), healingValuePerSec);
}
