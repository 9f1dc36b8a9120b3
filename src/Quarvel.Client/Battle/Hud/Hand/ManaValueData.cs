/*
 * Moves curValue towards a target in equal steps instead of at once. SetTargetValue fixes the step
 * and restarts the timer; Update, fed with elapsed seconds, takes a step each 0.1 seconds until
 * the goal is met.
 */
namespace Quarvel.Client.Battle;

/// A number that walks to its goal in a few steps.
public sealed class ManaValueData
{
    private const float delayUpdate = 0.1f;
    private const int LeastStep = 5;

    private readonly float reverseNumOfStep;
    private float duration = 0.6f;
    private bool updateFlag;
    private int targetValue, step;
    private float countdown;

    public ManaValueData() => reverseNumOfStep = 1 / MathF.Round(duration / delayUpdate);

    public int curValue { get; private set; }

    public void SetDuration(float seconds) => duration = seconds;

    public void SetTargetValue(int target)
    {
        if (target == curValue) return;
        targetValue = target;
        step = (int)MathF.Ceiling(reverseNumOfStep * (target - curValue));
        // Ceiling rounds falling values towards zero: from 10 to 7 it gives 0, which would not
        // move at all, so -5 is taken, and Update then lands on 7 at once.
        if (step == 0) step = target > curValue ? LeastStep : -LeastStep;
        (updateFlag, countdown) = (true, 0);
    }

    public void Update(float dt)
    {
        updateFlag &= curValue != targetValue;
        if (!updateFlag) return;
        countdown -= dt;
        if (countdown > 0) return;
        countdown += delayUpdate;
        curValue = Math.Abs(targetValue - curValue) <= Math.Abs(step) ? targetValue : curValue + step;
    }

    public void Clear() => (curValue, targetValue) = (0, 0);
}
