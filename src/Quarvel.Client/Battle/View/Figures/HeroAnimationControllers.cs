/*
 * Chooses movements for heroes: the base controller does the naming, and the classes here only
 * answer that they are heroes, alter a name or add dash movements. Hero3ViewController calls the
 * dash methods itself.
 */
namespace Quarvel.Client.Battle;

public class HeroAnimationControllerV2 : BaseCharacterAnimationControllerV2
{
    public override bool IsHero() => true;
}

/// Odo rests on his hall's roof in a way of his own.
public sealed class Hero2AnimationControllerV2 : HeroAnimationControllerV2
{
    public override string GetAnimationName(CharacterSide side, TroopState troopState, bool isHero, bool isHeroOnCastle)
    {
        var name = base.GetAnimationName(side, troopState, isHero, isHeroOnCastle);
        // The suffix needs all three: on the castle, not seen from the side, and idle or stunned.
        return isHeroOnCastle && side != CharacterSide.Side && troopState is TroopState.Idle or TroopState.Stun ? name + "_1" : name;
    }
}

/// Silk dashes.
public sealed class Hero3AnimationController : HeroAnimationControllerV2
{
    public string PlayAnimationChargeDash(CharacterSide side, bool isFlipX) => PlayAnimation($"{side}_Pre_Dash", loop: false, isFlipX: isFlipX);
    public string PlayAnimationDash(CharacterSide side, bool isFlipX) => PlayAnimation($"{side}_Dash", isFlipX: isFlipX);
}
