using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Steam of tea, in which everybody gets well. It is heard as long as it heals.
public class Skill2ViewController : CircleSkillViewController
{
    private readonly HeldSound healingSound = new();

    /// Seconds until there is something to hear.
    protected virtual float SoundDelay => 0;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        After(SoundDelay, () => healingSound.Hold(PlaySFX(TroopSoundId.Deploy)));
        if (characterMediator is not { animationService: { } pot } figure) return;
        figure.SetVisible(true);
        figure.animationController?.PlayAnimation("Front_Idle");
        Tweens.Kill(pot.Transform, complete: true);
        pot.Transform.PunchScale(pot.Transform.LocalScale * new Vector3(0.3f, -0.3f, 0), 0.35f, 8);
    }

    protected override void CallEventPreview() => Announce(1);

    public override void OnGameFinished() => healingSound.Stop();

    public override void DestroyView()
    {
        healingSound.Stop();
        base.DestroyView();
    }
}
