namespace Quarvel.Engine;

/// A smooth line through points, given from left to right.
public sealed class Curve(params (float Time, float Value)[] points)
{
    public float At(float time)
    {
        if (time <= points[0].Time) return points[0].Value;
        if (time >= points[^1].Time) return points[^1].Value;
        var i = 1;
        while (points[i].Time < time) i++;
        var (a, b) = (points[i - 1], points[i]);
        var span = b.Time - a.Time;
        var t = (time - a.Time) / span;
        var (left, right) = (Slope(i - 1) * span, Slope(i) * span);
        var (t2, t3) = (t * t, t * t * t);
        return a.Value * (2 * t3 - 3 * t2 + 1) + left * (t3 - 2 * t2 + t) + b.Value * (3 * t2 - 2 * t3) + right * (t3 - t2);
    }

    /// Level at the peaks, so that the line never swings beyond its points.
    private float Slope(int i)
    {
        if (i == 0) return Between(0);
        if (i == points.Length - 1) return Between(i - 1);
        var (before, after) = (Between(i - 1), Between(i));
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);

        float Between(int j) => (points[j + 1].Value - points[j].Value) / (points[j + 1].Time - points[j].Time);
    }
}
