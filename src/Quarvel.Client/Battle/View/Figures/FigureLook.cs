using static Quarvel.Client.Battle.CharacterProjectileTrajectoryType;

namespace Quarvel.Client.Battle;

/// What only the artist can tell of a card's figure.
/// `Height`: Of its head, in world units.
/// `Hit`: The mark of its blow, by its name among the effects.
/// `Missile`: What it throws, by its name among the effects.
/// `Hand`: From where it throws, as a share of its height.
/// `Movements`: The class that chooses its movements, for those with special ones.
internal sealed record FigureLook(float Height = 0.9f, string? Hit = "Hit", string? Missile = null, CharacterProjectileTrajectoryType Flight = Straight, float Arc = 0, float Size = 1, HpBarType? Bar = null, string? Movements = null, float Hand = 0.45f)
{
    private static readonly FigureLook Common = new();

    private static readonly Dictionary<int, FigureLook> Looks = new()
    {
        // Heroes
        [0] = new(1, "Great Hit", "Bell"),
        [1] = new(0.96f, "Spark", "Fox Fire"),
        [2] = new(1, "Tea", "Cup", Parabol, 0.7f, Movements: nameof(Hero2AnimationControllerV2)),
        [3] = new(0.96f, "Hit", "Ribbons", Movements: nameof(Hero3AnimationController)),
        [4] = new(1.02f, "Flames", "Coal", Parabol, 0.6f),
        [5] = new(1.06f, "Great Hit", "Lantern"),
        [3003] = new(0.87f, Movements: nameof(Hero3AnimationController)),

        // Those who throw
        [1001] = new(0.74f, "Spark", "Pebble"),
        [1003] = new(0.74f, "Spark", "Bolt"),
        [1009] = new(0.92f, "Crumbs", "Seeds", CustomTrajectory),
        [1016] = new(0.69f, "Pie Splat", "Pie", Parabol, 1.3f),
        [1030] = new(0.73f, "Glass Splash", "Hot Glass", Parabol, 0.7f),
        [1033] = new(1.01f, "Sooty Swirl", "Playing Card", Troop1033),
        [1035] = new(0.73f, null, "Puppet", Parabol, 1),
        [1037] = new(0.73f, "Spark"),
        [1038] = new(0.98f, "Marbles", "Marble", Troop1038),
        [1041] = new(0.61f, "Feathers", "Goose", Parabol, 0.4f),
        [2001] = new(0.92f, "Pepper Cloud", "Pepper", Parabol, 0.6f),
        [2004] = new(0.69f, "Spark", "Paper Dart"),
        [3000] = new(1.05f, "Spark", "Arrow", Hand: 0.6f),
        [3004] = new(0.38f, "Spark", "Seeds", Hand: 0.7f),

        // Those who strike
        [1000] = new(0.61f),
        [1007] = new(0.87f, "Flour"),
        [1008] = new(0.86f, "Great Hit"),
        [1011] = new(1.19f, "Great Hit"),
        [1014] = new(0.9f, "Great Hit"),
        [1015] = new(0.9f, "Springs"),
        [1024] = new(0.73f, Movements: nameof(Troop1024AnimationController)),
        [1027] = new(1.02f, "Splinters"),
        [1028] = new(0.93f, "Great Hit", Size: 1.33f, Bar: HpBarType.None),
        [1029] = new(0.81f, Movements: nameof(Troop1029AnimationController)),
        [1032] = new(0.65f),
        [1036] = new(0.7f, "Splinters"),
        [1039] = new(1.29f),
        [1043] = new(0.61f),
        [1044] = new(0.69f),
        [1046] = new(0.82f),
        [1047] = new(0.96f),
        [2000] = new(0.77f),
        [2006] = new(1.01f, "Great Hit"),
        [2032] = new(0.56f, "Spark"),
        [2044] = new(0.56f),
        [2045] = new(0.42f, "Spark"),
        [3001] = new(0.46f),
        [3002] = new(0.45f, "Spark"),
        [3005] = new(0.56f, "Spark"),
        [3006] = new(0.6f, "Spark"),
        [10282] = new(0.45f),

        // What stands on the field
        [10000] = new(0.8f, null, Size: 0.87f),
        [10002] = new(0.44f, null, Size: 0.89f),

        // Skills
        [500] = new(1.4f, null, Size: 1.13f),

        // Buildings
        [504] = new(0.76f, "Flames", "Coal", Parabol, 0.6f, Size: 0.78f),
        [1002] = new(1.03f, "Spark", "Arrow", Size: 1.09f, Hand: 0.85f),
        [1005] = new(0.73f, "Spark", "Steam", Size: 1, Hand: 0.65f),
        [1018] = new(0.74f, null, Size: 1.09f),
        [1019] = new(0.83f, null, Size: 1.06f),
        [1023] = new(1.1f, null, Size: 1.12f),
        [1034] = new(0.91f, "Great Hit", "Steam", Size: 1.06f),
        [4444] = new(0.76f, "Crumbs", "Apple", Parabol, 0.5f, Size: 0.94f),
    };

    public static FigureLook Of(int card) => Looks.GetValueOrDefault(card, Common);
}
