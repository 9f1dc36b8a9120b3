using Quarvel.Engine;
using Quarvel.Protocol;
using Quarvel.Simulation;
using Quarvel.Sound.Synthesis;

namespace Quarvel.Client.Tests;

public sealed class SoundToolTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly GameRun run = new(() => Resources.Register("SFX/Sound/", path => new AudioClip(new byte[88200]) { Name = path }));

    public void Dispose()
    {
        run.Dispose();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void A_recording_takes_the_place_of_one_sound_and_the_music_goes_on()
    {
        run.LoadAll();
        run.Load(SceneName.LobbyScene);
        run.Seconds(1);
        Assert.True(Music.IsPlaying);
        new Clip(new float[11025]).Save(Path.Combine(folder, "UI_PopUp_Open.wav"));
        File.WriteAllText(Path.Combine(folder, "UI_PopUp_Close.wav"), "No sound at all");

        run.Log.Clear();
        run.Game.SoundToolManager.LoadSounds(true, new StandaloneSoundLoader(run.Game.GetCommonTiming(), folder));
        run.LoadAll();
        run.Seconds(1);
        Assert.Equal(0.25f, Find(SoundId.UI_PopUp_Open)!.Length);
        Assert.Equal(0.5f, Find(SoundId.UI_Click_Tab)!.Length);
        Assert.Contains(run.Errors, error => error.Contains("UI_PopUp_Close.wav can't be heard"));
        Assert.True(Music.IsPlaying && !Music.Mute);
    }

    [Fact]
    public void The_older_player_has_room_for_three_sounds_of_each_troop_that_fights()
    {
        BattleSetup.Coming = new() { Opponent = new("Bob", 1) { heroID = 1, cardInDesks = [new CardData(1014)] } };
        var player = SimpleSoundManager.Instance;
        MessageBus.Publish(new ServerStatusDataTrigger(EventCode.StartBattle));
        var clip = new AudioClip(new byte[88200]);
        for (var i = 0; i < 5; i++) MessageBus.Publish(new PlayTroopAudioEvent(1014, clip));
        MessageBus.Publish(new PlayTroopAudioEvent(1099, clip));
        Assert.Equal(3, Count());
        run.Seconds(0.6f);
        Assert.Equal(0, Count());

        int Count() => player.troopSFXGroup.GetTroopSfxSlot(1014)!.Owner.Children.Count(unit => unit.Active);
    }

    private AudioClip? Find(SoundId cue) => run.Game.SoundToolManager.GetAudioClip((int)cue);
    private static AudioSource Music => EngineSoundService.Instance.Owner.GetInChildren<AudioSource>()!;
}
