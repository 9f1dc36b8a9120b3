using Quarvel.Art.Figures;
using Quarvel.Art.Light;
using Quarvel.Art.Shapes;

namespace Quarvel.Art.Film;

/// Films figures under the names the battle calls their movements by. Both towns share the pictures until they are dyed.
internal sealed class FigureFilm(float scale)
{
    public static readonly View Down = new(0, 40), Sidelong = new(12, 30);

    /// Over the middle of the head; a hat that flies turns around itself.
    private const float HatHeight = 14;

    private readonly Reel _reel = new();

    public static Atlas Shoot(string name, float scale)
    {
        var film = new FigureFilm(scale);
        if (Roles.All.TryGetValue(name, out var role)) role(film);
        else film.Moves(Roster.Recipes[name]());
        return film._reel.Pack();
    }

    /// For screens where somebody stands in front of the player, or comes walking from the side.
    public static Atlas Stage(string name, float scale)
    {
        var (figure, reel, front) = (Roster.Recipes[name](), new Reel(), new View(12, 12, -5));
        var side = Facing.Side.View() with { Tilt = front.Tilt, Nod = front.Nod };
        int[] Take(View view, Act act, int count) => reel.Add(Enumerable.Range(0, count).Select(i => figure.Undyed(act, (float)i / count, view, act == Act.Run ? scale * 0.75f : scale)));
        reel.Name(new Clip(Take(front, Act.Idle, 1), 2, true, Breath: 0.015f), "Idle", "Front_Idle");
        reel.Name(new Clip(Take(front, Act.Cheer, 8), 0.8f, true), "Cheer");
        reel.Name(new Clip(Take(side, Act.Idle, 1), 2, true, Breath: 0.015f), "Side_Idle");
        if (!figure.Rooted) reel.Name(new Clip(Take(side, Act.Run, 8), 0.7f, true), "Side_Run");
        return reel.Pack();
    }

    /// Everything a figure can do, from its three sides.
    /// `after`: Tells its shapes apart, for those who have several.
    public void Moves(Figure figure, string after = "")
    {
        var frames = figure.Frames(scale).ToLookup(frame => (frame.Facing, frame.Act), frame => _reel.Add(frame.Picture));
        foreach (var side in Enum.GetValues<Facing>())
        {
            int[] Frames(Act act) => [.. frames[(side, act)]];
            var stand = Frames(Act.Idle);
            var idle = new Clip(stand, 1.8f, true, stand.Length == 1 ? 0.02f : 0);
            _reel.Name(idle, $"{side}_Idle{after}");
            _reel.Name(figure.Rooted ? idle : new Clip(Frames(Act.Run), 0.6f, true), $"{side}_Run{after}");
            _reel.Name(new Clip(Frames(Act.Stun), 1.2f, true, Sway: 7), $"{side}_Stun{after}");
            _reel.Name(new Clip([stand[0], .. Frames(Act.Attack)], 0.7f), [$"{side}_Attack{after}", .. Enumerable.Range(0, 5).Select(i => $"{side}_Attack_{i}{after}")]);
            if (side == Facing.Back) _reel.Name(new Clip([stand[0]]), "Deploy");
        }
        if (frames[(Facing.Front, Act.Cheer)].Any()) _reel.Name(new Clip([.. frames[(Facing.Front, Act.Cheer)]], 0.7f, true), $"Cheer{after}");
        if (figure.Hat is { } hat) Still("Hat", hat.Placed(Place.At(0, -HatHeight, 0)), Sidelong);
        _reel.Name(Clip.Empty, "None");
    }

    /// A gun that can look every way, not just three: pictures by the steps from the right on, counter-clockwise.
    public void Aims(Figure gun, int steps)
    {
        var front = Facing.Front.View() with { Nod = 0 };
        for (var i = 0; i < steps; i++) _reel.Name(new Clip(_reel.Add([gun.Undyed(Act.Idle, 0, front with { Glance = 90 + 360f * i / steps - front.Yaw }, scale)])), $"Aim_{i}");
    }

    public void Still(string name, Model model, View view) => Strip(name, 1, true, view, model);

    public void Strip(string name, float seconds, bool loops, View view, params IEnumerable<Model> models) =>
        _reel.Name(new Clip(_reel.Add(models.Select(model => new Scene(view).Add(model).Undyed(scale))), seconds, loops), name);

    /// Gives a movement more names.
    public void Also(string clip, params ReadOnlySpan<string> names) => _reel.Name(_reel[clip], names);

    /// A part of a movement, by the numbers of its pictures.
    public void Cut(string clip, string name, float seconds, bool loops, params ReadOnlySpan<int> frames)
    {
        var whole = _reel[clip].Frames;
        var part = new int[frames.Length];
        for (var i = 0; i < part.Length; i++) part[i] = whole[frames[i]];
        _reel.Name(new Clip(part, seconds, loops), name);
    }
}
