using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public class SoundTests
{
    private const int Second = 44100 * 4;

    private static GameRun Start()
    {
        var run = new GameRun(() => Resources.Register("SFX/Sound/", path => path.EndsWith("UI_PopUp_Close") ? null : new AudioClip(new byte[Second / 2]) { Name = path }));
        run.LoadAll();
        return run;
    }

    [Fact]
    public void Five_may_play_the_same_sound_until_one_has_been_heard()
    {
        using var run = Start();
        var units = Enumerable.Range(0, 6).Select(_ => run.Game.SoundToolManager.PlaySound(SoundId.UI_PopUp_Open)).ToArray();
        Assert.All(units[..5], Assert.NotNull);
        Assert.Null(units[5]);

        run.Seconds(1.1f);
        Assert.NotNull(run.Game.SoundToolManager.PlaySound(SoundId.UI_PopUp_Open));
    }

    [Fact]
    public void A_sound_that_the_game_lacks_takes_no_place()
    {
        using var run = Start();
        for (var i = 0; i < 6; i++) Assert.Null(run.Game.SoundToolManager.PlaySound(SoundId.UI_PopUp_Close));
        Assert.NotNull(run.Game.SoundToolManager.PlaySound(SoundId.UI_PopUp_Close, fallback: (int)SoundId.UI_PopUp_Open));
    }

    [Fact]
    public void Who_was_muted_can_be_heard_in_its_next_life()
    {
        using var run = Start();
        var unit = run.Game.SoundToolManager.PlaySound(SoundId.UI_PopUp_Open)!;
        run.Game.ReadWriteDataSetting.SetSoundSetting(0);
        Assert.True(unit.Get<AudioSource>()!.Mute);
        unit.Stop();
        run.Game.ReadWriteDataSetting.SetSoundSetting(1);

        Assert.Same(unit, run.Game.SoundToolManager.PlaySound(SoundId.UI_PopUp_Open));
        Assert.False(unit.Get<AudioSource>()!.Mute);
    }

    [Fact]
    public void Music_follows_the_scene_and_the_setting()
    {
        using var run = Start();
        var music = EngineSoundService.Instance.Owner.GetAllInChildren<AudioSource>()[0];

        run.Load(SceneName.LobbyScene);
        run.Seconds(1.1f);
        Assert.EndsWith("Music_Bg_MainMenu", music.Clip?.Name);
        Assert.Equal(1, music.Volume);

        run.Game.ReadWriteDataSetting.SetMusicSetting(0);
        run.Load(SceneName.Gameplay);
        run.Seconds(1.1f);
        Assert.False(music.IsPlaying);

        run.Game.ReadWriteDataSetting.SetMusicSetting(1);
        run.Seconds(1.1f);
        Assert.EndsWith("Music_Bg_GamePlay", music.Clip?.Name);
        Assert.True(music.IsPlaying);
    }
}
