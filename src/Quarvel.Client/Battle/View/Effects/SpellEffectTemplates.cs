/*
 * Builds the effects of spells, from the storm kite to the falling star. Each template lays
 * pictures, flashes, trails and sparks over one another, and a shared constant (Strike, Touch,
 * Radius) keeps those that belong together at one moment or size. Storm kite, cats, cheese dust
 * and falling star are lasting and have to be taken back; quilt, firework and star landing end by
 * themselves. Only the cats need a component of their own, which gets its pieces here.
 */
using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

/// A kite in a small cloud of its own. The lightning comes when the rules say so.
[Template("Prefabs/FX/Fx1025")]
internal static class StormKiteTemplate
{
    private const int Card = 1025;
    /// <summary>
    /// Seconds until the bolt. The mark closes by then, and hit, flash and scorch start with it, so
    /// this must agree with when the rules strike.
    /// </summary>
    private const float Strike = 0.4f;

    private static SceneObject Build()
    {
        var storm = Lasting("StormKite");
        // Starts at 2.2 and so shrinks onto the target, faster and faster, until the strike at
        // 0.4.
        var mark = storm.Ground("Range", 0.34f, 0, Strike);
        (mark.From, mark.Color, mark.GrowSeconds, mark.Growth) = (2.2f, Color.Hex("#9FE8FF"), Strike, Ease.InQuad);
        // Three puffs side by side above the kite, which hangs at 0.72. They fade from 0.7 to 1, a
        // little before the kite is gone at 1.1.
        foreach (var (x, y, size) in ((float, float, float)[])[(-0.26f, 1.02f, 0.9f), (0.24f, 1.06f, 1), (0, 1.16f, 1.15f)])
        {
            var cloud = storm.Air("Sooty Puff", size, 0, 1, x, y);
            (cloud.Figure.Player.Speed, cloud.FadeIn, cloud.FadeOut, cloud.Color) = (0.4f, 0.1f, 0.3f, Color.Hex("#A9A4DC"));
        }
        var kite = storm.Figure(Card, "Front_Idle", 0.8f, 0, 1.1f, y: 0.72f);
        (kite.From, kite.FadeOut) = (0.3f, 0.25f);
        storm.Air("Lightning", 0.66f, Strike);
        // A second bolt, mirrored and 0.16 seconds after the first.
        storm.Air("Lightning", 0.6f, Strike + 0.16f, x: 0.05f).Figure.FlipX = true;
        storm.Air("Great Hit", 1.4f, Strike, y: 0.15f);
        storm.Flash(0.7f, Strike, 0.35f, "#BFF4FF", SortingLayer.Shadows);
        storm.Ground("Scorch", 0.34f, Strike, 0.8f).FadeOut = 0.3f;
        return storm;
    }
}

[Template("Prefabs/FX/CatRuns")]
internal static class CatRunsTemplate
{
    private static SceneObject Build()
    {
        var run = Lasting("CatRuns");
        var cats = run.Add<CatRuns>();
        cats.paw = run.Ground("Paw", 1);
        (cats.paw.From, cats.paw.GrowSeconds) = (0.7f, 0.08f);
        // The array's length sets how many cats are built. Each gets its own Order, 0 to 2, so
        // that it is settled which one covers another; no clip is chosen here.
        cats.cats = new FigureRenderer[3];
        for (var i = 0; i < cats.cats.Length; i++)
        {
            var cat = cats.cats[i] = run.With(new("Cat") { Layer = run.Layer }).Add<FigureRenderer>();
            (cat.SortingLayer, cat.Order, cat.Transform.LocalScale) = (SortingLayer.Air, i, new(FigureScale * 1.5f));
        }
        return run;
    }
}

/// The quilt comes down in soft folds of light.
[Template("Prefabs/Fx/1031_shieldbless (3)")]
internal static class QuiltTemplate
{
    private const float Radius = 1.1f, Touch = 0.3f;

    private static SceneObject Build()
    {
        var quilt = OneShot("Quilt", 1.3f);
        // From above 1 makes the cloth shrink to Radius as it sinks. It arrives at Touch, when
        // flash and fireflies begin.
        var cloth = quilt.Ground("Quilt", Radius, 0, 0.95f);
        (cloth.From, cloth.GrowSeconds, cloth.Growth, cloth.FadeIn, cloth.FadeOut, cloth.Figure.SortingLayer) = (1.35f, Touch, Ease.InQuad, 0.12f, 0.4f, SortingLayer.Effects);
        cloth.Color = Color.White.Faded(0.68f);
        quilt.Flash(Radius * 1.2f, Touch, 0.5f, "#7FF5E6", SortingLayer.Shadows);
        // They leave at 0.3 and live up to 1 second, just to the effect's end at 1.3; a longer
        // life needs a longer effect.
        quilt.Sparks(new(Sprites("Firefly"))
        {
            Delay = Touch, Duration = 0.4f, Bursts = [(0, 22)], Life = (0.6f, 1), Speed = (0.1f, 0.5f), Size = (0.06f, 0.11f), Gravity = new(0, 1), Shape = ParticleShape.Ring, Radius = new(Radius, Radius * 0.92f), SizeOverLife = [0, 1, 0],
        });
        return quilt;
    }
}

/// A firework that goes off on the ground.
[Template("Prefabs/FX/FireworkBlast")]
internal static class FireworkBlastTemplate
{
    private const float Radius = 0.75f;

    private static SceneObject Build()
    {
        var blast = OneShot("FireworkBlast", 3);
        blast.Flash(Radius * 1.7f, 0, 0.3f, "#FFF1C0");
        blast.Air("Blast", Radius * 2.1f);
        blast.Air("Confetti", 1.1f, 0.06f);
        // Three colours of 14 sparks each, 42 in all. Different speeds part them into shells: red
        // reaches furthest with 2.72 to 3.4, gold stays innermost with 2.08 to 2.6. Strong drag
        // stops them soon.
        foreach (var (color, speed) in ((string, float)[])[("#FF5A6E", 3.4f), ("#FFC23E", 2.6f), ("#38E0CC", 3)])
            blast.Sparks(new(Sprites("Glow"))
            {
                Duration = 0.2f, Bursts = [(0.03f, 14)], Life = (0.5f, 0.9f), Speed = (speed * 0.8f, speed), Drag = 3.4f, Gravity = new(0, -1.6f), Size = (0.1f, 0.16f), Shape = ParticleShape.Disc, Radius = new(0.05f, 0.05f), SizeOverLife = [1, 0.8f, 0],
            }).StartColor = Color.Hex(color);
        // The scorch is why the effect lasts 3 seconds: it ends at 2.95, long after the sparks.
        blast.Ground("Scorch", Radius * 0.85f, 0.05f, 2.9f).FadeOut = 1;
        return blast;
    }
}

/// Behind the cheese, as long as it rolls.
[Template("Prefabs/FX/1028_smoke")]
internal static class CheeseDustTemplate
{
    private static SceneObject Build()
    {
        var dust = Lasting("CheeseDust");
        dust.Air("Rolling Dust", 1.5f).Figure.SortingLayer = SortingLayer.Shadows;
        // InWorld leaves the crumbs behind as the cheese rolls on; 16 a second living 0.3 to 0.6
        // seconds makes about 5 to 10 at a time.
        dust.Sparks(new(Sprites("Ember"))
        {
            Loops = true, Rate = 16, Life = (0.3f, 0.6f), Speed = (0.4f, 1), Gravity = new(0, -2), Size = (0.04f, 0.08f), Shape = ParticleShape.Box, Radius = new(0.3f, 0.05f), Spread = 120, InWorld = true, SizeOverLife = [1, 0.6f],
        }, SortingLayer.Air).StartColor = Color.Hex("#FFD34A");
        return dust;
    }
}

/// One of three wishes, on its way down.
[Template("Prefabs/Projectile/2002_star")]
internal static class FallingStarTemplate
{
    private static SceneObject Build()
    {
        var star = Lasting("FallingStar");
        star.Air("Falling Star", 2.2f);
        // The wide orange trail dies after 0.3 seconds and the narrow pale one after 0.4, so the
        // tail ends in a thin bright line.
        star.Trail(Color.Hex("#FFB12E").Faded(0.8f), 0.42f, 0.3f);
        star.Trail(Color.Hex("#FFF3C8").Faded(0.8f), 0.18f, 0.4f);
        return star;
    }
}

[Template("Prefabs/FX/StarLands")]
internal static class StarLandsTemplate
{
    private static SceneObject Build()
    {
        var impact = OneShot("StarLands", 1.6f);
        impact.Flash(1, 0, 0.3f, "#FFE9A8");
        impact.Air("Great Hit", 2, y: 0.1f);
        impact.Air("Flames", 1.1f, 0.04f);
        impact.Air("Dust", 1.8f);
        // Mixes the sprites of two names, and spins them either way so that the 14 pieces don't
        // look alike.
        impact.Sparks(new(Sprites("Power", "Ember"))
        {
            Duration = 0.2f, Bursts = [(0, 14)], Life = (0.4f, 0.8f), Speed = (1, 2.6f), Drag = 1.6f, Gravity = new(0, -3), Size = (0.07f, 0.13f), Spread = 160, Spin = (-300, 300), SizeOverLife = [1, 1, 0],
        });
        impact.Ground("Scorch", 0.42f, 0, 1.5f).FadeOut = 0.6f;
        return impact;
    }
}
