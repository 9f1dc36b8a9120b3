using static Quarvel.Client.Battle.CharacterProjectileTrajectoryType;

namespace Quarvel.Client.Battle;

/// What only the artist can tell of a card's figure.
/// `Height`: Of its head, in world units.
/// `Hit`: The mark of its blow, by its name among the effects.
/// `Missile`: What it throws, by its name among the effects.
/// `Hand`: From where it throws, as a share of its height.
/// `Movements`: The class that chooses its movements, for those with special ones.
internal sealed record FigureLook(float Height = 0.76f, string? Hit = "Hit", string? Missile = null, CharacterProjectileTrajectoryType Flight = Straight, float Arc = 0, float Size = 1, HpBarType? Bar = null, string? Movements = null, float Hand = 0.45f)
{
    private static readonly FigureLook Common = new();

    private static readonly Dictionary<int, FigureLook> Looks = new()
    {
        // Heroes
        [0] = new(0.84f, "Great Hit", "Bell"),
        [1] = new(0.81f, "Spark", "Fox Fire"),
        [2] = new(0.84f, "Tea", "Cup", Parabol, 0.7f, Movements: nameof(Hero2AnimationControllerV2)),
        [3] = new(0.81f, "Hit", "Ribbons", Movements: nameof(Hero3AnimationController)),
        [4] = new(0.86f, "Flames", "Coal", Parabol, 0.6f),
        [5] = new(0.89f, "Great Hit", "Lantern"),
        [3003] = new(0.73f, Movements: nameof(Hero3AnimationController)),

        // Those who throw
        [1001] = new(0.62f, "Spark", "Pebble"),
        [1003] = new(0.62f, "Spark", "Bolt"),
        [1009] = new(0.77f, "Crumbs", "Seeds", CustomTrajectory),
        [1016] = new(0.58f, "Pie Splat", "Pie", Parabol, 1.3f),
        [1030] = new(0.61f, "Glass Splash", "Hot Glass", Parabol, 0.7f),
        [1033] = new(0.85f, "Sooty Swirl", "Playing Card", Troop1033),
        [1035] = new(0.61f, null, "Puppet", Parabol, 1),
        [1037] = new(0.61f, "Spark"),
        [1038] = new(0.82f, "Marbles", "Marble", Troop1038),
        [1041] = new(0.51f, "Feathers", "Goose", Parabol, 0.4f),
        [2001] = new(0.77f, "Pepper Cloud", "Pepper", Parabol, 0.6f),
        [2004] = new(0.58f, "Spark", "Paper Dart"),
        [3000] = new(0.88f, "Spark", "Arrow", Hand: 0.6f),
        [3004] = new(0.32f, "Spark", "Seeds", Hand: 0.7f),

        // Those who strike
        [1000] = new(0.51f),
        [1007] = new(0.73f, "Flour"),
        [1008] = new(0.72f, "Great Hit"),
        [1011] = new(1f, "Great Hit"),
        [1014] = new(0.76f, "Great Hit"),
        [1015] = new(0.76f, "Springs"),
        [1024] = new(0.61f, Movements: nameof(Troop1024AnimationController)),
        [1027] = new(0.86f, "Splinters"),
        [1028] = new(0.78f, "Great Hit", Size: 1.33f, Bar: HpBarType.None),
        [1029] = new(0.68f, Movements: nameof(Troop1029AnimationController)),
        [1032] = new(0.55f),
        [1036] = new(0.59f, "Splinters"),
        [1039] = new(1.08f),
        [1043] = new(0.51f),
        [1044] = new(0.58f),
        [1046] = new(0.69f),
        [1047] = new(0.81f),
        [2000] = new(0.65f),
        [2006] = new(0.85f, "Great Hit"),
        [2032] = new(0.47f, "Spark"),
        [2044] = new(0.47f),
        [2045] = new(0.35f, "Spark"),
        [3001] = new(0.39f),
        [3002] = new(0.38f, "Spark"),
        [3005] = new(0.47f, "Spark"),
        [3006] = new(0.5f, "Spark"),
        [10282] = new(0.38f),

        // What stands on the field
        [10000] = new(0.8f, null, Size: 1.04f),
        [10002] = new(0.44f, null, Size: 1.06f),

        // Skills
        [500] = new(1.4f, null, Size: 1.35f),

        // Buildings
        [504] = new(0.69f, "Flames", "Coal", Parabol, 0.6f, Size: 0.85f),
        [1002] = new(0.94f, "Spark", "Arrow", Size: 1.18f, Hand: 0.85f),
        [1005] = new(0.67f, "Spark", "Steam", Size: 1.09f, Hand: 0.65f),
        [1018] = new(0.68f, null, Size: 1.19f),
        [1019] = new(0.76f, null, Size: 1.15f),
        [1023] = new(1f, null, Size: 1.22f),
        [1034] = new(0.83f, "Great Hit", "Steam", Size: 1.15f),
        [4444] = new(0.69f, "Crumbs", "Apple", Parabol, 0.5f, Size: 1.02f),
    };

    public static FigureLook Of(int card) => Looks.GetValueOrDefault(card, Common);
}
