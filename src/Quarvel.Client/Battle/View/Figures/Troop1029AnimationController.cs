/*
 * Puts the form at the end of each name except Deploy, so a change of isWolfForm shows with the
 * next name asked for. Reset makes him human again.
 */
namespace Quarvel.Client.Battle;

/// The Wolf Tailor sews by day and bites by night.
public sealed class Troop1029AnimationController : BaseCharacterAnimationControllerV2
{
    public bool isWolfForm;

    public override string GetAnimationName(CharacterSide side, TroopState troopState, bool isHero, bool isHeroOnCastle) => troopState switch
    {
        TroopState.Deploy or TroopState.None => "Deploy",
        TroopState.Attack => Attack(side) + Form,
        _ => $"{side}_{troopState}{Form}",
    };

    private string Form => isWolfForm ? "_Wolf" : "_Human";

    /// <summary>
    /// The side has two attacks, drawn anew at each call, as in Side_Attack_1_Wolf; other sides
    /// have one.
    /// </summary>
    private static string Attack(CharacterSide side) => side == CharacterSide.Side ? $"Side_Attack_{Random.Shared.Next(2)}" : $"{side}_Attack";

    public override void Reset()
    {
        base.Reset();
        isWolfForm = false;
    }
}
