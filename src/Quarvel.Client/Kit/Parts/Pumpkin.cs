namespace Quarvel.Client.Kit;

/// It grows with each casual win.
public static class Pumpkin
{
    private const int Stages = 6;

    public static Sprite? Picture(int wins, int most) => Resources.Load<Sprite>($"GUI/CasualMode/Pumpkin_{Math.Clamp(wins, 0, most) * Stages / most}");
}
