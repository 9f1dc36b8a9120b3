using Quarvel.Client.App;

namespace Quarvel.Client.Shop;

/// What is heard around packs besides the cues of the sheet.
internal static class PackSounds
{
    public static void Prepare() => GameSingleton.Instance.SoundToolManager.PrepareEffects("pack-shake", "lantern", "card-drop");
    public static void Play(string effect) => GameSingleton.Instance.SoundToolManager.PlayEffect(effect);
}
