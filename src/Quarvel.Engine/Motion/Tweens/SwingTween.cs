using System.Numerics;

namespace Quarvel.Engine;

/// Throws a value out of its place and lets it swing back: punches and shakes. The place is where it rested, so a new swing first ends the one before.
/// `turns`: The points where it turns, beside its place; it starts and ends at rest.
/// `slows`: Each swing takes longer than the one before.
internal sealed class SwingTween<TOn>(TOn on, object? target, Func<TOn, Vector3> get, Action<TOn, Vector3> set, Vector3[] turns, float seconds, bool slows) : Tween(target, seconds), ISwing
    where TOn : class
{
    private Vector3 _rest;

    public (object, Delegate) Swung => (on, set);

    private protected override void Begin()
    {
        Tweens.EndSwing(this);
        _rest = get(on);
    }

    private protected override void Place(float seconds)
    {
        var swings = turns.Length + 1;
        var t = Seconds > 0 ? seconds / Seconds : 1;
        // Swing n begins when n(n+1) parts of all swings(swings+1) are over, or n parts of all swings.
        var parts = slows ? (MathF.Sqrt(1 + 4 * t * swings * (swings + 1)) - 1) / 2 : t * swings;
        var swing = Math.Min((int)parts, swings - 1);
        var (begin, end) = slows ? (swing * (swing + 1f) / (swings * (swings + 1)), (swing + 1f) * (swing + 2) / (swings * (swings + 1))) : ((float)swing / swings, (swing + 1f) / swings);
        var into = Math.Clamp((t - begin) / (end - begin), 0, 1);
        set(on, _rest + Vector3.Lerp(At(swing - 1), At(swing), Curved(into)));

        Vector3 At(int turn) => turn >= 0 && turn < turns.Length ? turns[turn] : default;
    }
}
