namespace Quarvel.Engine;

/// How a movement is spread over its time.
public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce,
}

public static class Eases
{
    /// `t`: From 0 to 1; so is the result, but some eases swing beyond.
    public static float At(this Ease ease, float t)
    {
        if (ease == Ease.Linear) return t;
        var (shape, form) = Math.DivRem((int)ease - 1, 3);
        return form switch
        {
            0 => In(shape, t),
            1 => 1 - In(shape, 1 - t),
            _ => t < 0.5f ? In(shape, t * 2) / 2 : 1 - In(shape, 2 - t * 2) / 2,
        };
    }

    private static float In(int shape, float t) => shape switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * (2.7f * t - 1.7f),
        4 => Elastic(t),
        _ => 1 - Bounce(1 - t),
    };

    private static float Elastic(float t) =>
        t is 0 or 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / 0.3f);

    /// Falls to the ground, then three hops, each half as long as the one before.
    private static float Bounce(float t)
    {
        const float fall = 4 / 11f;
        if (t < fall) return Squared(t / fall);
        var (middle, half) = t < 8 / 11f ? (6 / 11f, 2 / 11f) : t < 10 / 11f ? (9 / 11f, 1 / 11f) : (21 / 22f, 1 / 22f);
        return 1 - Squared(half / fall) + Squared((t - middle) / fall);

        static float Squared(float x) => x * x;
    }
}
