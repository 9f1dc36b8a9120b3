using System.Security.Cryptography;
using System.Text;
using Quarvel.Art.Effects;
using Quarvel.Art.Figures;
using Quarvel.Art.Interface;
using Quarvel.Art.Light;
using Quarvel.Art.Places;
using SkiaSharp;

namespace Quarvel.Art.Film;

/// <summary>Draws on worker threads and keeps what it has drawn on disk, until the drawing code changes.</summary>
public sealed class PictureStore
{
    private const long Room = 300_000_000;

    private static readonly Guid Version = typeof(PictureStore).Module.ModuleVersionId;

    /// <summary>One core is left to the game.</summary>
    private static readonly TaskScheduler Workers = new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount - 1)).ConcurrentScheduler;

    private readonly string _folder;

    /// <param name="folder">Belongs to the store alone.</param>
    public PictureStore(string folder)
    {
        _folder = folder;
        Task.Run(() => AtlasFile.Tidy(folder, Room));
    }

    /// <summary>A card's figure in the colours of its town, with all its movements.</summary>
    /// <param name="scale">Pixels to one unit; most figures are 90 units high.</param>
    public Task<Atlas> Figure(int card, Team team, float scale = 2) => Figure(Roster.Names[card], team, scale);

    public Task<Atlas> Figure(string name, Team team, float scale = 2) =>
        Draw($"figure {name} {scale}", () => FigureFilm.Shoot(name, scale), atlas => atlas.Dyed(team));

    /// <summary>A figure that faces the player, for lobbies and results: Idle, Cheer.</summary>
    public Task<Atlas> Stage(string name, Team team, float scale) => Draw($"stage {name} {scale}", () => FigureFilm.Stage(name, scale), atlas => atlas.Dyed(team));

    /// <summary>Everything that flies, bursts and glows.</summary>
    public Task<Atlas> Effects(float scale = 1.25f) => Draw($"effects {scale}", () => Repertoire.Shoot(scale));

    /// <summary>A card pack by the number of its type: Idle, Openable, Open.</summary>
    public Task<Atlas> Pack(int type, float scale = 2) => Draw($"pack {type} {scale}", () => Tokens.Pack(type, scale));

    /// <summary>What players say to each other; the clips are named by number.</summary>
    public Task<Atlas> Emotes(float scale = 2) => Draw($"emotes {scale}", () => Tokens.Emotes(scale));

    /// <summary>A battlefield, anchored in its middle.</summary>
    /// <param name="arena">From 1.</param>
    public Task<Picture> Field(Layout layout, int arena, float scale = 1) => Draw($"field {layout} {arena} {scale}", () => Atlas.Of(Fields.Of(layout, arena).Draw(scale)), atlas => atlas.Alone);

    /// <summary>A picture of the interface under the path the game knows it by; nothing if nobody paints it.</summary>
    public Task<Picture?> Print(string path, float scale) => Draw($"print {path} {scale}", () => Prints.Draw(path, scale) is { } picture ? Atlas.Of(picture) : Atlas.Nothing, atlas => atlas.Pages.Count > 0 ? atlas.Alone : null);

    /// <summary>A piece of the interface.</summary>
    /// <param name="name">Tells everything the picture depends on, but its size and the code that paints it.</param>
    public Task<Picture> Sketch(string name, float width, float height, float scale, Action<SKCanvas> paint, float margin = 16) =>
        Draw($"sketch {paint.Method.Module.ModuleVersionId} {name} {width} {height} {scale} {margin}", () => Atlas.Of(Interface.Sketch.Draw(width, height, scale, paint, margin)), atlas => atlas.Alone);

    /// <summary>Anything else, under a name that tells everything the pictures depend on, but the code that draws them.</summary>
    public Task<Atlas> Draw(string name, Func<Atlas> draw) => Draw($"{draw.Method.Module.ModuleVersionId} {name}", draw, atlas => atlas);

    private Task<T> Draw<T>(string name, Func<Atlas> draw, Func<Atlas, T> finish) => Task.Factory.StartNew(() =>
    {
        var path = Path.Combine(_folder, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{Version} {name}")), 0, 12));
        if (AtlasFile.Read(path) is { } kept) return finish(kept);
        var drawn = draw();
        AtlasFile.Write(path, drawn);
        return finish(drawn);
    }, CancellationToken.None, TaskCreationOptions.None, Workers);
}
