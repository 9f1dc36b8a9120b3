/*
 * Lets SoundToolManager, which calls Init first, start and mute sounds; a null unit means that
 * none began, and units report their end through OnRemoveSoundUnit.
 */
namespace Quarvel.Client.App;

/// Owns everything that can be heard.
public interface ISoundService
{
    void Init(SoundToolManager manager);
    void PlayMusic(int soundId);
    void EndMusic();
    GameSoundUnit? PlaySound(int soundId, bool loop, int fallback, float delay);
    GameSoundUnit? PlaySound(int troopId, TroopSoundId state, bool loop, int fallback, float delay);
    void SetMusicEnable(bool isEnable);
    void SetSoundEnable(bool isEnable);
    void OnRemoveSoundUnit(GameSoundUnit unit);
}
