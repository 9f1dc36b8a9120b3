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

        // One after the other, as each takes some hundred megabytes while it is rendered; and not behind the hundreds of pictures that are painted at the first start.
        Task<Stream[]> Render()
        {
            lock (shelf)
                return lastTune = lastTune.ContinueWith(_ => Layers(name, score), CancellationToken.None, TaskContinuationOptions.LongRunning, TaskScheduler.Default);
        }
    }

    Recording Make(Effect effect, int take) =>
        shelf.Take($"{effect.Name}-{take}", () => Recording.Of(effect.Play(take)));

    /// Minutes of music stay on disk, unless there is none for us.
    Stream[] Layers(string name, Score score)
    {
        var files = score.Layers.Select(layer => $"music-{name}-{layer}").ToArray();
        var layers = files.Select(file => (Stream?)shelf.Open(file)).ToArray();
        if (layers.Contains(null))
        {
            var next = 0;
            foreach (var clip in Tune.Play(score))
            {
                var recording = Recording.Of(clip).Coarser();
                layers[next]?.Dispose();
                shelf.Put(files[next], recording);
                layers[next] = shelf.Open(files[next]) ?? (Stream)new MemoryStream(recording.Pcm);
                next++;
            }
            GC.Collect(2, GCCollectionMode.Forced, blocking: false);
        }
        return [.. layers.OfType<Stream>()];
    }
}
