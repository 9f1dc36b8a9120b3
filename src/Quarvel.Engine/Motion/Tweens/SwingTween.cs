using System.Numerics;

namespace Quarvel.Engine;

/// <summary>Throws a value out of its place and lets it swing back: punches and shakes.</summary>
/// <param name="turns">The points where it turns, beside its place; it starts and ends at rest.</param>
/// <param name="slows">Each swing takes longer than the one before.</param>
internal sealed class SwingTween(Transform on, Func<Transform, Vector3> get, Action<Transform, Vector3> set, Vector3[] turns, float seconds, bool slows) : Tween(on, seconds)
{
    private Vector3 _rest;

    /// <summary>Out by the whole strength, then from side to side, weaker each time.</summary>
    /// <param name="elasticity">How far it swings to the other side; 0 only comes back to rest.</param>
    public static Vector3[] Punch(Vector3 strength, float seconds, int vibrato, float elasticity)
    {
        var turns = new Vector3[Math.Max(2, (int)(vibrato * seconds)) - 1];
        for (var i = 0; i < turns.Length; i++)
            turns[i] = strength * (1 - i / (turns.Length + 1f)) * (i % 2 == 0 ? 1 : -Math.Clamp(elasticity, 0, 1));
        return turns;
    }

    /// <param name="randomness">0 shakes along one line, 90 every way.</param>
    public static Vector3[] Shake(Vector3 strength, float seconds, int vibrato, float randomness, bool fades)
    {
        var turns = new Vector3[Math.Max(2, (int)(vibrato * seconds)) - 1];
        var angle = Random.Shared.NextSingle() * 360;
        for (var i = 0; i < turns.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(angle * (MathF.PI / 180));
            turns[i] = strength * new Vector3(cos, sin, sin) * (fades ? 1 - i / (turns.Length + 1f) : 1);
            angle += 180 + (Random.Shared.NextSingle() * 2 - 1) * randomness;
        }
        return turns;
    }

    private protected override void Begin() => _rest = get(on);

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
