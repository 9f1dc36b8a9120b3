using System.Collections.Concurrent;
using Quarvel.Sound;
using Quarvel.Sound.Music;

namespace Quarvel.Client.App;

/// Makes the clips that are found under the sounds' resource paths.
public static class GameSounds
{
    private static readonly ConcurrentDictionary<string, LayerMix> Tunes = [];

    /// Before this the game has no sounds.
    public static void Register(SoundBank bank) => Resources.Register("SFX/Sound/", path =>
    {
        if (bank.MakeTune(path) is { } tune) return new AudioClip((Tunes[path] = tune).Fill) { Name = path };
        return bank.Make(path) is { } sound ? new AudioClip(sound.Pcm, sound.Rate, sound.Channels) { Name = path } : null;
    });

    /// The layers of a tune that has been loaded.
    public static LayerMix? FindTune(string path) => Tunes.GetValueOrDefault(path);
}
