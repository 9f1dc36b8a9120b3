/*
 * Starts music and effects on pooled units for SoundToolManager, which must call Init first. Music
 * keeps one unit and uses it again for the next piece. An effect has to pass the checks in
 * PlaySound, then gets its own unit and is listed under its id. GameSoundUnit.Stop calls
 * OnRemoveSoundUnit, which frees that place before the unit is recycled.
 */
namespace Quarvel.Client.App;

/// One unit for music, and a pooled one for each effect. Few may play the same sound at once.
public sealed class EngineSoundService : PersistentSingleton<EngineSoundService>, ISoundService
{
    private const int MAX_SOUND_OVERLAP = 5;

    /// Equal sounds that begin within so many seconds are heard as one; together they would only be louder.
    private const double Blink = 0.06;

    /// What falls on one beat of the battle is spread a little, as it is where people fight.
    private const float Spread = 0.02f, WidestSpread = 0.1f;

    /// <summary>
    /// Looping effects are listed here too, and take up a place until they are stopped.
    /// </summary>
    private readonly Dictionary<int, List<GameSoundUnit>> nonLoopSounds = [];
    private readonly Dictionary<int, double> _begun = [];
    private double _beat;
    private int _onBeat;
    private SoundToolManager _soundToolManager = null!;
    private VolumeAdjust _volumeAdjust = null!;
    private GameSoundUnit? _musicPlayer;

    public void Init(SoundToolManager manager)
    {
        _soundToolManager = manager;
        _volumeAdjust = GameConfigDatabase.Instance.GameConfigDatabaseRef.volumeAdjust;
        _musicPlayer = Spawn();
        nonLoopSounds.Clear();
    }

    public void PlayMusic(int soundId)
    {
        LogMessage.Log("Play Music: " + soundId);
        if (!_musicPlayer.Exists()) _musicPlayer = Spawn();
        // While music is off the request is dropped, not kept; SoundToolManager asks again once it
        // is switched on.
        if (_soundToolManager.isMusicOn) _musicPlayer.Play(soundId, _volumeAdjust.volumeBGM, loop: true, effectFadeOut: true);
    }

    public void EndMusic() => _musicPlayer.OrNull()?.FadeOut();

    public GameSoundUnit? PlaySound(int soundId, bool loop, int fallback, float delay)
    {
        if ((soundId == 0 && fallback == 0) || !_soundToolManager.isSoundOn || !IsEnoughSlotToPlay(soundId)) return null;
        var begins = Time.UnscaledNow + delay;
        // After a start at 10.00 one at 10.05 is dropped and one at 10.07 is heard; an id without
        // an earlier start compares with minus infinity and passes.
        if (!loop && Math.Abs(begins - _begun.GetValueOrDefault(soundId, double.NegativeInfinity)) < Blink) return null;
        var unit = Spawn();
        if (!unit.Play(soundId, _volumeAdjust.volumeGameplayUnit, loop, effectFadeOut: false, fallback, delay + NextOnBeat()))
        {
            // It was not listed yet, so it goes back without Stop.
            Pool.Recycle(unit.Owner);
            return null;
        }
        _begun[soundId] = begins;
        if (!nonLoopSounds.TryGetValue(soundId, out var playing)) nonLoopSounds[soundId] = playing = [];
        playing.Add(unit);
        return unit;
    }

    public GameSoundUnit? PlaySound(int troopId, TroopSoundId state, bool loop, int fallback, float delay) =>
        PlaySound(_soundToolManager.GetSoundIdForTroop(troopId, state), loop, fallback, delay);

    public bool IsEnoughSlotToPlay(int id) => !nonLoopSounds.TryGetValue(id, out var playing) || playing.Count < MAX_SOUND_OVERLAP;

    /// <summary>
    /// Play stores the requested id in the unit even when the fallback is heard, so this finds the
    /// same list.
    /// </summary>
    public void OnRemoveSoundUnit(GameSoundUnit unit) => nonLoopSounds.GetValueOrDefault(unit.soundId)?.Remove(unit);

    public void SetMusicEnable(bool isEnable) => _musicPlayer.OrNull()?.SetEnable(isEnable);

    public void SetSoundEnable(bool isEnable)
    {
        foreach (var unit in nonLoopSounds.Values.SelectMany(playing => playing)) unit.SetEnable(isEnable);
    }

    /// <summary>
    /// Calls at the same clock reading get 0, 0.02, 0.04 and so on, from the sixth on 0.1; a new
    /// reading starts again at 0.
    /// </summary>
    private float NextOnBeat()
    {
        (_onBeat, _beat) = (_beat == Time.UnscaledNow ? _onBeat + 1 : 0, Time.UnscaledNow);
        return Math.Min(_onBeat * Spread, WidestSpread);
    }

    private GameSoundUnit Spawn() => Pool.Spawn("SoundTool/SoundUnit", Owner)!.Get<GameSoundUnit>()!;
}
