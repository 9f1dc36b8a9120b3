namespace Quarvel.Client.Battle;

/// Chooses a figure's movement for what its unit does.
public class BaseCharacterAnimationControllerV2
{
    protected BaseAnimationServiceV2? _animationService;
    protected GameEntity? gameEntity;
    protected string currentAnimPlayingName = "";

    /// Only movements called by their name play.
    public bool lockAnimation;

    public void Init(GameEntity? gameEntity, BaseAnimationServiceV2? animationService) => (this.gameEntity, _animationService) = (gameEntity, animationService);

    /// The movement's name; empty while locked.
    /// `isHeroOnCastle`: Makes a difference only to attacks, and to whoever rests on a roof.
    public virtual string PlayAnimation(CharacterSide side, TroopState troopState, bool isFlipX, bool isHeroOnCastle = true, float speed = 1, bool loop = true) =>
        lockAnimation ? "" : PlayAnimation(GetAnimationName(side, troopState, IsHero(), isHeroOnCastle), speed, loop, isFlipX);

    /// What runs already, turned the same way, goes on.
    public string PlayAnimation(string animName, float speed = 1, bool loop = true, bool isFlipX = false)
    {
        if (animName == "" || _animationService is not { } service || (animName == currentAnimPlayingName && service.IsFlipX == isFlipX)) return animName;
        service.FlipX(isFlipX);
        currentAnimPlayingName = animName;
        service.PlayAnimation(animName);
        (service.Speed, service.Loop) = (speed, loop);
        return animName;
    }

    /// Whatever the unit does meanwhile.
    public void PlayAndLock(string animName)
    {
        PlayAnimation(animName);
        lockAnimation = true;
    }

    public virtual string GetAnimationName(CharacterSide side, TroopState troopState, bool isHero, bool isHeroOnCastle) =>
        GameplayGeneralVariables.GetAnimationNameFromCode(GameplayGeneralVariables.GetAnimationCode(side, troopState), isHero, isHeroOnCastle);

    public virtual bool IsHero() => false;
    public void ClearCacheValue() => currentAnimPlayingName = "";

    /// The next movement starts anew, whatever it is.
    public virtual void Reset() => (currentAnimPlayingName, lockAnimation) = ("", false);
}
