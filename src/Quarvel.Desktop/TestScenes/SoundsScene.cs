using Quarvel.Client.App;
using Quarvel.Client.DevTools;
using Quarvel.Client.Kit;
using Quarvel.Client.Net;
using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;
using Meaning = Quarvel.Art.Interface.Meaning;

namespace Quarvel.Desktop.TestScenes;

/// The game's sounds and recordings that take their place; below them the older players, which end its music and know the troops of two decks.
[TestScene("sounds")]
internal sealed class SoundsScene : Component
{
    private static readonly int[] OpponentsDeck = [1014, 1020, 1026, 1033, 1043, 2001];

    private static SoundToolManager Sounds => GameSingleton.Instance.SoundToolManager;

    protected override void OnCreated() => LobbyStandIn.Open(Build);

    private static void Build()
    {
        var root = TestScreen.Canvas();
        root.Backdrop("GUI/Kit/Pegboard");
        var screen = root.Screen();
        screen.Menu(1190,
            ("Reload", SoundToolUiManager.ReloadSounds), ("Recordings", SoundToolUiManager.TryRecordings), ("Popup", SoundToolUiManager.ShowDemoPopup),
            ("Coins", SoundToolUiManager.ShowCoinFlyingEffect), ("Stars", SoundToolUiManager.ShowExpFlyingEffect), ("Pack", SoundToolUiManager.ShowPopupCardPack),
            ("GameMusic", PlayNew), ("HomeMusic", () => PlayOld(SceneName.LobbyScene)), ("BattleMusic", () => PlayOld(SceneName.Gameplay)));
        screen.Text("Folder", 360, 905, 680, 60, Letters.OverPictures with { Size = 20 }).Text = "Recordings: " + SoundToolUiManager.Folder;
        root.Add<OldPlayers>();
        root.Enter();

        BattleSetup.Coming = new() { Opponent = new("Tilda", 420) { heroID = 1, cardInDesks = [.. OpponentsDeck.Select(card => new CardData(card, 1))] } };
        var players = SimpleSoundManager.Instance;
        MessageBus.Publish(new ServerStatusDataTrigger(EventCode.StartBattle));
        foreach (var (i, troop) in players.troopSFXGroup.Troops.Index())
        {
            Sounds.CacheAudioClipForTroop(troop);
            screen.Sign($"Troop{troop}", Meaning.Neutral, 126 + i % 3 * 234, 830 - i / 3 * 74, 222, Ui.SmallSign).Set(GameSingleton.Instance.GameConfigManager.GetCardConfigData(troop)?.Title ?? $"{troop}").Clicked += () =>
            {
                // Spells only arrive, and nothing is heard before it is made.
                if ((Find(troop, TroopSoundId.Attack) ?? Find(troop, TroopSoundId.Deploy)) is { } clip) MessageBus.Publish(new PlayTroopAudioEvent(troop, clip));
            };
        }
    }

    private static AudioClip? Find(int troop, TroopSoundId state) => Sounds.GetAudioClip(Sounds.GetSoundIdForTroop(troop, state));

    private static void PlayNew()
    {
        SimpleSoundManager.Instance.backgroundMusicPlayer.Stop();
        Sounds.PlaySceneMusic();
    }

    /// Two kinds of music at once are none.
    private static void PlayOld(SceneName scene)
    {
        Sounds.EndMusic();
        var music = SimpleSoundManager.Instance.backgroundMusicPlayer;
        music.lobbyBGM ??= Sounds.GetAudioClip((int)SoundId.Music_Bg_MainMenu);
        music.gameplayBGM ??= Sounds.GetAudioClip((int)SoundId.Music_Bg_GamePlay);
        music.Play(scene);
    }

    /// They go with the scene.
    private sealed class OldPlayers : Component
    {
        protected override void OnDestroyed() => SimpleSoundManager.Existing?.Owner.Destroy();
    }
}
