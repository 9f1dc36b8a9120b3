namespace Quarvel.Client.Battle;

public class HeroAnimationControllerV2 : BaseCharacterAnimationControllerV2
{
    public override bool IsHero() => true;
}

/// Odo sits on his hall's roof when he rests there.
public sealed class Hero2AnimationControllerV2 : HeroAnimationControllerV2
{
    public override string GetAnimationName(CharacterSide side, TroopState troopState, bool isHero, bool isHeroOnCastle)
    {
        var name = base.GetAnimationName(side, troopState, isHero, isHeroOnCastle);
        return isHeroOnCastle && side != CharacterSide.Side && troopState is TroopState.Idle or TroopState.Stun ? name + "_1" : name;
    }
}

/// Silk dashes.
public sealed class Hero3AnimationController : HeroAnimationControllerV2
{
    public string PlayAnimationChargeDash(CharacterSide side, bool isFlipX) => PlayAnimation($"{side}_Pre_Dash", 1, false, isFlipX);
    public string PlayAnimationDash(CharacterSide side, bool isFlipX) => PlayAnimation($"{side}_Dash", 1, true, isFlipX);
}
