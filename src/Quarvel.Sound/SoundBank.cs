using Quarvel.Sound.Effects;
using Quarvel.Sound.Music;

namespace Quarvel.Sound;

/// Gives the game its sounds. Workers render what is asked for the first time; afterwards it comes from the folder.
public sealed class SoundBank(string folder)
{
    readonly Shelf shelf = new(folder);

    public Task<Recording> Effect(string name, int take = 0) => Effect(EffectList.Named(name), take);

    /// The sound of a resource path such as "SFX/Sound/UI_PopUp_Open", or null where the game has none.
    public Task<Recording>? Find(string path) =>
        Cues.Find(path) is var (effect, take) ? Effect(effect, take) : null;

    public Task<LayerMix>? FindTune(string path) => Cues.FindTune(path) is { } name ? Tune(name) : null;

    /// The same without a worker, for callers that are workers themselves.
    public Recording? Make(string path) => Cues.Find(path) is var (effect, take) ? Make(effect, take) : null;

    public LayerMix? MakeTune(string path) => Cues.FindTune(path) is { } name ? MakeTuneNamed(name) : null;

    /// A tune to stream, with its first layer playing.
    public Task<LayerMix> Tune(string name) => Task.Run(() => MakeTuneNamed(name));

    Task<Recording> Effect(Effect effect, int take) => Task.Run(() => Make(effect, take));

    Recording Make(Effect effect, int take) => shelf.Take($"{effect.Name}-{take}", () => [Recording.Of(effect.Play(take))])[0];

    LayerMix MakeTuneNamed(string name) =>
        new(shelf.Take("music-" + name, () => [.. Music.Tune.Play(Score.Open(name)).Select(Recording.Of)]));
}
