using Quarvel.Art.Film;
using Quarvel.Art.Interface;
using Quarvel.Art.Light;
using Quarvel.Art.Places;

namespace Quarvel.Client.App;

/// Makes the pictures that are found under the resource paths.
public static class GamePictures
{
    /// Pixels to a canvas unit.
    private const float Sharpness = 2, FieldSharpness = 1.5f;

    /// Of pictures with more pixels, the half that most windows need lies on disk, too.
    private const int Large = 200_000;

    /// Before this the game has no pictures.
    public static void Register(PictureStore store)
    {
        Resources.Register("GUI/", path => Find(store, path));
        Resources.Register("GUI/Kit/", path => Find(store, path) is { } piece ? piece with { Border = KitPrints.Border(path["GUI/Kit/".Length..]) } : null);
        Resources.Register("Troops/Castle/", path => store.Print(path)?.ToSprite(() => store.Print(path)!));
        Resources.Register("Prefabs/Maps/", path => FindMap(path) is var (ground, arena) ? DrawField(store, ground, arena) : null);
        Resources.Register("Figures/", path => FindFigure(store, path.Split('/'))?.ToSheet(() => FindFigure(store, path.Split('/'))!));
        foreach (var large in new[] { "Figures/Stage/", "Figures/Pack/" }) Resources.Register(large, path => FindLargeFigure(store, path));
    }

    /// All movements of a card's unit.
    public static string Figure(int cardId, bool isAlly) => $"Figures/Card/{cardId}/{Town(isAlly)}";

    /// By the name of the figure, for those who stand for a card in a swarm or in another shape.
    public static string Figure(string name, bool isAlly) => $"Figures/Named/{name}/{Town(isAlly)}";

    /// Somebody large, who faces the player: Idle and Cheer; or stands and walks sideways: Side_Idle and Side_Run.
    public static string Stage(int cardId, bool isAlly = true) => $"Figures/Stage/{cardId}/{Town(isAlly)}";

    /// Everybody who has a flag, by two letters.
    public static IReadOnlyList<string> Countries { get; } = [.. Flags.Recipes.Keys.Select(code => code.ToLowerInvariant()).Order()];

    /// Idle, Openable and Open.
    public static string Pack(CardPackType type) => $"Figures/Pack/{Number(type)}";

    /// What jumps out of it first.
    public static string Surprise(CardPackType type) => $"Figures/Surprise/{Number(type)}";

    /// Missiles, hits, spells and glows, each a movement of its own.
    public const string Effects = "Figures/Effects";

    /// What players say, by number.
    public const string Emotes = "Figures/Emotes";

    /// Its size is known at once; a worker paints it or finds it on disk.
    private static Sprite? Find(PictureStore store, string path)
    {
        if (Prints.Find(path, Sharpness) is not { } print) return null;
        var isLarge = print.PixelWidth * print.PixelHeight > Large;
        return new(new Texture(print.PixelWidth, print.PixelHeight, () => Draw().Pixels, isLarge ? DrawHalf : null) { IsCoarse = print.Scale <= 1 }, print.Scale);

        Picture Draw() => store.Print(path, Sharpness)!;
        byte[] DrawHalf() => store.Draw($"half {path} {Sharpness}", () => Atlas.Of(Draw()).Halved()).Alone.Pixels;
    }

    private static FigureSheet FindLargeFigure(PictureStore store, string path)
    {
        return DrawHalf().ToSheet(DrawHalf, Draw);

        Atlas Draw() => FindFigure(store, path.Split('/'))!;
        Atlas DrawHalf() => store.Draw($"half {path}", () => Draw().Halved());
    }

    private static Sprite DrawField(PictureStore store, Ground ground, int arena)
    {
        return DrawHalf().ToSprite(DrawHalf, Draw);

        Picture Draw() => store.Field(ground, arena, FieldSharpness);
        Atlas DrawHalf() => store.Draw($"half field {ground} {arena} {FieldSharpness}", () => Atlas.Of(Draw()).Halved());
    }

    private static int Number(CardPackType type) => (int)(TestConfig.Instance.TestCardPackEnable ? TestConfig.Instance.TestCardPackType : type);
    private static Team Town(bool isAlly) => isAlly ? Team.Blue : Team.Red;

    private static Atlas? FindFigure(PictureStore store, string[] path) => path switch
    {
        [_, "Effects"] => store.Effects(),
        [_, "Emotes"] => store.Emotes(),
        [_, "Pack", var type] => store.Pack(int.Parse(type)),
        [_, "Surprise", var type] => store.Surprise(int.Parse(type)),
        [_, "Card", var card, var town] => store.Figure(int.Parse(card), Enum.Parse<Team>(town), 1.25f),
        [_, "Named", var name, var town] => store.Figure(name, Enum.Parse<Team>(town), 1.25f),
        [_, "Stage", var card, var town] => store.Stage(Art.Figures.Roster.Names[int.Parse(card)], Enum.Parse<Team>(town)),
        _ => null,
    };

    /// Maps lie in the folder of their mode, and are numbered by arena.
    private static (Ground Kind, int Arena)? FindMap(string path) =>
        path.Split('/') is [_, _, var mode, var map] && Enum.TryParse<GameplayMode>(mode, out var played) && int.TryParse(map.AsSpan(map.LastIndexOf('_') + 1), out var arena)
            ? (played switch { GameplayMode.LongCastle => Ground.Avenue, GameplayMode.Classic or GameplayMode.FogOfWar => Ground.Square, _ => Ground.Bridges }, arena)
            : null;
}
