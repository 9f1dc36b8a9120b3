using System.Numerics;

namespace Quarvel.Engine;

/// Where a punched or shaken value turns.
internal static class Swings
{
    /// Out by the whole strength, then from side to side, weaker each time.
    /// `elasticity`: How far it swings to the other side; 0 only comes back to rest.
    public static Vector3[] Punch(Vector3 strength, float seconds, int vibrato, float elasticity)
    {
        var turns = new Vector3[Math.Max(2, (int)(vibrato * seconds)) - 1];
        for (var i = 0; i < turns.Length; i++)
            turns[i] = strength * (1 - i / (turns.Length + 1f)) * (i % 2 == 0 ? 1 : -Math.Clamp(elasticity, 0, 1));
        return turns;
    }

    /// `randomness`: 0 shakes along one line, 90 every way.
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
}
