/*
 * Plays troop sounds asked for over the message bus, and keeps the music and sound switches in
 * step with the saved settings. A battle's start gives the group one slot for each troop of both
 * decks. A PlayTroopAudioEvent then looks up its troop's slot and, if there is room, spawns a
 * pooled unit below it. Units stay in listTroopSFXUnit, so that a changed setting reaches them,
 * until RemoveFromList takes them out. A troop without a slot, as before the first battle, stays
 * silent.
 */
using Quarvel.Client.App;
using Quarvel.Client.Cards;
using Quarvel.Client.Net;

namespace Quarvel.Client.DevTools;

/// Has a troop's sound played.
public sealed record PlayTroopAudioEvent(int troopID, AudioClip? audioClip, float delayTime = 0);

/// An older way to play sounds, beside the one of the game: each troop of both decks has room for a few at once.
public sealed class SimpleSoundManager : PersistentSingleton<SimpleSoundManager>
{
    private const int WarmUnits = 20;

    public int maximumTroopAudioSources = 3;

    private readonly List<AudioSourcesUnit> listTroopSFXUnit = [];
    private readonly Bag _subscriptions = new();

    public BackgroundMusicPlayer backgroundMusicPlayer { get; private set; } = null!;
    public TroopSFXGroup troopSFXGroup { get; private set; } = null!;
    public bool isMusicOn { get; private set; }
    public bool isSoundOn { get; private set; }

    internal static VolumeAdjust Volume => GameConfigDatabase.Instance.GameConfigDatabaseRef.volumeAdjust;

    protected override void OnCreated()
    {
        base.OnCreated();
        // A second instance must stop here: with subscriptions of its own it would answer each
        // request as well.
        if (Existing != this) return;
        backgroundMusicPlayer = SceneObject.Create("Music", Owner).Add<BackgroundMusicPlayer>();
        troopSFXGroup = SceneObject.Create("Troops", Owner).Add<TroopSFXGroup>();
        Pool.Warm(AudioSourcesUnit.Make, WarmUnits);
        // Comes after the music player is made, because reading the setting calls it at once.
        ReadMusicSetting();
        ReadSoundSetting();
        MessageBus.Subscribe<OnMusicSettingChange>(_ => ReadMusicSetting()).AddTo(_subscriptions);
        MessageBus.Subscribe<OnSoundSettingChange>(_ => ReadSoundSetting()).AddTo(_subscriptions);
        MessageBus.Subscribe<PlayTroopAudioEvent>(OnPlayTroopAudio).AddTo(_subscriptions);
        MessageBus.Subscribe<ServerStatusDataTrigger>(status =>
        {
            if (status.eventCode == EventCode.StartBattle) troopSFXGroup.Init(BothDecks());
        }).AddTo(_subscriptions);
    }

    protected override void OnDestroyed() => _subscriptions.Dispose();

    public void RemoveFromList(AudioSourcesUnit unit) => listTroopSFXUnit.Remove(unit);

    private void ReadMusicSetting()
    {
        isMusicOn = GameSingleton.Instance.ReadWriteDataSetting.GetMusicSetting();
        backgroundMusicPlayer.UpdateSetting();
    }

    private void ReadSoundSetting()
    {
        isSoundOn = GameSingleton.Instance.ReadWriteDataSetting.GetSoundSetting();
        // UpdateSetting must not lead to RemoveFromList: a list changed during its foreach throws.
        foreach (var unit in listTroopSFXUnit) unit.UpdateSetting();
    }

    private static List<int> BothDecks()
    {
        var (mine, opponent) = (GameSingleton.Instance.CardManager.CurrentDeck, BattleSetup.Now.Opponent);
        // Distinct, since both players may hold the same card: 5, 7 with hero 1 against 7, 9 with
        // hero 1 gives 5, 7, 1, 9.
        return [.. mine.CardList.Append(mine.HeroId).Concat((opponent.cardInDesks ?? []).Select(card => card.cardId)).Append(opponent.heroID).Distinct()];
    }

    private void OnPlayTroopAudio(PlayTroopAudioEvent wish)
    {
        if (wish.audioClip is null) LogMessage.LogError("AudioClip null + " + wish.troopID);
        else if (wish.delayTime > 0) CallAfter(wish.delayTime, () => Play(wish.troopID, wish.audioClip));
        else Play(wish.troopID, wish.audioClip);
    }

    private void Play(int troop, AudioClip clip)
    {
        // Checked when the delay is over, not when the sound was wished for. With a limit of 3 a
        // fourth sound is dropped, not queued.
        if (troopSFXGroup.GetTroopSfxSlot(troop) is not { } slot || !TroopSFXGroup.IsAvailableSlot(slot, maximumTroopAudioSources)) return;
        var unit = Pool.Spawn(AudioSourcesUnit.Make, slot.Owner)!.Get<AudioSourcesUnit>()!;
        unit.Owner.Name = "TroopSound_" + troop;
        listTroopSFXUnit.Add(unit);
        unit.Play(clip, clip.Length);
    }
}
