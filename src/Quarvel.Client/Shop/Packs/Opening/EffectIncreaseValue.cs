/*
 * Drives a number through a swelling tween and reports each step and the end to its callbacks,
 * which have to be set before PlayEffect.
 */
using System.Numerics;

namespace Quarvel.Client.Shop;

/// Counts up in at most seven steps, and with each the thing that is counted swells.
public sealed class EffectIncreaseValue
{
    private const float Beat = 0.07f;
    private const int MostBeats = 14;

    public Action<int>? onValueChanged, onEffectComplete;
    public Action? onLoopComplete;

    private int currentValue, targetValue, currentLoop;

    public void PlayEffect(Transform target, int startValue, int increaseValue)
    {
        (currentValue, targetValue, currentLoop) = (startValue, startValue + increaseValue, 0);
        var loops = Math.Min(MostBeats, 2 * increaseValue);
        if (loops <= 0)
        {
            onEffectComplete?.Invoke(targetValue);
            return;
        }
        // Two loops, out and back, make one step. For 100 that is 14 loops and steps of 14,
        // reaching 98; onEffectComplete then gives the exact 100.
        var step = increaseValue / (loops / 2);
        target.ScaleTo(new Vector3(1.2f, 1.2f, 1), Beat).Looped(loops, backAndForth: true).Named(target).OnLoop(() =>
        {
            if (currentLoop % 2 == 0) onValueChanged?.Invoke(currentValue += step);
            onLoopComplete?.Invoke();
            currentLoop++;
        }).OnComplete(() => onEffectComplete?.Invoke(targetValue));
    }
}
