/*
 * Renders the game's sound effects and measures them for loudness, peaks, length and clicks.
 * Faults yields one line for each problem, so a single run lists everything that is wrong with
 * every sound.
 */
using Quarvel.Sound.Effects;
using Quarvel.Sound.Synthesis;

namespace Quarvel.Sound.Tests;

public sealed class EffectTests
{
    const double LongestPlayed = 5;

    [Fact]
    public void EveryCueIsHeardAtItsLevelWithoutCuttingOrClicking()
    {
        // Several paths may lead to the same effect and take; Distinct renders each of them once.
        var sounds = Cues.Paths.Select(path => Cues.Find(path)!.Value).Distinct();
        var faults = from sound in sounds.AsParallel()
                     from fault in Faults(sound.Effect, sound.Effect.Play(sound.Take))
                     select $"{sound.Effect.Name}-{sound.Take}: {fault}";

        Assert.Empty(faults);
    }

    static IEnumerable<string> Faults(Effect effect, Clip clip)
    {
        var samples = clip.Left.Concat(clip.Right).ToArray();
        if (Math.Abs(Loudness.Loudest(clip) - effect.Loudness) > 1)
            yield return $"{Loudness.Loudest(clip):0.0} LUFS for {effect.Loudness}";
        if (samples.Max(Math.Abs) > (effect.Loudness > Level.Grand ? 0.96 : 0.8))
            yield return "peaks leave no room for other sounds";
        if (clip.Seconds > LongestPlayed)
            yield return $"the game cuts off its {clip.Seconds:0.0} s";

        // An endless sound jumps from its last sample back to its first, so that jump may be no
        // steeper than the steepest step inside it. Others start from and end in silence, so both
        // ends must be near 0.
        var seam = Math.Abs(clip.Left[0] - clip.Left[^1]);
        var steepest = clip.Left.Zip(clip.Left.Skip(1), (one, next) => Math.Abs(next - one)).Max();
        if (effect.Endless ? seam > steepest : Math.Max(Math.Abs(clip.Left[0]), Math.Abs(clip.Left[^1])) > 0.003)
            yield return "clicks where it begins or ends";
    }

    [Fact]
    public void ARecipeGivesTheSameBytesEachTimeAndEachTakeItsOwn()
    {
        foreach (var effect in EffectList.All.Where(effect => effect.Takes > 1).Take(20))
        {
            // Play is called twice on purpose, so that two separate renderings are compared.
            Assert.Equal(effect.Play(1).Pcm(), effect.Play(1).Pcm());
            Assert.NotEqual(effect.Play(0).Pcm(), effect.Play(1).Pcm());
        }
    }
}
