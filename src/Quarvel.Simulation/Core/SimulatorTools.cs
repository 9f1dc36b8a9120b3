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

    /// An order of the seven cards for a whole battle: every card comes before any returns, the hero's a little more rarely.
    public static List<int> GenerateCardIndexList(ConstantSearchValueHelper constantsConfig)
    {
        const int cards = 7;
        const int hero = 7;
        var random = ServiceLocator.Instance.GetService<IRandomService>();
        var count = (int)MathF.Ceiling(constantsConfig.Gamephasestarttime[^1] / constantsConfig.Newcardpreparetime + 6);
        var list = new List<int>(count);
        var used = 0;
        while (list.Count < count)
        {
            var card = random.GetInt(0, cards);
            while (IsBitOn(used, card))
                card = (card + 1) % cards;
            list.Add(card);
            SetBit(ref used, card, true);
            if (used == (1 << cards) - 1)
                used = 1 << card;
        }

        var heroes = (int)(count / cards * 0.9f);
        var spread = heroes > 1 ? heroes / 2 : 0;
        for (var i = spread; i > 0; i--)
            list.Insert(random.GetInt(count / spread * (i - 1), count / spread * i), hero);
        for (var i = spread; i < heroes; i++)
            list.Insert(random.GetInt(0, list.Count), hero);
        return list;
    }
}
