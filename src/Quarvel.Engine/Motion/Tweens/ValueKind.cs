using System.Numerics;

namespace Quarvel.Engine;

/// What a tween must know of a kind of value.
/// `Mix`: The value between two others; beyond them when the ease swings out.
/// `Near`: Another way to say the end, closer to the start: angles turn the short way.
internal sealed record ValueKind<T>(Func<T, T, float, T> Mix, Func<T, T, T>? Near = null);

internal static class ValueKinds
{
    public static readonly ValueKind<float> Float = new((a, b, t) => a + (b - a) * t);
    public static readonly ValueKind<int> Int = new((a, b, t) => (int)Math.Round(a + (b - (double)a) * t));
    public static readonly ValueKind<Vector2> Vector2 = new(System.Numerics.Vector2.Lerp);
    public static readonly ValueKind<Vector3> Vector3 = new((a, b, t) => a + (b - a) * t);
    public static readonly ValueKind<Color> Color = new(Engine.Color.Lerp);
    public static readonly ValueKind<Vector3> Angles = Vector3 with { Near = (a, b) => new(Nearest(a.X, b.X), Nearest(a.Y, b.Y), Nearest(a.Z, b.Z)) };

    private static float Nearest(float from, float to) => from + MathF.IEEERemainder(to - from, 360);
}
