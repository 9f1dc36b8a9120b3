/*
 * Turns a building's side before the base controller names the movement. With an enemy the given
 * side stays; without one, own buildings and those without a unit show their back, the other
 * team's their front.
 */
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// Buildings look up the street until they have somebody to aim at.
public sealed class TowerAnimationControllerV2 : BaseCharacterAnimationControllerV2
{
    public override string GetAnimationName(CharacterSide side, TroopState troopState, bool isHero, bool isHeroOnCastle)
    {
        var data = gameEntity is { isEnabled: true, hasEntityData: true } ? gameEntity.entityData.value : null;
        if (data is not { enemyId: > 0 }) side = data is null || GameSingleton.Instance.IsMyTeam(data.teamId) ? CharacterSide.Back : CharacterSide.Front;
        return base.GetAnimationName(side, troopState, isHero, isHeroOnCastle);
    }
}
