/*
 * Builds the things that cross the battlefield, chosen by the id in the prefab path. Most of them
 * are a still outer object with a "Flock" inside, and `Passage` moves only that inner one across.
 * Flyers are put into the flock together with their shadows, so both travel as one. The gust has
 * no `Passage`, because its particles do the travelling.
 */
using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

/// What comes by now and then, high over everybody, with its shadow far below.
[Template("Prefabs/FX/MapDeco/Fx_*")]
internal static class PassingTemplate
{
    private const float FarBelow = -1.5f;

    /// <summary>
    /// An id other than 1 to 5 gives null, and nothing is built.
    /// </summary>
    private static SceneObject? Build(string id) => id switch
    {
        "1" => Gulls(),
        "2" => Cloud(),
        "3" => Kite(),
        "4" => Geese(),
        "5" => Gust(),
        _ => null,
    };

    private static SceneObject Gulls()
    {
        var (gulls, flock) = Passing("Gulls", 10, 0.25f);
        foreach (var (x, y, size) in ((float, float, float)[])[(0, 0, 1), (-0.5f, 0.35f, 0.9f), (-0.75f, -0.3f, 0.95f), (-1.25f, 0.1f, 0.85f)]) flock.Flyer("Bird", x, y, size);
        return gulls;
    }

    private static SceneObject Geese()
    {
        // A wedge of seven with its tip at i = 0; i = 3 and i = -3 sit at (-1.26, 0.9) and (-1.26,
        // -0.9). The tip points to positive x, and `Passage` mirrors the flock when it crosses the
        // other way, so the tip leads in both directions.
        var (geese, flock) = Passing("Geese", 12, 0.08f);
        for (var i = -3; i <= 3; i++) flock.Flyer("Wild Goose", -0.42f * Math.Abs(i), 0.3f * i, 0.8f);
        return geese;
    }

    private static SceneObject Kite()
    {
        var (kite, flight) = Passing("Kite", 15, 0.5f);
        flight.Flyer("Kite", 0, 0, 0.9f);
        return kite;
    }

    private static SceneObject Cloud()
    {
        // Only a shadow on the ground is built, and with a wandering of 0 it doesn't sway.
        var (cloud, shadow) = Passing("Cloud", 16, 0);
        shadow.Layer = GameplayGeneralVariables.GROUND_LAYER;
        shadow.Ground("Cloud Shadow", 1.5f).Color = Color.White.Faded(0.7f);
        return cloud;
    }

    /// Somewhere a tree has lost its leaves.
    private static SceneObject Gust()
    {
        // The leaves start left of the middle and carry themselves, at speeds of 1.4 to 2.2 for 5
        // to 7 seconds.
        var gust = Lasting("Gust");
        gust.Add<SurroundingsViewController>();
        gust.Sparks(new(Sprites("Leaf", "Petal"))
        {
            Duration = 1.6f, Rate = 16, Shape = ParticleShape.Box, Radius = new(0.3f, 1.6f), Life = (5, 7), Speed = (1.4f, 2.2f), Direction = 0, Spread = 24,
            Size = (0.08f, 0.13f), Angle = (0, 360), Spin = (-200, 200), ColorOverLife = [Color.White.Faded(0.85f)],
        }, SortingLayer.Shadows).Transform.LocalPosition = new(-4.6f, 0, 0);
        return gust;
    }

    private static (SceneObject Whole, SceneObject Flock) Passing(string name, float seconds, float wandering)
    {
        var whole = Lasting(name);
        // `Passage` writes the scale and position of this object each update, so offsets belong on
        // its children.
        var flock = whole.With(new("Flock") { Layer = whole.Layer });
        var passage = whole.Add<Passage>();
        (passage.passing, passage.seconds, passage.wandering) = (flock.Transform, seconds, wandering);
        whole.Add<SurroundingsViewController>();
        return (whole, flock);
    }

    private static void Flyer(this SceneObject flock, string clip, float x, float y, float size)
    {
        // The place in the flock sets the wing speed, from 0.9 to just under 1.18, so that
        // neighbours don't beat in step: (-0.5, 0.35) gives 1.5 and a speed of 1.005.
        var flyer = flock.Air(clip, size, x: x, y: y);
        (flyer.Figure.Player.Speed, flyer.Color) = (0.9f + 0.07f * (Math.Abs(x + y) * 10 % 4), Color.White.Faded(0.92f));
        var shadow = flock.Ground("Shadow", 0.2f * size);
        (shadow.Transform.LocalPosition, shadow.Color) = (new(x + 0.3f, y + FarBelow, 0), Color.White.Faded(0.5f));
    }
}
