using System.Numerics;

namespace Quarvel.Simulation;

public static class SimulatorTools
{
    public const int cardIndexForHero = 1;
    public const int cardIndexForHeroSkill = 2;
    public const int cardIndexDelta = 3;

    private const int MaxSqrtSteps = 80;

    /// A coarse root, within 0.01 of the square. Its error is part of how units move: use it for every length in a battle.
    public static float Sqrt(float a)
    {
        if (a < 0)
            throw new ArgumentException("Can not sqrt a negative number");
        var r = 1f;
        // The steps are bounded because large values never come within 0.01 in single precision.
        for (var step = 0; step < MaxSqrtSteps && MathF.Abs(r * r - a) > 0.01f; step++)
            r = r / 2 + a / (2 * r);
        return r;
    }

    public static float Length(Vector2 v) => Sqrt(v.X * v.X + v.Y * v.Y);

    /// (0, 0) stays (0, 0).
    public static Vector2 Normalize(Vector2 v) => v / Length(v);

    public static bool IsSkillId(int cardId) => cardId is >= 500 and < 1000;

    public static void SetBit(ref int value, int bitIndex, bool isOn)
    {
        if (isOn)
            value |= 1 << bitIndex;
        else
            value &= ~(1 << bitIndex);
    }

    public static bool IsBitOn(int value, int bitIndex) => (value & (1 << bitIndex)) != 0;

    /// Compares well only while every part of the version has one digit.
    public static int ConverVersionToInt(string version) =>
        int.Parse(version.Replace(".", ""), System.Globalization.CultureInfo.InvariantCulture);
}
