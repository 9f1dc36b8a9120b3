/*
 * Offers pure functions for distances, angles, rotations and side tests on the x-z plane. Sin, Cos
 * and the rotations take degrees, while ArcCos and GetAngle return radians. Sqrt is iterated and
 * ArcCos builds on it, so both are approximate. The side tests look at the sign of a cross
 * product, and a point on the line itself passes.
 */
using System.Numerics;

namespace Quarvel.Client.Battle;

/// Geometry on the ground of a Vector3, where y is the height.
public static partial class GameTools
{
    private const float Precision = 0.01f, PrecisionOfLarge = 1e-6f, MostTurned = 45;

    public static Vector3 Perpendicular(Vector3 v) => new(-v.Z, 0, v.X);

    public static float SquareDistance(Vector3 a, Vector3 b) => SquareDistance(a.X, a.Z, b.X, b.Z);
    public static float SquareDistanceIgnoreHeight(Vector3 a, Vector3 b) => SquareDistance(a, b);
    /// <summary>
    /// The flat vector's Y is matched with the other's Z.
    /// </summary>
    public static float SquareDistance(Vector2 a, Vector3 b) => SquareDistance(a.X, a.Y, b.X, b.Z);
    public static float SquareDistance(float ax, float ay, float bx, float by) => (ax - bx) * (ax - bx) + (ay - by) * (ay - by);

    /// From the origin, with its height.
    public static float SquareDistance(Vector3 a) => a.LengthSquared();

    public static float SquareDistancePointSegment(float x, float z, float px, float pz, float qx, float qz) => GameVector.SquareDistancePointSegment(x, z, px, pz, qx, qz);

    public static float SquareDistancePointSegment(Vector3 point, Vector3 segmentPoint1, Vector3 segmentPoint2) =>
        SquareDistancePointSegment(point.X, point.Z, segmentPoint1.X, segmentPoint1.Z, segmentPoint2.X, segmentPoint2.Z);

    public static float Abs(float val) => MathF.Abs(val);
    public static float Sin(float angleInDegree) => MathF.Sin(float.DegreesToRadians(angleInDegree));
    public static float Cos(float angleInDegree) => MathF.Cos(float.DegreesToRadians(angleInDegree));

    /// In radians, nearly.
    public static float ArcCos(float x)
    {
        // A polynomial for |x|, mirrored for negative x by arccos(−x) = π − arccos(x). Beyond ±1
        // Sqrt throws. The tolerance of Sqrt shows near the ends: ArcCos(1) gives about 0.088.
        var t = Abs(x);
        var angle = Sqrt(1 - t) * (1.5707288f + t * (-0.2121144f + t * (0.074261f - 0.0187293f * t)));
        return x < 0 ? MathF.PI - angle : angle;
    }

    /// In radians, all the way round.
    public static float GetAngle(float sin, float cos) => sin >= 0 ? ArcCos(cos) : (MathF.Tau - ArcCos(cos)) % MathF.Tau;

    public static float Sqrt(float a)
    {
        if (a < 0) throw new ArgumentOutOfRangeException(nameof(a), "Can not sqrt a negative number");
        // Newton's method, until the square is within 0.01 of a, or within a millionth of a once a
        // exceeds 10,000, where float gets too coarse for a fixed bound. For 4 the steps are 1,
        // 2.5, 2.05, 2.0006. For 0 it halves down to 0.0625 and stops.
        var root = 1f;
        while (Abs(root * root - a) > Math.Max(Precision, a * PrecisionOfLarge)) root = root / 2 + a / (2 * root);
        return root;
    }

    /// <summary>
    /// A positive angle turns +z toward +x: 90 degrees take (0, 0, 1) to (1, 0, 0). The height
    /// stays.
    /// </summary>
    public static Vector3 RotateAroundY(Vector3 p, float angleInDegree)
    {
        var (sin, cos) = (Sin(angleInDegree), Cos(angleInDegree));
        return new(p.X * cos + p.Z * sin, p.Y, p.Z * cos - p.X * sin);
    }

    /// The faster, the further it leans to the side.
    public static Vector3 GetForwardBaseOnVelocity(float curVelocity, float maxVelocity)
    {
        // Half the top speed gives 22.5 degrees. Nothing caps the angle above maxVelocity, which
        // must not be 0.
        var angle = curVelocity * MostTurned / maxVelocity;
        return new(Sin(angle), 0, Cos(angle));
    }

    /// <summary>
    /// Looking from the origin to (0, 0, 1), the point (1, 0, 0) gives −1 and so true.
    /// </summary>
    public static bool Left(Vector3 a, Vector3 b, Vector3 p) => Turn(a, b, p) <= 0;
    /// <summary>
    /// Here the line runs from the origin through a, and the sign is opposite to the version with
    /// three points: a = (0, 0, 1) and p = (1, 0, 0) give 1 and so false.
    /// </summary>
    public static bool Left(Vector3 a, Vector3 p) => a.Z * (p.X - a.X) - a.X * (p.Z - a.Z) <= 0;
    public static bool IsClockwiseMargin(Vector3 a, Vector3 b, Vector3 c) => Turn(a, b, c) <= float.Epsilon;
    /// <summary>
    /// The corners must run clockwise with x to the right and z up, or points inside are refused.
    /// </summary>
    public static bool ContainsPoint(Vector3 a, Vector3 b, Vector3 c, Vector3 p) => IsClockwiseMargin(a, b, p) && IsClockwiseMargin(b, c, p) && IsClockwiseMargin(c, a, p);
    /// <summary>
    /// Each segment must have its ends on different sides of the other. Two segments on the same
    /// line give false, even if they overlap.
    /// </summary>
    public static bool Intersects(Vector3 a, Vector3 b, Vector3 a2, Vector3 b2) => Left(a, b, a2) != Left(a, b, b2) && Left(a2, b2, a) != Left(a2, b2, b);

    private static float Turn(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Z - a.Z) - (b.Z - a.Z) * (c.X - a.X);
}
