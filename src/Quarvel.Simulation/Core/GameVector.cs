using System.Numerics;

namespace Quarvel.Simulation;

/// Geometry in field units, angles in degrees.
public static class GameVector
{
    private const float DegreesToRadians = 0.017453292f;
    private const int TableSize = 4096;

    private static readonly float[] sines = BuildTable(MathF.Sin);
    private static readonly float[] cosines = BuildTable(MathF.Cos);

    public static Vector2 Vector2InCirSystem(this Vector2 v) => new(v.X, v.Y * BattleConfigs.Ellipse2CirScaleValue);

    public static Vector2 GetNormalizedDirectionVector(Vector2 origin, Vector2 target)
    {
        var direction = target - origin;
        return direction == Vector2.Zero ? direction : Vector2.Normalize(direction);
    }

    public static Vector2 GetPointOnCircle(Vector2 centre, float r, float angle)
    {
        var index = (int)(angle * DegreesToRadians * TableSize / (2 * MathF.PI)) & (TableSize - 1);
        return centre + r * new Vector2(cosines[index], sines[index]);
    }

    /// Spreads n points over the fire angle, the first one ahead, the others by turns on both sides.
    public static List<Vector2> GetListEndPos(Vector2 centre, float fireAngle, float firstTargetAngle, int n, float maxRange)
    {
        var points = new List<Vector2>(Math.Max(n, 0));
        for (var i = 0; i < n; i++)
        {
            var offset = (i + 1) / 2 * fireAngle / n;
            points.Add(GetPointOnCircle(centre, maxRange, firstTargetAngle + (i % 2 == 0 ? offset : -offset)));
        }
        return points;
    }

    public static Vector2 GetPosition(Vector2 start, Vector2 unitDirection, float distance) =>
        start + unitDirection * distance;

    public static Vector2 GetPosition(Vector2 start, Vector2 direction, float speed, float duration) =>
        start + GetNormalizedDirectionVector(Vector2.Zero, direction) * speed * duration;

    public static float SquareDistancePointSegment(float x, float z, float px, float pz, float qx, float qz)
    {
        var dx = qx - px;
        var dz = qz - pz;
        var squaredLength = dx * dx + dz * dz;
        var t = (x - px) * dx + (z - pz) * dz;
        if (squaredLength > 0)
            t /= squaredLength;
        t = Math.Clamp(t, 0, 1);
        dx = px + t * dx - x;
        dz = pz + t * dz - z;
        return dx * dx + dz * dz;
    }

    /// How often the line through both points meets the circle: 0, 1 or 2.
    public static int GetPointBetweenLineAndCircle(Vector2 centre, float radius, Vector2 p1, Vector2 p2)
    {
        const float tolerance = 1e-7f;
        var d = p2 - p1;
        var toStart = p1 - centre;
        var a = Vector2.Dot(d, d);
        var b = 2 * Vector2.Dot(d, toStart);
        var c = Vector2.Dot(toStart, toStart) - radius * radius;
        var discriminant = b * b - 4 * a * c;
        if (a <= tolerance || discriminant < -tolerance)
            return 0;
        return discriminant <= tolerance ? 1 : 2;
    }

    private static float[] BuildTable(Func<float, float> function)
    {
        var table = new float[TableSize];
        for (var i = 0; i < TableSize; i++)
            table[i] = function(i * 2 * MathF.PI / TableSize);
        return table;
    }
}
