namespace Quarvel.Client.Battle;

public static partial class GameplayGeneralVariables
{
    private const int FrontAttack = 4, BackAttack = 12, SideAttack = 20;

    public static int GetAnimationCode(CharacterSide side, TroopState state) => state == TroopState.Deploy ? 0 : (int)side << (int)state;

    /// The name of a figure's movement. Attacks come in several kinds, drawn at each call.
    public static string GetAnimationNameFromCode(int code, bool isHero, bool isHeroOnCastle)
    {
        var second = Random.Shared.Next(2);
        return code switch
        {
            0 => "Deploy",
            1 => "Front_Run",
            2 => "Front_Idle",
            3 => "Back_Run",
            5 => "Side_Run",
            6 => "Back_Idle",
            8 => "Front_Stun",
            24 => "Back_Stun",
            40 => "Side_Stun",
            FrontAttack => Attack("Front", second == 0 ? "Front_Attack" : "Front_Attack_1"),
            BackAttack => Attack("Back", second == 0 ? "Back_Attack" : "Back_Attack_1"),
            SideAttack => Attack("Side", $"Side_Attack_{second}"),
            _ => "Side_Idle",
        };

        string Attack(string side, string ofTroop) => isHero ? $"{side}_Attack_{(isHeroOnCastle ? 1 : 3) + second}" : ofTroop;
    }

    /// An attack in any direction: 0 is up the field, 1 and −1 are down, right is positive.
    public static string GetAnimationNameFromAngle(float angle) => MathF.Abs(angle) switch
    {
        < 0.5f => "Back_Attack",
        > 0.86f and <= 1 => "Front_Attack",
        _ => $"Side_Attack_{Random.Shared.Next(2)}",
    };
}
