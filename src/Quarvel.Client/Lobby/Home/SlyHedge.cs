/*
 * Shows a hedge that stands a step closer each time it is enabled and, after five steps, jumps
 * back to its place. A touch swaps its picture for a short while and gives it a nudge.
 */
using Quarvel.Client.Kit;

namespace Quarvel.Client.Lobby;

/// It was farther away yesterday. Whoever touches it sees a hedge that sleeps.
public sealed class SlyHedge : Component
{
    private const int Steps = 5;
    private const float Step = 12, SleepSeconds = 0.8f, RunSeconds = 0.7f;

    /// <summary>
    /// Static, so the count outlives the single component and goes on when the hedge is built anew.
    /// </summary>
    private static readonly PerRun<int> Visits = new(() => 0);

    private Image _face = null!;
    private Sprite? _awake, _blinking;

    internal void Make()
    {
        (_awake, _blinking) = (Resources.Load<Sprite>("GUI/Home/Hedge"), Resources.Load<Sprite>("GUI/Home/HedgeBlinks"));
        _face = Owner.Picture("Face", "GUI/Home/Hedge", 55, 60);
        Owner.TouchArea();
        Owner.Add<Button>().Clicked += FallAsleep;
    }

    /// One step closer at each visit; then it has to run back.
    protected override void OnEnabled()
    {
        // The old count is used, then raised: visits one to six give steps 0 to 5, which is x 55
        // down to -5. The seventh gives 0 again, but the count is then 7 and not 1, so it goes on
        // to the jump.
        var steps = Visits.Value++ % (Steps + 1);
        _face.Sprite = _awake;
        _face.RectTransform.AnchoredPosition = new(55 - steps * Step, 60);
        if (steps > 0 || Visits.Value == 1) return;
        _face.RectTransform.AnchoredPosition = new(55 - Steps * Step, 60);
        // The goal is reckoned from the present position, so the hedge has to be set to its
        // nearest point first.
        _face.RectTransform.JumpLocalTo(_face.RectTransform.LocalPosition + new System.Numerics.Vector3(Steps * Step, 0, 0), 16, 4, RunSeconds).Delayed(1).Named(this);
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    private void FallAsleep()
    {
        _face.Sprite = _blinking;
        // A nudge that was cut short may have left the face out of shape.
        _face.Transform.LocalScale = System.Numerics.Vector3.One;
        _face.Transform.PunchScale(new(0.12f, -0.14f, 0), 0.4f, 2).Named(this);
        CallAfter(SleepSeconds, () => _face.Sprite = _awake);
    }
}
