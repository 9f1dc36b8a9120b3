/*
 * Views of hero skills: a falling bell, a den and a cloud of steam. InitializeView sets up the
 * figure, PlaySkillEffect answers the cast, and DestroyView puts things back. The den and the
 * steam share CircleSkillViewController, which colours the ring and switches the inner picture, so
 * their overrides must go on calling the base. The bell works without a circle and strikes when it
 * lands, not when it is cast.
 */
using System.Numerics;

namespace Quarvel.Client;

/// <summary>The great bell falls, and rings where it lands.</summary>
public sealed class Skill0ViewController : BaseSkillViewController
{
    private const string Fall = "Anim";
    private const float FallSeconds = 1;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        // The figure stays unseen until PlaySkillEffect shows it.
        characterMediator?.SetVisible(false);
    }

    protected override void PlaySkillEffect()
    {
        characterMediator?.SetVisible(true);
        characterMediator?.animationController?.PlayAnimation(Fall, 1, false, false);
        After(GetActionMoment(), Land);
        // Counted from the cast, not from the landing: with an action moment of 0.6 the bell is
        // seen for another 0.4 seconds after it lands.
        After(FallSeconds, () => characterMediator?.SetVisible(false));
    }

    protected override string GetShakeEffectPreset() => "Prefabs/FX/ShakePreset/0Shake";

    /// <summary>
    /// Sound, dust, burn mark, shaking and hits belong to one instant, so they share one delayed
    /// step.
    /// </summary>
    private void Land()
    {
        PlaySFX(TroopSoundId.Deploy);
        poolService.Spawn("Prefabs/FX/BellLands", null, Position);
        EffectCasterSystem.Instance.Cast(VFXId.BurnMarkType0, Position, false, null);
        PlayShakeEffect(0);
        PlayBehitOnTargets();
    }
}

/// <summary>A circle in the colour of whoever cast it, with something in it from the cast on.</summary>
public abstract class CircleSkillViewController : BaseSkillViewController
{
    // Pieces of the template
    public SceneObject? skillVisual;
    public EffectPicture? ring;

    public Color allyColor = new(0, 0.7372549f, 1), enemyColor = new(1, 0.38431373f, 0);

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        // A view that is used again may still have its picture on; it has to be off until the
        // cast.
        skillVisual?.SetActive(false);
        base.InitializeView(contexts, entity);
        if (ring is null) return;
        ring.Color = IsAlly ? allyColor : enemyColor;
        // IsAlly and GetRadius are asked after the base has taken in the entity. The height is
        // scaled, so the circle is drawn as an ellipse.
        ring.Size = new(GetRadius(), GetRadius() * BattleConfigs.Cir2EllipseScaleValue);
    }

    protected override void PlaySkillEffect() => skillVisual?.SetActive(true);

    public override void DestroyView()
    {
        skillVisual?.SetActive(false);
        base.DestroyView();
    }
}

/// <summary>A den grows out of the ground, and foxes leap out of it.</summary>
public sealed class Skill1ViewController : CircleSkillViewController
{
    private const string Deploy_Animation = "Born", Idle_Animation = "Idle";
    private const float BornSeconds = 0.4f;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        characterMediator?.animationController?.PlayAnimation(Deploy_Animation, 1, false, false);
        // Born gets 0.4 seconds, then Idle takes over. This starts with the view and does not wait
        // for the cast.
        After(BornSeconds, () => characterMediator?.animationController?.PlayAnimation(Idle_Animation, 1, true, false));
    }

    /// <summary>
    /// Announced half a second beyond its life: 5 seconds become 5.5.
    /// </summary>
    protected override void CallEventPreview() => Announce(GetLifeTimeOfSkill() + 0.5f, createPreview: false);

    protected override void PlaySkillEffect()
    {
        // The base turns the inner picture on.
        base.PlaySkillEffect();
        PlaySFX(TroopSoundId.Deploy);
    }
}

/// <summary>Steam of tea, in which everybody gets well. It is heard as long as it heals.</summary>
public class Skill2ViewController : CircleSkillViewController
{
    /// <summary>
    /// Kept so that the sound can be cut off when the game finishes or the view goes.
    /// </summary>
    private readonly HeldSound healingSound = new();

    /// <summary>Seconds until there is something to hear.</summary>
    protected virtual float SoundDelay => 0;

    public override void InitializeView(Contexts contexts, GameEntity entity)
    {
        base.InitializeView(contexts, entity);
        // The sound is tied to the start of the view, not to the cast, and is arranged before the
        // check below, so a missing figure does not silence it.
        After(SoundDelay, () => healingSound.Hold(PlaySFX(TroopSoundId.Deploy)));
        if (characterMediator is not { animationService: { } pot } figure) return;
        figure.SetVisible(true);
        figure.animationController?.PlayAnimation("Front_Idle", 1, true, false);
        // An unfinished punch is brought to its end first. Otherwise the next line would read a
        // squeezed scale and build the new punch on it.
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
