using System.Numerics;

namespace Quarvel.Client.App;

/// Everything that makes a sound asks here. Keeps the clips and chooses the music of each scene.
public sealed class SoundToolManager : IManager
{
    // Troop sounds share one range of numbers with the cues, far above them.
    private const int FirstTroopSound = 26337;
    private const int SoundsPerTroop = 31;
    private const int LastCue = 16336;
    private const int FirstEffect = LastCue + 1;

    private const string BattleMusic = "SFX/Sound/Music_Bg_GamePlay";
    private const string LastMinuteMusic = "SFX/Sound/Music_Bg_GamePlay_BurnDown";
    private const int BattleMusicLayers = 3;

    /// In the order in which a new player hears it: he fights before he comes home. Other music is made when it is asked for.
    private static readonly string[] FirstMusic = [BattleMusic, "SFX/Sound/Music_Bg_MainMenu"];

    /// A hero's own row, his skill's, and those of whom he calls on the field.
    private static readonly int[] HeroRows = [0, 500, 600, 700];

    /// Heard without notice, so they wait ready.
    private static readonly string[] ReadyEffects = ["alarm-bell", "card-drop", "castle-hit", "clock-tick", "clock-tock", "hush", "key", "lantern", "mana", "new-card", "not-allowed", "pack-shake", "toast", "wheel"];

    private const float DeathPitch = 0.12f;
    private const double HushTime = 1.2;

    /// The last echoes of a jingle need no room any more.
    private const double Echoes = 0.8;

    private readonly Bag _compositeDisposable = new();
    private readonly HashSet<int> _askedTroopSounds = [];
    private readonly List<Loading<AudioClip>> _effects = [];
    private Dictionary<int, AudioClip> allAudioClips = [];
    private Dictionary<int, List<AudioClip>> troopAudioClips = [];
    private readonly Dictionary<int, Takes> _takes = [];
    private GameSoundLoader _soundLoader = null!;
    private ISoundService _soundService = null!;
    private SceneName? currentScene;
    private SoundId? _waitingMusic;
    private bool _allSoundCached;
    private readonly StepBack _others = new(0.35f, 0.8), _music = new(0.45f, 1);

    public ISoundService SoundService => _soundService;
    public bool isMusicOn { get; private set; }
    public bool isSoundOn { get; private set; }

    /// How loud ordinary sounds are now: 1, or less while one stands out.
    public float Presence => _others.Level;

    /// The same for music, which steps back for every jingle too.
    public float MusicPresence => Math.Min(_others.Level, _music.Level);

    public void Init()
    {
        _soundService = EngineSoundService.Instance;
        _soundService.Init(this);
        _soundLoader = new(GameSingleton.Instance.GetCommonTiming());
        isSoundOn = GameSingleton.Instance.ReadWriteDataSetting.GetSoundSetting();
        isMusicOn = GameSingleton.Instance.ReadWriteDataSetting.GetMusicSetting();
        LoadSounds(false);
    }

    public void PosInit()
    {
        _compositeDisposable.Clear();
        MessageBus.Subscribe<OnMusicSettingChange>(OnMusicSettingChanged).AddTo(_compositeDisposable);
        MessageBus.Subscribe<OnSoundSettingChange>(OnSoundSettingChanged).AddTo(_compositeDisposable);
        MessageBus.Subscribe<LoadSceneEvent>(OnLoadSceneEvent).AddTo(_compositeDisposable);
    }

    public void OnDisable() { }

    /// `loader`: From now on sounds come from there.
    public void LoadSounds(bool isReloadSound, GameSoundLoader? loader = null)
    {
        _soundLoader = loader ?? _soundLoader;
        if (isReloadSound)
        {
            _soundService.SetMusicEnable(false);
            _soundService.SetSoundEnable(false);
        }
        (allAudioClips, troopAudioClips, _waitingMusic, _allSoundCached) = ([], [], null, false);
        _askedTroopSounds.Clear();
        _takes.Clear();
        _soundLoader.LoadAllSoundAsset(GameConfigDatabase.Instance.GameConfigDatabaseRef.soundDictionary.dataArray, clips =>
        {
            allAudioClips = clips;
            _allSoundCached = true;
            if (isReloadSound)
            {
                _soundService.SetMusicEnable(isMusicOn);
                _soundService.SetSoundEnable(isSoundOn);
                if (isMusicOn) PlaySceneMusic();
            }
            if (_waitingMusic is { } music) _soundService.PlayMusic((int)music);
            _waitingMusic = null;
            foreach (var name in ReadyEffects) FindEffect(name);
            foreach (var tune in FirstMusic) GameSounds.FindTune(tune)?.Prepare();
        });
    }

    public GameSoundUnit? PlaySound(SoundId soundId, bool loop = false, int fallback = 0) => _soundService.PlaySound((int)soundId, loop, fallback, 0);

    public GameSoundUnit? PlaySound(int troopId, TroopSoundId state, bool loop = false, int fallback = 0, float delay = 0)
    {
        if (!IsSoundLoaded(troopId, state)) CacheAudioClipForTroop(troopId);
        return _soundService.PlaySound(troopId, state, loop, fallback, delay);
    }

    public void PlayDeath(Vector3 position) => PlaySound(SoundId.CommonTroopDie)?.At(position).Vary(DeathPitch);

    public void HushOthers() => _others.For(HushTime);

    /// Two melodies at once are none.
    public void HushMusic(double jingleSeconds) => _music.For(Math.Max(Echoes, jingleSeconds - Echoes));

    /// Sounds that no cue of the sheet means, by their own names. One that isn't ready is heard as soon as it is.
    public GameSoundUnit? PlayEffect(string name)
    {
        var id = FindEffect(name);
        var effect = _effects[id - FirstEffect];
        if (effect.IsDone) return _soundService.PlaySound(id, false, 0, 0);
        effect.OnDone(_ => _soundService.PlaySound(id, false, 0, 0));
        return null;
    }

    public void PlayMusic(SoundId soundId) => _soundService.PlayMusic((int)soundId);

    /// Music that no cue of the sheet means, by its own name.
    public void PlayMusic(string name)
    {
        var id = FindEffect(name);
        _effects[id - FirstEffect].OnDone(_ => _soundService.PlayMusic(id));
    }

    /// So that it can be heard at once when its time comes.
    public void PrepareMusic(string name) => _effects[FindEffect(name) - FirstEffect].OnDone(_ => GameSounds.FindTune("SFX/Sound/" + name)?.Prepare());

    public void EndMusic() => _soundService.EndMusic();

    public int GetSoundIdForTroop(int troopIndex, TroopSoundId state) => FirstTroopSound + SoundsPerTroop * troopIndex + (int)state;
    public bool IsSoundLoaded(int troopIndex, TroopSoundId state) => troopAudioClips.ContainsKey(GetSoundIdForTroop(troopIndex, state));

    public void CacheSound(DeckData deckData)
    {
        if (deckData.heroData is { } hero) CacheAudioClipForTroop(hero.cardId);
        foreach (var card in deckData.cardDatas) CacheAudioClipForTroop(card.cardId);
    }

    /// For a battle of these. Of all others nobody hears anything for a while.
    public void CacheOnly(IEnumerable<int> troops)
    {
        var cast = troops.SelectMany(WithCompanions).ToHashSet();
        foreach (var absent in _askedTroopSounds.Select(sound => (sound - FirstTroopSound) / SoundsPerTroop).Where(troop => !cast.Contains(troop)).ToHashSet()) Forget(absent);
        foreach (var troop in cast) Cache(troop);
    }

    public void CacheAudioClipForTroop(int troopId)
    {
        foreach (var troop in WithCompanions(troopId)) Cache(troop);
    }

    /// Null when there is none; of several takes any.
    public AudioClip? GetAudioClip(int soundId)
    {
        if (soundId >= FirstTroopSound) return troopAudioClips.GetValueOrDefault(soundId) is { Count: > 0 } clips ? clips[Random.Shared.Next(clips.Count)] : null;
        if (_takes.TryGetValue(soundId, out var takes)) return takes.Next();
        var first = soundId <= LastCue ? allAudioClips.GetValueOrDefault(soundId) : _effects.ElementAtOrDefault(soundId - FirstEffect)?.Value;
        return first is null ? null : (_takes[soundId] = new(first, _soundLoader)).Next();
    }

    public void PlaySceneMusic()
    {
        if (currentScene is not { } scene) return;
        var music = scene switch
        {
            SceneName.LobbyScene => SoundId.Music_Bg_MainMenu,
            SceneName.Gameplay => SoundId.Music_Bg_GamePlay,
            _ => SoundId.None,
        };
        if (_allSoundCached) PlayMusic(music);
        else _waitingMusic = music;
    }

    /// The battle's music grows with its phases.
    public void GrowBattleMusic(GamePhases phase)
    {
        if (phase == GamePhases.LateGame) GameSounds.FindTune(LastMinuteMusic)?.Prepare();
        if (GameSounds.FindTune(BattleMusic) is not { } music) return;
        for (var layer = 1; layer < BattleMusicLayers; layer++) music.Fade(layer, layer <= (int)phase ? 1 : 0, 3);
    }

    public void OnLoadSceneEvent(LoadSceneEvent load)
    {
        if (currentScene == SceneName.Gameplay && load.sceneName == SceneName.LobbyScene) PlaySound(SoundId.UI_MainMenu_Wellcome);
        currentScene = load.sceneName;
        if (currentScene == SceneName.Gameplay) GrowBattleMusic(GamePhases.EarlyGame);
        PlaySceneMusic();
    }

    public void OnSoundSettingChanged(OnSoundSettingChange change)
    {
        isSoundOn = GameSingleton.Instance.ReadWriteDataSetting.GetSoundSetting();
        _soundService.SetSoundEnable(isSoundOn);
    }

    public void OnMusicSettingChanged(OnMusicSettingChange change)
    {
        isMusicOn = GameSingleton.Instance.ReadWriteDataSetting.GetMusicSetting();
        _soundService.SetMusicEnable(isMusicOn);
        if (isMusicOn) PlaySceneMusic();
    }

    private int FindEffect(string name)
    {
        var path = "SFX/Sound/" + name;
        var place = _effects.FindIndex(effect => effect.Path == path);
        if (place < 0)
        {
            place = _effects.Count;
            _effects.Add(Resources.LoadInBackground<AudioClip>(path));
        }
        return FirstEffect + place;
    }

    /// Also the hero's skill, and whomever a card calls.
    private static IEnumerable<int> WithCompanions(int troopId)
    {
        var config = GameSingleton.Instance.GameConfigManager;
        if (config.GetCardConfigData(troopId) is not { } card) yield break;
        var seen = new HashSet<int>();
        foreach (var row in card.TROOPTYPE == TroopType.Hero ? HeroRows : [0])
            for (var called = troopId + row; seen.Add(called);)
            {
                yield return called;
                if (config.GetSkillSpellValues(called)?.GetValueOrDefault(SkillValueType.CardID) is { } summoned) called = (int)summoned.Skillvaluefirstlv;
            }
    }

    private void Cache(int troopId)
    {
        foreach (var state in Enum.GetValues<TroopSoundId>())
        {
            var key = GetSoundIdForTroop(troopId, state);
            if (state != TroopSoundId.None && _askedTroopSounds.Add(key)) _soundLoader.LoadSoundForTroop(troopId, state, clips => troopAudioClips.TryAdd(key, clips));
        }
    }

    /// Whoever still plays one of its sounds may go on.
    private void Forget(int troopId)
    {
        foreach (var state in Enum.GetValues<TroopSoundId>())
        {
            _askedTroopSounds.Remove(GetSoundIdForTroop(troopId, state));
            troopAudioClips.Remove(GetSoundIdForTroop(troopId, state));
        }
        Resources.Forget($"SFX/Sound/Troop{troopId}/");
    }
}
