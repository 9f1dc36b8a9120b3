using System.Numerics;

namespace Quarvel.Client.App;

/// Everything that makes a sound asks here. Keeps the clips and chooses the music of each scene.
public sealed class SoundToolManager : IManager
{
    // Troop sounds share one range of numbers with the cues, far above them.
    private const int FirstTroopSound = 26337;
    private const int SoundsPerTroop = 31;
    private const int LastCue = 16336;
    private const int HeroSkillOffset = 500;
    private const int FirstEffect = LastCue + 1;

    private const string BattleMusic = "SFX/Sound/Music_Bg_GamePlay";
    private const int BattleMusicLayers = 3;

    /// In the order in which a new player hears it. Other music is made when it is asked for.
    private static readonly string[] FirstMusic = ["SFX/Sound/Music_Bg_MainMenu", BattleMusic];

    /// Many who die at once are heard as one.
    private const double BetweenDeaths = 0.06;
    private const float DeathPitch = 0.12f;

    /// How much is left of other sounds while one stands out, for how long, and how long they take to come back.
    private const double Hushed = 0.35, HushTime = 1.2, ReturnTime = 0.8;

    private readonly Bag _compositeDisposable = new();
    private readonly HashSet<int> _askedTroopSounds = [];
    private readonly Dictionary<string, int> _effects = [];
    private readonly Dictionary<int, AudioClip> _effectClips = [];
    private Dictionary<int, AudioClip> allAudioClips = [];
    private Dictionary<int, List<AudioClip>> troopAudioClips = [];
    private GameSoundLoader _soundLoader = null!;
    private ISoundService _soundService = null!;
    private SceneName? currentScene;
    private SoundId? _waitingMusic;
    private bool _allSoundCached;
    private double _lastDeath = double.NegativeInfinity, _hushedAt = double.NegativeInfinity;

    public ISoundService SoundService => _soundService;
    public bool isMusicOn { get; private set; }
    public bool isSoundOn { get; private set; }

    /// How loud ordinary sounds are now: 1, or less while one stands out.
    public float Presence => (float)double.Lerp(Hushed, 1, Math.Clamp((Time.UnscaledNow - _hushedAt - HushTime) / ReturnTime, 0, 1));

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

    public void LoadSounds(bool isReloadSound)
    {
        if (isReloadSound)
        {
            _soundService.SetMusicEnable(false);
            _soundService.SetSoundEnable(false);
        }
        (allAudioClips, troopAudioClips, _waitingMusic, _allSoundCached) = ([], [], null, false);
        _askedTroopSounds.Clear();
        _soundLoader.LoadAllSoundAsset(GameConfigDatabase.Instance.GameConfigDatabaseRef.soundDictionary.dataArray, clips =>
        {
            allAudioClips = clips;
            _allSoundCached = true;
            if (isReloadSound)
            {
                _soundService.SetMusicEnable(isMusicOn);
                _soundService.SetSoundEnable(isSoundOn);
            }
            if (_waitingMusic is { } music) _soundService.PlayMusic((int)music);
            _waitingMusic = null;
            foreach (var tune in FirstMusic) GameSounds.FindTune(tune)?.Prepare();
        });
    }

    public GameSoundUnit? PlaySound(SoundId soundId, bool loop = false, int fallback = 0) => _soundService.PlaySound((int)soundId, loop, fallback, 0);

    public GameSoundUnit? PlaySound(int troopId, TroopSoundId state, bool loop = false, int fallback = 0, float delay = 0)
    {
        if (!IsSoundLoaded(troopId, state)) CacheAudioClipForTroop(troopId);
        return _soundService.PlaySound(troopId, state, loop, fallback, delay);
    }

    public void PlayDeath(Vector3 position)
    {
        if (Time.UnscaledNow - _lastDeath < BetweenDeaths) return;
        _lastDeath = Time.UnscaledNow;
        PlaySound(SoundId.CommonTroopDie)?.At(position).Vary(DeathPitch);
    }

    public void HushOthers() => _hushedAt = Time.UnscaledNow;

    /// Sounds that no cue of the sheet means, by their own names. They are made in the background.
    public void PrepareEffects(params string[] names)
    {
        foreach (var name in names)
        {
            if (_effects.ContainsKey(name)) continue;
            var id = _effects[name] = FirstEffect + _effects.Count;
            Resources.LoadInBackground<AudioClip>("SFX/Sound/" + name).OnDone(clip =>
            {
                if (clip is not null) _effectClips[id] = clip;
            });
        }
    }

    /// Silent until it has been prepared.
    public GameSoundUnit? PlayEffect(string name) => _effects.TryGetValue(name, out var id) ? _soundService.PlaySound(id, false, 0, 0) : null;

    public void PlayMusic(SoundId soundId) => _soundService.PlayMusic((int)soundId);

    public int GetSoundIdForTroop(int troopIndex, TroopSoundId state) => FirstTroopSound + SoundsPerTroop * troopIndex + (int)state;
    public bool IsSoundLoaded(int troopIndex, TroopSoundId state) => troopAudioClips.ContainsKey(GetSoundIdForTroop(troopIndex, state));

    public void CacheSound(DeckData deckData)
    {
        if (deckData.heroData is { } hero) CacheAudioClipForTroop(hero.cardId);
        foreach (var card in deckData.cardDatas) CacheAudioClipForTroop(card.cardId);
    }

    /// Also fetches what a hero's skill and a card's summoned units sound like.
    public void CacheAudioClipForTroop(int troopId)
    {
        var seen = new HashSet<int>();
        while (seen.Add(troopId) && GameSingleton.Instance.GameConfigManager.GetCardConfigData(troopId) is { } card)
        {
            foreach (var state in Enum.GetValues<TroopSoundId>()) Cache(troopId, state);
            if (card.TROOPTYPE == TroopType.Hero)
            {
                Cache(troopId + HeroSkillOffset, TroopSoundId.Deploy);
                Cache(troopId + HeroSkillOffset, TroopSoundId.Attack);
            }
            if (GameSingleton.Instance.GameConfigManager.GetSkillSpellValues(troopId)?.GetValueOrDefault(SkillValueType.CardID) is { } summoned)
                troopId = (int)summoned.Skillvaluefirstlv;
        }
    }

    /// Null when there is none; of several takes any.
    public AudioClip? GetAudioClip(int soundId)
    {
        if (soundId <= LastCue) return allAudioClips.GetValueOrDefault(soundId);
        if (soundId < FirstTroopSound) return _effectClips.GetValueOrDefault(soundId);
        return troopAudioClips.GetValueOrDefault(soundId) is { Count: > 0 } takes ? takes[Random.Shared.Next(takes.Count)] : null;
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

    private void Cache(int troopId, TroopSoundId state)
    {
        var key = GetSoundIdForTroop(troopId, state);
        if (state == TroopSoundId.None || !_askedTroopSounds.Add(key)) return;
        _soundLoader.LoadSoundForTroop(troopId, state, clips => troopAudioClips.TryAdd(key, clips));
    }
}
