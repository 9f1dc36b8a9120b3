using Quarvel.Art.Figures;

namespace Quarvel.Art.Film;

/// <summary>Films the movements of a figure from its three sides, under the names the battle calls them by.</summary>
public static class FigureFilm
{
    /// <summary>Both towns share the pictures until they are dyed.</summary>
    public static Atlas Shoot(Figure figure, float scale = 2)
    {
        var reel = new Reel();
        reel.Shoot(figure, scale);
        return reel.Pack();
    }

    private static void Shoot(this Reel reel, Figure figure, float scale)
    {
        var frames = figure.Frames(scale).ToLookup(frame => (frame.Facing, frame.Act), frame => reel.Add(frame.Picture));
        foreach (var side in Enum.GetValues<Facing>())
        {
            int[] Frames(Act act) => [.. frames[(side, act)]];
            var stand = Frames(Act.Idle);
            var idle = new Clip(stand, 1.8f, true, stand.Length == 1 ? 0.02f : 0);
            reel.Name(idle, $"{side}_Idle");
            reel.Name(figure.Rooted ? idle : new Clip(Frames(Act.Run), 0.6f, true), $"{side}_Run");
            reel.Name(new Clip(Frames(Act.Stun), 1.2f, true, Sway: 7), $"{side}_Stun");
            reel.Name(new Clip([stand[0], .. Frames(Act.Attack)], 0.7f), $"{side}_Attack", $"{side}_Attack_0", $"{side}_Attack_1", $"{side}_Attack_2", $"{side}_Attack_3", $"{side}_Attack_4");
            if (side == Facing.Back) reel.Name(new Clip([stand[0]]), "Deploy");
        }
        reel.Name(Clip.Empty, "None");
    }
}
