/*
 * Checks the music from the written score to the mixed stream. Score.Open reads a tune, Tune.Play
 * renders one layer of it in pieces, and Clip.Join puts these together for measuring. LayerMix is
 * tested apart from that, on streams of constant level, so that each expected sample can be worked
 * out by hand.
 */
using Quarvel.Sound.Effects;
using Quarvel.Sound.Music;
using Quarvel.Sound.Synthesis;

namespace Quarvel.Sound.Tests;

public sealed class TuneTests
{
    [Fact]
    public void NoTwoPartsHoldNotesThatRubAgainstEachOther()
    {
        foreach (var name in Tune.Names)
        {
            var score = Score.Open(name);
            var notes = (from part in score.Parts
                         from stroke in score.Lines.GetValueOrDefault(part.Name, [])
                         from pitch in score.Pitches(part, stroke)
                         where pitch != null
                         select (Part: part.Name, Pitch: pitch.Value, stroke.Beat, End: stroke.Beat + stroke.Beats)).ToArray();
            var clashes = from one in notes
                          from other in notes
                          where other.Pitch > one.Pitch && (other.Pitch - one.Pitch) % 12 is 1 or 11
                              && Math.Min(one.End, other.End) - Math.Max(one.Beat, other.Beat) > 1.01
                          select $"{name}, bar {1 + (int)(other.Beat / score.BeatsPerBar)}: {one.Part} and {other.Part}";
            Assert.Empty(clashes);
        }
    }

    [Fact]
    public void TunesAreEquallyLoud() => Assert.All(Tune.Names, name =>
    {
        var score = Score.Open(name);
        // All layers are added together, so the level is that of the full tune.
        var layers = score.Layers.Select(layer => Clip.Join([.. Tune.Play(score, layer)]));
        Assert.Equal(Level.Music, Loudness.Whole(layers.Aggregate((one, other) => one + other)), 0.3);
    });

    [Fact]
    public void WhatRingsAtTheEndIsHeardAtTheStartWithoutASeam()
    {
        // Both parts strike on the last beat and neither has a note on the first, so what sounds
        // at the start can only have rung over from the end.
        var loop = Clip.Join([.. Tune.Play(new Score("""
            tempo 120
            beats 4
            part reed clarinet 0 0 0.3 -
            part lute lute 0 0 0.3 b3
            part idle drum 0 0 0.3 -
            section only
            chords G | D7
            reed   . . . . | . . . d4
            lute   . . x . | . . . x
            """), layer: 1)]);

        var steps = loop.Left.Zip(loop.Left.Skip(1), (one, next) => Math.Abs(next - one)).ToArray();
        // The jump from the last sample to the first may be at most half as steep again as the
        // steepest step just before it.
        Assert.True(Math.Abs(loop.Left[0] - loop.Left[^1]) < steps[^2000..].Max() * 1.5);
        Assert.True(loop.Left[..2000].Max(Math.Abs) > 0.02);
    }

    [Fact]
    public void LayersFadeInTogetherAndGoRound()
    {
        const int Frame = 4;
        Stream Steady(double level) => new MemoryStream(new Clip([.. Enumerable.Repeat((float)level, 100)]).Stereo().Pcm());
        using var mix = new LayerMix(2, () => Task.FromResult<Stream[]>([Steady(0.2), Steady(0.1)]));
        // The buffer takes 150 frames and the streams hold 100, so each Fill has to go round to
        // the beginning.
        var buffer = new byte[150 * Frame];
        // Reads the last sample and divides out the factor of √0.5 that Stereo applies to each
        // side.
        double Last() => BitConverter.ToInt16(buffer, buffer.Length - 2) / (double)short.MaxValue / Math.Sqrt(0.5);

        mix.Fill(buffer);
        Assert.Equal(0.2, Last(), 0.001);

        // The second layer rises over 300 frames, two buffers long. After the first it is at half:
        // 0.2 + 0.1 / 2 = 0.25; after the second it is full, at 0.3.
        mix.Fade(1, 1, 300.0 / Clip.Rate);
        mix.Fill(buffer);
        Assert.Equal(0.25, Last(), 0.001);
        mix.Fill(buffer);
        Assert.Equal(0.3, Last(), 0.001);
    }
}
