namespace Quarvel.Client.Battle;

/// Winter under glass: frost grows over the ground, and everybody stands still.
public sealed class Troop1026ViewController : Skill2ViewController
{
    protected override float SoundDelay => GetActionMoment();

    protected override void PlaySkillEffect()
    {
        base.PlaySkillEffect();
        After(GetActionMoment(), () =>
        {
            characterMediator?.SetVisible(false);
            PlayBehitOnTargets();
        });
    }
}
