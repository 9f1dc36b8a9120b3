/*
 * Plays sounds and music in a GameRun whose clips are made up on request, and checks what the
 * audio sources then hold. Start registers the clip maker and loads the game; the tests move time
 * on with Seconds, or with Until where loading takes an unknown time. Sources are reused from one
 * sound to the next, so several tests check that mute, pan and pitch don't carry over. Music is
 * read from the first source below the sound service's owner.
 */
using Quarvel.Engine;
using Quarvel.Simulation;
using Quarvel.Sound;

namespace Quarvel.Client.Tests;

public class SoundTests
{
    private static GameRun Start()
    {
        // UI_PopUp_Close is always missing, even if a cue exists, which gives the tests a sound
        // the game lacks. Other paths need a cue or a tune. The clip is named after its path, so a
        // test can recognise it by the end of the name.
        var run = new GameRun(() => Resources.Register("SFX/Sound/", path => path.EndsWith("UI_PopUp_Close") || Cues.Find(path) is null && Cues.FindTune(path) is null ? null : Make(path, path.EndsWith("Level_Up") ? 2 : 1)));
        run.LoadAll();
        return run;

        static AudioClip Make(string path, int channels) => new(new byte[44100 * channels], channels: channels) { Name = path };
    }

    [Fact]
    public void Five_may_play_the_same_sound_one_after_the_other_until_one_has_been_heard()
    {
        using var run = Start();
        Assert.NotNull(Play());
        // Asked again with no time in between, the same sound is refused; Play waits 0.08 seconds
        // first and so gets past that limit.
        Assert.Null(run.Game.SoundToolManager.PlaySound(SoundId.UI_PopUp_Open));
        for (var i = 0; i < 4; i++) Assert.NotNull(Play());
        // One play before the loop and four in it make five, so this sixth finds no place until
        // one has ended.
        Assert.Null(Play());

        run.Seconds(0.7f);
        Assert.NotNull(Play());

        GameSoundUnit? Play()
        {
            run.Seconds(0.08f);
            return run.Game.SoundToolManager.PlaySound(SoundId.UI_PopUp_Open);
        }
    }

    [Theory]
    [InlineData("Sound_Button_Click_1", 3)]
    [InlineData("card-drop", 4)]
    public void What_is_heard_often_never_is_the_very_same_twice_in_a_row(string name, int takes)
    {
        using var run = Start();
        var sounds = run.Game.SoundToolManager;
        // Nobody has prepared it.
        run.Until(() => Hear() is not null);
        var all = new HashSet<string>();
        // Add comes first, so this stops only when a new name completes the number of takes.
        run.Until(() => all.Add(Play()) && all.Count == takes);

        var heard = Enumerable.Range(0, 40).Select(_ => Play()).ToArray();
        Assert.Equal(all.Order(), heard.Distinct().Order());
        // Zipping the list with itself moved on by one gives the 39 neighbouring pairs of the 40
        // plays.
        Assert.DoesNotContain(heard.Zip(heard.Skip(1)), pair => pair.First == pair.Second);

        string Play()
        {
            // The pause keeps the limits on repeated sounds from refusing a play, which would make
            // Hear return null here.
            run.Seconds(0.3f);
            return Hear()!.Get<AudioSource>()!.Clip!.Name;
        }

        GameSoundUnit? Hear() => name == "card-drop" ? sounds.PlayEffect(name) : sounds.PlaySound(SoundId.Sound_Button_Click_1);
    }

    [Fact]
    public void A_sound_that_nobody_prepared_is_heard_when_it_is_there()
    {
        using var run = Start();
        run.Game.SoundToolManager.PlayEffect("emote-laugh");
        // PlayEffect isn't called again while waiting, so the one request must be remembered until
        // its clip has loaded.
        run.Until(() => EngineSoundService.Instance.Owner.GetAllInChildren<AudioSource>().Any(source => source.IsPlaying && source.Clip!.Name.EndsWith("emote-laugh")));
    }

    [Fact]
    public void A_sound_that_the_game_lacks_takes_no_place()
    {
        using var run = Start();
        // Six failures are one more than the five places a sound has; if they took places, the
        // fallback below might find none.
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
        // Stopping gives the unit back while it is still muted; Same below proves that the next
        // sound gets that very unit.
        unit.Stop();
        run.Game.ReadWriteDataSetting.SetSoundSetting(1);
        run.Seconds(0.1f);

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

        // The scene changed while music was off, so turning it on must start the tune of the
        // present scene, not the one that played last.
        run.Game.ReadWriteDataSetting.SetMusicSetting(1);
        run.Seconds(1.1f);
        Assert.EndsWith("Music_Bg_GamePlay", music.Clip?.Name);
        Assert.True(music.IsPlaying);
    }

    [Fact]
    public void Deaths_at_one_moment_are_heard_as_one_from_where_they_happen()
    {
        using var run = Start();
        var sounds = run.Game.SoundToolManager;
        // These three fall together and become one sound, placed where the first happened; the
        // fourth comes 0.1 seconds later and is heard by itself.
        foreach (var x in new[] { -3.6f, 1, 2 }) sounds.PlayDeath(new(x, 0, 0));
        run.Seconds(0.1f);
        sounds.PlayDeath(new(1.8f, 0, 0));

        var heard = Deaths();
        // Pan is a sixth of x here: -3.6 gives -0.6 and 1.8 gives 0.3.
        Assert.Equal([-0.6f, 0.3f], heard.Select(source => source.Pan));
        Assert.NotEqual(heard[0].Pitch, heard[1].Pitch);
        run.Seconds(1.2f);
        Assert.Empty(Deaths());
        var next = sounds.PlaySound(SoundId.UI_PopUp_Open)!.Get<AudioSource>()!;
        // Pan and pitch must be back at 0, whichever source the new sound was given.
        Assert.Equal((0, 0), (next.Pan, next.Pitch));

        static AudioSource[] Deaths() => [.. EngineSoundService.Instance.Owner.GetAllInChildren<AudioSource>().Where(source => source.Owner.Active && source.Clip?.Name.Contains("CommonTroopDie") == true)];
    }

    [Fact]
    public void Everything_else_steps_back_while_a_hall_falls()
    {
        using var run = Start();
        run.Load(SceneName.LobbyScene);
        run.Seconds(1.1f);
        var music = EngineSoundService.Instance.Owner.GetAllInChildren<AudioSource>()[0];
        var fall = run.Game.SoundToolManager.PlaySound(SoundId.GamePlay_CastleExplosion)!;
        fall.StandOut();
        run.Seconds(0.5f);
        // Music drops to 0.35 while the sound that stands out keeps its full volume; two seconds
        // later the music is back.
        Assert.Equal((0.35f, 1), (music.Volume, fall.Get<AudioSource>()!.Volume));
        run.Seconds(2);
        Assert.Equal(1, music.Volume);
    }

    [Fact]
    public void Music_steps_back_for_a_jingle_and_ends_with_the_battle()
    {
        using var run = Start();
        run.Load(SceneName.Gameplay);
        run.Seconds(1.1f);
        var music = EngineSoundService.Instance.Owner.GetAllInChildren<AudioSource>()[0];
        run.Game.SoundToolManager.PlaySound(SoundId.UI_Card_Level_Up);
        run.Seconds(0.3f);
        // A jingle lowers the music without a call to StandOut, and less deeply: to 0.45, compared
        // to three decimals.
        Assert.Equal(0.45f, music.Volume, 3);
        run.Seconds(2);
        Assert.Equal(1, music.Volume);

        run.Game.SoundToolManager.EndMusic();
        run.Seconds(0.6f);
        Assert.False(music.IsPlaying);
        run.Game.SoundToolManager.PlayMusic("music-victory");
        // The volume is awaited too, since a tune that follows EndMusic must come back to full
        // strength.
        run.Until(() => music is { IsPlaying: true, Volume: 1 } && music.Clip!.Name.EndsWith("music-victory"));
    }
    [Fact]
    public void Whoever_fought_in_the_last_battle_leaves_no_sounds_behind()
    {
        const int Mine = 1000, Theirs = 1001, Next = 1002;
        using var run = Start();
        var sounds = run.Game.SoundToolManager;
        sounds.CacheOnly([Mine, Theirs]);
        // CacheOnly loads in the background, so the clips have to be awaited; dropping them, as
        // checked further down, takes effect at once.
        run.Until(() => Find(Mine) is not null && Find(Theirs) is not null);
        var kept = Resources.Find<AudioClip>($"SFX/Sound/Troop{Mine}/TroopAttack_0");

        sounds.CacheOnly([Mine, Next]);
        Assert.NotNull(Find(Mine));
        Assert.Null(Find(Theirs));
        // The same object shows that a troop in both lists keeps its clip instead of loading it
        // again.
        Assert.Same(kept, Resources.Find<AudioClip>($"SFX/Sound/Troop{Mine}/TroopAttack_0"));

        // A troop that was dropped must be loadable again when it returns.
        sounds.CacheOnly([Theirs]);
        run.Until(() => Find(Theirs) is not null);

        AudioClip? Find(int troop) => sounds.GetAudioClip(sounds.GetSoundIdForTroop(troop, TroopSoundId.Attack));
    }
}
