/*
 * Builds the castle's effects, from smoke and fire to the fall of the hall, and the border with
 * its flags. All but the fall are Lasting, so whoever casts them must take them back. The fall is
 * a OneShot whose pieces are timed by delays from its start, most of them counted from RoofFalls.
 */
using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

/// A hall in trouble: first it smokes, then it burns.
[Template("Prefabs/FX/CastleSmoke")]
internal static class CastleSmokeTemplate
{
    private static SceneObject Build()
    {
        var smoke = Lasting("CastleSmoke");
        foreach (var (x, y, size) in ((float, float, float)[])[(-0.42f, 0.5f, 1.1f), (0.36f, 0.75f, 1.4f)])
        {
            // Opacity climbs to 0.85 over one second, so after half a second it is 0.425.
            var cloud = smoke.Air("Smoke", size, x: x, y: y);
            (cloud.FadeIn, cloud.Color) = (1, Color.White.Faded(0.85f));
        }
        return smoke;
    }
}

[Template("Prefabs/FX/CastleBurn")]
internal static class CastleBurnTemplate
{
    private static SceneObject Build()
    {
        var burn = Lasting("CastleBurn");
        foreach (var (x, y, size) in ((float, float, float)[])[(-0.6f, 0.16f, 1.5f), (-0.2f, 0.42f, 1.1f), (0.2f, 0.66f, 1.3f), (0.62f, 0.1f, 1.75f)])
        {
            // Each fire starts at a tenth of its size and takes 0.6 s to grow, instead of the
            // default 0.2.
            var fire = burn.Air("Fire", size, x: x, y: y);
            (fire.From, fire.GrowSeconds) = (0.1f, 0.6f);
        }
        burn.Sparks(new(Sprites("Ember"))
        {
            Loops = true, Rate = 9, Life = (0.8f, 1.6f), Speed = (0.4f, 1), Size = (0.04f, 0.08f), Shape = ParticleShape.Box, Radius = new(0.7f, 0.3f), Spread = 50, SizeOverLife = [1, 1, 0],
        });
        return burn;
    }
}

/// The patchwork bubble over Odo's hall.
[Template("Prefabs/FX/HallShield")]
internal static class HallShieldTemplate
{
    private static SceneObject Build()
    {
        var shield = Lasting("HallShield");
        // Growth keeps its default of 0.2 s, so the bubble reaches full size just as its fade-in
        // ends.
        var bubble = shield.Air("Shield", 1.75f);
        (bubble.From, bubble.FadeIn, bubble.Color) = (0.6f, 0.2f, Color.White.Faded(0.7f));
        return shield;
    }
}

/// The last fire of the battle, on both halls when time is over.
[Template("Prefabs/FX/BurningObject")]
internal static class BurningHallTemplate
{
    private static SceneObject Build()
    {
        var burn = Lasting("BurningHall");
        // Only From is changed here, so these fires reach full size in the default 0.2 s.
        foreach (var (x, y, size) in ((float, float, float)[])[(-0.7f, 0.1f, 1.2f), (-0.2f, 0.5f, 1), (0.3f, 0.2f, 1.4f), (0.72f, 0.4f, 1)]) burn.Air("Fire", size, x: x, y: y).From = 0.1f;
        burn.Air("Smoke", 1.8f, 0.3f, x: 0.1f, y: 0.9f);
        return burn;
    }
}

/// A hall falls: blasts run through it while the camera comes, then the roof goes down in a cloud of dust.
[Template("Prefabs/FX/MainTowerExplosion")]
internal static class HallFallsTemplate
{
    /// <summary>
    /// Seconds from the start until the roof goes. Moving it shifts the last blast, the collapse,
    /// flash, dust, scorch, smoke and largest ember burst together, but not the effect's lifetime.
    /// </summary>
    private const float RoofFalls = 0.98f;

    private static SceneObject Build()
    {
        // The lifetime has to cover the scorch, which ends last at 0.98 + 3.2 = 4.18 s.
        var fall = OneShot("HallFalls", 4.2f);
        foreach (var (at, x, y, size) in ((float, float, float, float)[])[(0.05f, -0.5f, 0.2f, 1.2f), (0.35f, 0.55f, 0.5f, 1.4f), (0.6f, -0.25f, 0.75f, 1.5f), (0.8f, 0.3f, 0.1f, 1.8f), (RoofFalls, 0, 0.3f, 2.4f)]) fall.Air("Blast", size, at, x: x, y: y);
        foreach (var (at, x, y, size) in ((float, float, float, float)[])[(0, -0.5f, 0, 1.6f), (0.14f, 0.5f, 0.15f, 1.6f), (0.2f, 0, 0.45f, 1.3f)])
        {
            var cloud = fall.Air("Collapse", size, RoofFalls + at, x: x, y: y);
            // The same clip is mirrored on the right; the middle cloud, with x 0, is not.
            cloud.Figure.FlipX = x > 0;
        }
        fall.Flash(2.6f, RoofFalls, 0.5f, "#FFE7B0");
        // Dust shows from 1.08 to 2.48 s and begins to fade at 1.38. It is moved off Ground's
        // shadow layer.
        var dust = fall.Ground("Glow", 2.2f, RoofFalls + 0.1f, 1.4f);
        (dust.FadeIn, dust.FadeOut, dust.From, dust.Color, dust.Figure.SortingLayer) = (0.1f, 1.1f, 0.6f, Color.Hex("#E9D6B0").Faded(0.95f), SortingLayer.Effects);
        fall.Ground("Scorch", 1.6f, RoofFalls, 3.2f).FadeOut = 0.6f;
        foreach (var (x, size) in ((float, float)[])[(-0.35f, 1.8f), (0.45f, 2.1f)])
        {
            // The smoke starts at 1.48 s and is gone by 4.08, within the lifetime.
            var smoke = fall.Air("Smoke", size, RoofFalls + 0.5f, 2.6f, x, 0.4f);
            (smoke.FadeIn, smoke.FadeOut) = (0.4f, 0.8f);
        }
        // Burst times repeat the blasts' delays above, so the two lists must be changed together.
        fall.Sparks(new(Sprites("Ember"))
        {
            Duration = 1.6f, Bursts = [(0.05f, 14), (0.35f, 14), (0.6f, 16), (0.8f, 18), (RoofFalls, 40)], Life = (0.7f, 1.6f), Speed = (1, 4), Drag = 1.5f, Gravity = new(0, -2), Size = (0.05f, 0.12f), Spread = 200, SizeOverLife = [1, 1, 0],
        });
        return fall;
    }
}

/// The border of a hall's land, with a flag at each end.
[Template("Prefabs/FX/CastleLine")]
internal static class CastleLineTemplate
{
    private static SceneObject Build()
    {
        var line = Lasting("CastleLine");
        var view = line.Add<CastleLineViewController>();
        // The renderers are created empty here; the controller gives them sprite, place and order
        // in InitializeView, so every slot must be filled before that.
        for (var end = 0; end < view._spriteFlag.Length; end++) view._spriteFlag[end] = line.With(new("Flag") { Layer = line.Layer }).Add<SpriteRenderer>();
        return line;
    }
}
