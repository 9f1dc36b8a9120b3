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

    /// A tune to stream, with its first layer playing.
    public async Task<LayerMix> Tune(string name)
    {
        var layers = await Task.Run(() => shelf.Take("music-" + name,
            () => [.. Music.Tune.Play(Score.Open(name)).Select(Recording.Of)]));
        return new LayerMix(layers);
    }

    Task<Recording> Effect(Effect effect, int take) =>
        Task.Run(() => shelf.Take($"{effect.Name}-{take}", () => [Recording.Of(effect.Play(take))])[0]);
}
