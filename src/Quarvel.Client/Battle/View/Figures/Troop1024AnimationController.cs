/*
 * Names the thief's movements from customValue and remembers in isInvisible that he was hidden, so
 * that coming out is shown once. Hidden, both ways of asking for a name lead to the overload
 * taking a CharacterState; otherwise the override leaves naming to the base.
 */
namespace Quarvel.Client.Battle;

/// The Hedge Thief walks as a hedge, and jumps out of it.
public sealed class Troop1024AnimationController : BaseCharacterAnimationControllerV2
{
    private const int Hidden = 1;

    private bool isInvisible;

    private bool IsHidden => gameEntity is { hasEntityData: true } && gameEntity.entityData.value.customValue == Hidden;

    /// Each frame: nothing changes unless the thief hides or shows itself.
    public string PlayAnimation(CharacterState state, CharacterSide side, bool isFlipX) => PlayAnimation(GetAnimationName(state, side), isFlipX: isFlipX);

    /// <summary>
    /// Asking has an effect. With customValue going 1, 0, 0, the first call sets isInvisible, the
    /// second clears it and returns the Show name, the third returns an empty name.
    /// </summary>
    public string GetAnimationName(CharacterState state, CharacterSide side)
    {
        if (IsHidden)
        {
            isInvisible = true;
            // An attack while hidden has no picture of its own: it gives the hidden idle if no
            // movement is playing, else an empty name.
            return GetTroopState(state) switch
            {
                TroopState.Run => $"Bush_{side}_Run",
                TroopState.Stun => "Bush_Stun",
                _ when currentAnimPlayingName == "" => $"{side}_Idle_Hidden",
                _ => "",
            };
        }
        if (!isInvisible) return "";
        isInvisible = false;
        return $"{side}_Show";
    }

    public override string GetAnimationName(CharacterSide side, TroopState troopState, bool isHero, bool isHeroOnCastle) =>
        IsHidden ? GetAnimationName(gameEntity!.characterState.value, side) : base.GetAnimationName(side, troopState, isHero, isHeroOnCastle);

    /// <summary>
    /// The mediator keeps its controller for the next life, which would otherwise begin with a jump
    /// out of the hedge.
    /// </summary>
    public override void Reset()
    {
        base.Reset();
        isInvisible = false;
    }

    private static TroopState GetTroopState(CharacterState state) => state switch
    {
        CharacterState.None => TroopState.None,
        CharacterState.Enagage or CharacterState.ApproachingEnemy or CharacterState.Retreat => TroopState.Run,
        CharacterState.Attack => TroopState.Attack,
        CharacterState.UnderControlled or CharacterState.Dead => TroopState.Stun,
        _ => TroopState.Idle,
    };
}
