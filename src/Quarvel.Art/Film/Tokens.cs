using System.Numerics;
using Quarvel.Art.Interface;
using Quarvel.Art.Shapes;

namespace Quarvel.Art.Film;

/// Small things of the interface that move: packs that open, and what players say to each other.
internal static class Tokens
{
    /// Idle, Openable, Ajar while it trembles, and Open, whose last picture stays open.
    public static Atlas Pack(int type, float scale)
    {
        var (reel, recipe) = (new Reel(), Icons.Packs[Math.Clamp(type, 0, Icons.Packs.Count - 1)].Recipe);
        var shut = recipe(0);
        reel.Name(new Clip([reel.Add(Icons.Draw(shut, scale))], 2.4f, true, Breath: 0.015f), "Idle");
        reel.Name(new Clip(reel.Add(Enumerable.Range(0, 8).Select(i => Icons.Draw(Hopping(shut, i / 8f), scale))), 0.9f, true), "Openable");
        reel.Name(new Clip(reel.Add(Enumerable.Range(0, 4).Select(i => Icons.Draw(recipe(22 + i % 2 * 5).Placed(Place.At(i - 1.5f, 0, 0, 0, 0, i % 2 * 3 - 1.5f)), scale))), 0.16f, true), "Ajar");
        reel.Name(new Clip(reel.Add(Enumerable.Range(0, 9).Select(i => Icons.Draw(Bursting(recipe, i), scale))), 0.6f), "Open");
        return reel.Pack();
    }

    /// Named by their numbers.
    public static Atlas Emotes(float scale)
    {
        var reel = new Reel();
        for (var i = 0; i < Icons.Emotes.Count; i++)
        {
            var (pip, number) = (Icons.Emotes[i].Recipe(), i);
            reel.Name(new Clip(reel.Add(Enumerable.Range(0, 6).Select(frame => Icons.Draw(Feeling(pip, number, frame / 6f), scale))), number is 4 or 5 ? 0.45f : 0.8f, true), $"{i}");
        }
        return reel.Pack();
    }

    /// Something in it wants out.
    private static Model Hopping(Model box, float time)
    {
        var hop = time < 0.5f ? MathF.Sin(time * MathF.Tau) : 0;
        var squash = time is > 0.5f and < 0.7f ? -0.08f : 0.05f * hop;
        return box.Placed(Standing(squash) * Place.At(0, 9 * hop, 0, 0, 0, 7 * MathF.Sin(time * MathF.Tau * 2) * hop));
    }

    private static Model Bursting(Func<float, Model> recipe, int frame)
    {
        float[] lids = [0, 0, 18, 60, 104, 118, 108, 112, 110], squash = [-0.07f, -0.14f, 0.04f, 0.12f, 0.08f, 0, -0.04f, 0.01f, 0];
        return recipe(lids[frame]).Placed(Standing(squash[frame]));
    }

    private static Model Feeling(Model pip, int number, float time)
    {
        var (sin, hop) = (MathF.Sin(time * MathF.Tau), MathF.Abs(MathF.Sin(time * MathF.PI)));
        return pip.Placed(number switch
        {
            0 => Place.At(0, 0, 0, 0, 0, 9 * sin),
            1 => Standing(-0.08f * hop),
            2 or 6 => Standing(0.1f * hop - 0.05f) * Place.At(0, 9 * hop, 0, 0, 0, 6 * sin),
            3 => Standing(-0.05f * hop) * Place.At(1.5f * sin, 0, 0, 10 * hop),
            4 => Standing(0.06f * sin) * Place.At(0, 4 * hop, 0, -12 * hop),
            5 => Place.At(2.4f * sin, 0, 0, 0, 0, 4 * sin),
            _ => Place.At(0, 0, 0, 6 * hop, 10 * sin),
        });
    }

    /// Squeezed or stretched from where it stands, 21 units below its middle.
    private static Matrix4x4 Standing(float stretch) => Place.At(0, 21, 0) * Place.Scale(1 - stretch / 2, 1 + stretch, 1 - stretch / 2) * Place.At(0, -21, 0);
}
