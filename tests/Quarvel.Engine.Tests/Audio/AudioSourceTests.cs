/*
 * Checks that a sound keeps time by the frames of the game loop, with no audio device and with the
 * game's time stopped, and that a failing music generator is silenced. The loop is global, so it
 * is reset before and after each test.
 */
namespace Quarvel.Engine.Tests;

public class AudioSourceTests : IDisposable
{
    private readonly AudioSource _source;

    public AudioSourceTests()
    {
        GameLoop.Reset();
        _source = SceneObject.Create("Source").Add<AudioSource>();
        // 44100 samples of two bytes on one channel, which last one second.
        _source.Clip = new(new byte[44100 * 2], channels: 1);
    }

    public void Dispose() => GameLoop.Reset();

    private bool PlaysAfter(float seconds)
    {
        for (var i = 0; i < (int)MathF.Round(seconds * 50); i++) GameLoop.Frame(0.02f);
        return _source.IsPlaying;
    }

    [Fact]
    public void A_sound_takes_its_time_without_a_device_and_with_the_game_standing_still()
    {
        Time.Scale = 0;
        _source.PlayDelayed(0.5f);
        Assert.True(PlaysAfter(1.4f));
        _source.Pause();
        Assert.False(PlaysAfter(5));
        _source.Play();
        Assert.True(_source.IsPlaying);
        // Of the 1.5 seconds of delay and sound 1.4 had passed before the pause, so 0.2 more are
        // enough.
        Assert.False(PlaysAfter(0.2f));

        _source.Loop = true;
        _source.Play();
        Assert.True(PlaysAfter(3));
        _source.Owner.SetActive(false);
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void Music_that_fails_goes_silent_and_the_game_goes_on()
    {
        var calls = 0;
        var music = new AudioClip(piece =>
        {
            piece[0] = 1;
            if (++calls > 1) throw new IndexOutOfRangeException();
        });
        var piece = new byte[8];
        music.Continue(piece);
        Assert.Equal(1, piece[0]);
        music.Continue(piece);
        music.Continue(piece);
        // The failing call had already written a 1, so the buffer must be cleared, and the third
        // call no longer reaches the generator.
        Assert.Equal(new byte[8], piece);
        Assert.Equal(2, calls);
    }
}
