using static Quarvel.Client.CharacterProjectileTrajectoryType;

namespace Quarvel.Client;

/// <summary>What only the artist can tell of a card's figure.</summary>
/// <param name="Height">Of its head, in world units.</param>
/// <param name="Hit">The mark of its blow, by its name among the effects.</param>
/// <param name="Missile">What it throws, by its name among the effects.</param>
/// <param name="Movements">The class that chooses its movements, for those with special ones.</param>
internal sealed record FigureLook(float Height = 0.56f, string? Hit = "Hit", string? Missile = null, CharacterProjectileTrajectoryType Flight = Straight, float Arc = 0, float Size = 1, HpBarType? Bar = null, string? Movements = null)
{
    private static readonly FigureLook Common = new();

    private static readonly Dictionary<int, FigureLook> Looks = new()
    {
        // Heroes
        [0] = new(0.62f, "Great Hit"),
        [1] = new(0.6f, "Spark", "Fox Fire"),
        [2] = new(0.62f, "Tea", "Cup", Parabol, 0.7f, Movements: nameof(Hero2AnimationControllerV2)),
        [3] = new(0.6f, Movements: nameof(Hero3AnimationController)),
        [4] = new(0.64f, "Flames", "Coal", Parabol, 0.6f),
        [5] = new(0.66f, "Great Hit"),
        [3003] = new(0.6f, Movements: nameof(Hero3AnimationController)),

        // Those who throw
        [1001] = new(0.48f, "Spark", "Pebble"),
        [1003] = new(0.54f, "Spark", "Bolt"),
        [1009] = new(0.54f, "Crumbs", "Seeds", CustomTrajectory),
        [1016] = new(0.56f, "Pie Splat", "Pie", Parabol, 1.3f),
        [1030] = new(0.56f, "Glass Splash", "Hot Glass", Parabol, 0.7f),
        [1033] = new(0.58f, "Sooty Swirl", "Playing Card", Troop1033),
        [1035] = new(0.56f, null, "Puppet", Parabol, 1),
        [1037] = new(0.54f, "Spark"),
        [1038] = new(0.54f, "Marbles", "Marble", Troop1038),
        [1041] = new(0.52f, "Feathers", "Goose", Parabol, 0.4f),
        [2001] = new(0.56f, "Pepper Cloud", "Pepper", Parabol, 0.6f),
        [2004] = new(0.5f, "Spark", "Paper Dart"),
        [3000] = new(0.7f, "Spark", "Arrow"),
        [3004] = new(0.36f, "Spark", "Seeds"),

        // Those who strike
        [1000] = new(0.46f),
        [1007] = new(0.58f, "Flour"),
        [1008] = new(0.62f, "Great Hit"),
        [1011] = new(0.7f, "Great Hit"),
        [1014] = new(0.68f, "Great Hit"),
        [1015] = new(0.52f, "Springs"),
        [1024] = new(0.48f, Movements: nameof(Troop1024AnimationController)),
        [1027] = new(0.62f, "Splinters"),
        [1029] = new(0.6f, Movements: nameof(Troop1029AnimationController)),
        [1036] = new(0.54f, "Splinters"),
        [1039] = new(0.86f),
        [2006] = new(0.72f, "Great Hit"),
        [2045] = new(0.34f),
        [3001] = new(0.34f),
        [3002] = new(0.3f),
        [3005] = new(0.38f),
        [3006] = new(0.42f),

        // Buildings
        [504] = new(0.6f, "Flames", "Coal", Parabol, 0.6f),
        [1002] = new(0.95f, "Spark", "Arrow"),
        [1005] = new(0.6f, "Spark", "Steam"),
        [1018] = new(0.85f, null),
        [1019] = new(0.8f, null),
        [1023] = new(1, null),
        [1034] = new(0.85f, "Great Hit", "Steam"),
        [4444] = new(0.7f, "Crumbs", "Apple", Parabol, 0.5f),
    };

    public static FigureLook Of(int card) => Looks.GetValueOrDefault(card, Common);
}
