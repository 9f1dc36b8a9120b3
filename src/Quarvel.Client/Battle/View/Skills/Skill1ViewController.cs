/*
 * Shows the den: its birth and idling start with the view, while the inner picture and the sound
 * wait for PlaySkillEffect.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// A den grows out of the ground, and foxes leap out of it.
public sealed class Skill1ViewController : CircleSkillViewController
{
    private const string Deploy_Animation = "Born", Idle_Animation = "Idle";
    private const float BornSeconds = 0.4f;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        characterMediator?.animationController?.PlayAnimation(Deploy_Animation, loop: false);
        // Idle follows after 0.4 seconds, unless the view has ended by then.
        After(BornSeconds, () => characterMediator?.animationController?.PlayAnimation(Idle_Animation));
    }

    /// <summary>
    /// Left empty, so this skill publishes no SkillCastEvent.
    /// </summary>
    protected override void CallEventPreview() { }

    protected override void PlaySkillEffect()
    {
        base.PlaySkillEffect();
        PlaySFX(TroopSoundId.Deploy);
    }
}
