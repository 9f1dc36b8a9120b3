using Quarvel.Sound.Effects;
using Quarvel.Sound.Music;
using Quarvel.Sound.Storage;

namespace Quarvel.Sound;

/// Gives the game its sounds by resource path, or null where it has none. The first time they are rendered,
/// which belongs on a worker; afterwards they come from the folder.
public sealed class SoundBank(string folder)
{
    readonly Shelf shelf = new(folder);
    Task<Stream[]> lastTune = Task.FromResult<Stream[]>([]);

    public Recording? Make(string path) => Cues.Find(path) is var (effect, take) ? Make(effect, take) : null;

    /// A tune to stream, with its first layer playing. It comes at once, is rendered when somebody prepares or plays it, and heard as soon as that is done.
    public LayerMix? MakeTune(string path)
    {
        if (Cues.FindTune(path) is not { } name)
            return null;
        var score = Score.Open(name);
        return new LayerMix(score.Layers.Count(), Render);

        // One after the other, to leave room for others; and not behind the hundreds of pictures that are painted at the first start.
        Task<Stream[]> Render()
        {
            lock (shelf)
                return lastTune = lastTune.ContinueWith(_ => Layers(name, score), CancellationToken.None, TaskContinuationOptions.LongRunning, TaskScheduler.Default);
        }
    }

    Recording Make(Effect effect, int take) =>
        shelf.Take($"{effect.Name}-{take}", () => Recording.Of(effect.Play(take)));

    Stream[] Layers(string name, Score score) => [.. score.Layers.Select(layer =>
        Keep($"music-{name}-{layer}", Tune.Play(score, layer).Select(piece => Recording.Of(piece).Coarser())))];

    /// Minutes of music stay on disk, unless there is none for us.
    Stream Keep(string file, IEnumerable<Recording> pieces)
    {
        if (shelf.Open(file) is { } kept)
            return kept;
        shelf.Put(file, pieces);
        if (shelf.Open(file) is { } written)
            return written;
        var memory = new MemoryStream();
        foreach (var piece in pieces)
            memory.Write(piece.Pcm);
        memory.Position = 0;
        return memory;
    }
}
