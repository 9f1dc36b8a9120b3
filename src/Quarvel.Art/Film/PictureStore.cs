using System.Security.Cryptography;
using System.Text;
using Quarvel.Art.Effects;
using Quarvel.Art.Figures;
using Quarvel.Art.Interface;
using Quarvel.Art.Light;
using Quarvel.Art.Places;

namespace Quarvel.Art.Film;

/// Draws, and keeps on disk what it has drawn until the drawing code changes. Any number of threads may ask at once; each draws for itself.
public sealed class PictureStore
{
    private const long Room = 300_000_000;

    private static readonly Guid Version = typeof(PictureStore).Module.ModuleVersionId;

    private readonly string _folder;

    /// `folder`: Belongs to the store alone.
    public PictureStore(string folder)
    {
        _folder = folder;
        Task.Run(() => AtlasFile.Tidy(folder, Room));
    }

    /// A card's figure in the colours of its town, with all its movements.
    /// `scale`: Pixels to one unit; most figures are 90 units high.
    public Atlas Figure(int card, Team team, float scale = 2) => Figure(Roster.Names[card], team, scale);

    public Atlas Figure(string name, Team team, float scale = 2) => Draw($"figure {name} {scale}", () => FigureFilm.Shoot(name, scale)).DyedForGood(team);

    /// A figure that faces the player, for lobbies and results: Idle, Cheer; and walks to the right: Side_Idle, Side_Run.
    public Atlas Stage(string name, Team team, float scale = 4) => Draw($"stage {name} {scale}", () => FigureFilm.Stage(name, scale)).DyedForGood(team);

    /// Everything that flies, bursts and glows.
    public Atlas Effects(float scale = 1) => Draw($"effects {scale}", () => Repertoire.Shoot(scale));

    /// A card pack by the number of its type: Idle, Openable, Open.
    public Atlas Pack(int type, float scale = 4) => Draw($"pack {type} {scale}", () => Tokens.Pack(type, scale));

    /// What jumps out of such a pack, while it opens: Open.
    public Atlas Surprise(int type, float scale = 3) => Draw($"surprise {type} {scale}", () => Surprises.Shoot(type, scale));

    /// What players say to each other; the clips are named by number.
    public Atlas Emotes(float scale = 2) => Draw($"emotes {scale}", () => Tokens.Emotes(scale));

    /// A battlefield, anchored in its middle.
    /// `arena`: From 1.
    public Picture Field(Ground ground, int arena, float scale = 1) => Draw($"field {ground} {arena} {scale}", () => Atlas.Of(Fields.Of(ground, arena).Draw(scale))).Alone;

    /// A picture of the interface under the path the game knows it by; nothing if nobody paints it.
    public Picture? Print(string path, float scale = 2) =>
        Draw(PrintName(path, scale), () => Prints.Draw(path, scale) is { } picture ? Atlas.Of(picture) : Atlas.Nothing) is { Pages.Count: > 0 } print ? print.Alone : null;

    /// Draws what is not on disk yet, so that nobody has to wait for it later. More than half of the cores are left to the game, and each painter needs memory.
    public Task Prepare(IEnumerable<string> prints, float scale = 2) => Task.Run(() =>
        Parallel.ForEach(prints.Where(path => !File.Exists(Place(PrintName(path, scale)))), new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount * 3 / 8) }, path => Print(path, scale)));

    /// Anything else, under a name that tells everything the pictures depend on, but the code of this library.
    public Atlas Draw(FormattableString name, Func<Atlas> draw)
    {
        var path = Place(name);
        if (AtlasFile.Read(path) is { } kept) return kept;
        var drawn = draw();
        AtlasFile.Write(path, drawn);
        return drawn;
    }

    private static FormattableString PrintName(string path, float scale) => $"print {path} {scale}";

    /// The same in every language.
    private string Place(FormattableString name) => Path.Combine(_folder, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{Version} {FormattableString.Invariant(name)}")), 0, 12));
}
