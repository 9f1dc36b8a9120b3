/*
 * Turns walking, resting, attacking and deploying into movements of the animation controller.
 * lookAtDir and _characterSide remember where the figure looks: PlayMove and the attacks change
 * them, and Play reads them, so a figure at rest keeps its last side. A missing controller is
 * passed over, while the companions are still told.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

/// How the figure moves. What its companions shall do too is said by each call's last value.
public sealed partial class CharacterMediator
{
    public void PlayMove(Vector3 moveDir, bool playAnimOfAllChildrenAsWell)
    {
        lookAtDir = moveDir;
        // The present side goes in as well, and has to be set before Play reads it.
        _characterSide = GameTools.GetSideByDirection(moveDir.AsVector2(), _characterSide);
        Play(TroopState.Run);
        if (!playAnimOfAllChildrenAsWell) return;
        // False stops at the direct companions, whereas PlayAttackAnimation passes true and
        // reaches theirs too.
        foreach (var child in childCharacterMediators) child.PlayMove(moveDir, false);
    }

    public void PlayIdle(bool playAnimOfAllChildrenAsWell)
    {
        Play(TroopState.Idle);
        if (!playAnimOfAllChildrenAsWell) return;
        foreach (var child in childCharacterMediators) child.PlayIdle(false);
    }

    public void PlayAttack(Vector3 lookAtDir, bool isHeroOnCastle, bool playAnimOfAllChildrenAsWell)
    {
        this.lookAtDir = lookAtDir;
        PlayAttackAnimation(GameTools.GetSideByDirection(lookAtDir.AsVector2(), _characterSide), lookAtDir.X < 0,
            isHeroOnCastle || Get<BaseTroopViewController>()?.IsStandingOnCastle() == true, 1, false, playAnimOfAllChildrenAsWell);
    }

    public void PlayAttackAnimation(CharacterSide characterSide, bool isFlipX, bool isHeroOnCastle, float speed, bool isLoop, bool playAnimOfAllChildrenAsWell)
    {
        _characterSide = characterSide;
        currentAttackType = isHeroOnCastle ? EAttackType.StandOnCastleAttack : EAttackType.NormalAttack;
        // The controller ignores a movement that already runs the same way round. Without this, a
        // second blow in the same direction would not start anew.
        animationController?.ClearCacheValue();
        animationController?.PlayAnimation(characterSide, TroopState.Attack, isFlipX, isHeroOnCastle, speed, isLoop);
        if (playAnimOfAllChildrenAsWell)
            foreach (var child in childCharacterMediators) child.PlayAttackAnimation(characterSide, isFlipX, isHeroOnCastle, speed, isLoop, true);
        TriggerCharacterEvent(isHeroOnCastle ? CharacterTriggerType.HeroOnCastle_StartAttack : CharacterTriggerType.StartAttackState);
    }

    /// Stands ready to come.
    public void SetToDeployVisual()
    {
        (lookAtDir, _characterSide) = (Vector3.UnitY, CharacterSide.Back);
        animationController?.PlayAnimation(CharacterSide.Back, TroopState.Deploy, false);
        foreach (var child in childCharacterMediators) child.SetToDeployVisual();
        // Reaches the companions as well. The figure stays see-through until OnDeployComplete
        // gives back the default colour.
        SetRendererColor(GameplayGeneralVariables.COLOR_WHITE_TRANSPARENT);
    }

    public void OnDeployComplete() => SetRendererColor(characterDefaultColor);

    private void Play(TroopState state) => animationController?.PlayAnimation(_characterSide, state, lookAtDir.X < 0);
}
