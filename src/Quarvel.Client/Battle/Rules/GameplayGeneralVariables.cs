/*
 * Collects the layers, card groups, colours and sizes that the battle shares, with small helpers
 * that read meaning from a card's number or draw random names, countries and packs. The number
 * helpers look up no card data, so they work for ids that have none. BEHIT_SCALE_DURATION and
 * IsUseTowerEnergyBar are not fixed values: they ask other objects at each call.
 */
using System.Numerics;
using Quarvel.Client.App;

namespace Quarvel.Client.Battle;

/// <summary>
/// The order counts, because GetAnimationCode shifts the side left by this number. Attack is 2, so
/// a side worth 3 gives 12, the code of the back attack. Putting a state in between would change
/// the codes.
/// </summary>
public enum TroopState { Run, Idle, Attack, Stun, Deploy, None = 999 }

/// Numbers, colours and names that the whole battle shares.
public static partial class GameplayGeneralVariables
{
    // Layers of objects: what the fog hides, and what lies above it
    public const int GAMEOBJECT_REVEAL_LAYER = 10;
    public const int GAMEOBJECT_HIDDEN_LAYER = 9;
    public const int GROUND_LAYER = 8;
    public const int FOG_HOLES_LAYER = 11;

    /// <summary>
    /// Skill ids start here: GetSkillId turns 501 into 1.
    /// </summary>
    public const int HERO_SKILL_ID_OFFSET = 500;
    private const int LastSkillId = 999;

    // Card groups that lessons ask for
    public static readonly int[] rangerCardIds = [1016, 2004, 3000, 2001, 1003, 1001, 1038];
    /// <summary>
    /// The groups may overlap: 1042 is here and among the spells too, so finding a card in one
    /// group does not rule out another.
    /// </summary>
    public static readonly int[] meleeCardIDs = [1000, 1007, 1036, 2006, 1042];
    public static readonly int[] buildingCardIDs = [1005, 1034];
    public static readonly int[] spellCardIDs = [1042, 500, 501];
    public static readonly int[] meleeSingleCardIDs = [1007, 1036];
    public static readonly int[] rangeSplashCardIDs = [1016, 2001];
    public static readonly int[] spawnGroundCardIDs = [1000];

    // Places and sizes
    public static readonly Vector2 OutsideVector = new(100, 100);
    public const float FOW_Z_POSITION = 12;
    /// <summary>
    /// Read from the visual database at each use, so GameSingleton has to exist by then.
    /// </summary>
    public static float BEHIT_SCALE_DURATION => GameSingleton.Instance.VisualDatabaseManager.GetBeHitData().timeStayAtTargetColor;
    public const float troopLevelBarWidth = 0.13f;
    public const float castleLevelBarWidth = 0.28f;

    // Colours follow the viewer: own side blue, the other red
    public static readonly Color COLOR_DEPLOY_ALLY = new(0, 0.6666667f, 1);
    public static readonly Color COLOR_DEPLOY_ENEMY = new(1, 0.2627451f, 0.21176471f);
    public static readonly Color COLOR_RED_TRANSPARENT = new(1, 0, 0, 0.5f);
    public static readonly Color COLOR_WHITE_TRANSPARENT = new(1, 1, 1, 0.5f);

    private static readonly string[] ranName =
    [
        "Magician", "Fighter", "Wanderer", "Slayer", "Dragon", "Raven", "Spark", "Ace", "Seerer", "Sentinel", "Antlion", "Ironhand",
        "Captain", "Lord", "Wizard", "Spectre", "Stranger", "Infinity", "War", "Guardian", "Hero", "Goblin", "Archer",
    ];

    /// <summary>
    /// A position in this list is a CardPackType, because the drawn index is cast to it. The weight
    /// lies on 2 and 3 alone, 60 to 40, and a new pack type placed before them would shift what
    /// they mean.
    /// </summary>
    private static readonly int[] fakePackWeights = [0, 0, 60, 40, 0, 0, 0];

    private static readonly string[] commonCountryCode = ["us", "gb", "fr", "de"];

    /// <summary>
    /// Team 0 has castle 2 and team 1 has castle 3.
    /// </summary>
    public static int CastleUid(int team) => 2 + team;

    public static bool IsUseTowerEnergyBar() => GameplayModeLocalData.Now.ShowTowerEnergyBarCondition();
    public static bool IsSkillId(int cardId) => cardId is >= HERO_SKILL_ID_OFFSET and <= LastSkillId;
    public static int GetSkillId(int cardId) => cardId - HERO_SKILL_ID_OFFSET;

    /// By its number alone.
    public static TroopType GetTroopTypeByID(int id) => id switch
    {
        >= 0 and < HERO_SKILL_ID_OFFSET => TroopType.Hero,
        >= HERO_SKILL_ID_OFFSET and < LastSkillId => TroopType.HeroSkill,
        _ => TroopType.Troop,
    };

    /// What a victory brings that nobody won.
    public static CardPackType GetFakeCardPackType() => (CardPackType)new CustomRandomService().GetRandomIndex(fakePackWeights);

    /// <summary>
    /// The number runs from 0 to 9999 without leading zeros, as in Raven7, and the same name can
    /// come up twice.
    /// </summary>
    public static string GetRandomName() => $"{ranName[Random.Shared.Next(ranName.Length)]}{Random.Shared.Next(10000)}";
    public static string GetRandomCountryCode() => commonCountryCode[Random.Shared.Next(commonCountryCode.Length)];

    /// In world units.
    public static float GetHpBarValue(HpBarType type) => type switch
    {
        HpBarType.Castle => 2.25f,
        HpBarType.Troop_Short => 0.15f,
        HpBarType.Troop_Medium => 0.27f,
        HpBarType.Troop_Long => 0.45f,
        _ => 0,
    };
}
