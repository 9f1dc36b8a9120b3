/*
 * Builds effects for fighters who strike at close range, and for what they leave behind. Blows,
 * clouds and whirls are one-shots that end by themselves; the fallen pumpkin and the soot trail
 * are lasting and must be taken back. The pumpkin is the only one here with a controller, which
 * works through the animation service of a child object.
 */
using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

[Template("Prefabs/FX/HammerBlow")]
internal static class HammerBlowTemplate
{
    private static SceneObject Build()
    {
        var blow = OneShot("HammerBlow", 1.4f);
        // Lasts as long as the whole effect: there at full strength after 0.04 seconds, fading
        // from 0.8 to 1.4.
        var cracks = blow.Ground("Cracks", 0.34f, 0, 1.4f);
        (cracks.FadeIn, cracks.FadeOut, cracks.Color) = (0.04f, 0.6f, Color.White.Faded(0.6f));
        blow.Sparks(new(Sprites("Ember")) { Duration = 0.1f, Bursts = [(0, 9)], Life = (0.25f, 0.5f), Speed = (1, 2.2f), Drag = 1.5f, Gravity = new(0, -4), Size = (0.05f, 0.09f), Spread = 150, SizeOverLife = [1, 0.7f, 0] });
        return blow;
    }
}

/// What is left of the pumpkin lad, until it grows again.
[Template("Prefabs/FX/1032_Die")]
internal static class FallenPumpkinTemplate
{
    private static SceneObject Build()
    {
        var pumpkin = Lasting("FallenPumpkin");
        // The child takes over its parent's Layer, so that both are drawn by the same camera. No
        // clip is chosen here.
        var body = pumpkin.With(new("Body") { Layer = pumpkin.Layer }).Add<BaseAnimationServiceV2>();
        body.Figure.SortingLayer = SortingLayer.Default;
        pumpkin.Add<Troop1032DieFxController>()._animationService = body;
        return pumpkin;
    }
}

/// Soot in the air shows which way the sweep went.
[Template("Prefabs/FX/1046_trail")]
internal static class SootTrailTemplate
{
    private static SceneObject Build()
    {
        var soot = Lasting("SootTrail");
        // InWorld leaves each puff where it came out while the emitter moves on, which is what
        // draws the path. At 40 a second and 0.4 to 0.9 seconds of life, 16 to 36 hang in the air.
        var smoke = soot.Sparks(new(Sprites("Glow"))
        {
            Loops = true, Rate = 40, Life = (0.4f, 0.9f), Speed = (0.05f, 0.2f), Gravity = new(0, 0.5f), Size = (0.2f, 0.4f), Shape = ParticleShape.Disc, Radius = new(0.08f, 0.08f), InWorld = true, SizeOverLife = [0.5f, 1, 0.8f],
        }, SortingLayer.Air);
        smoke.StartColor = Color.Hex("#4A4152").Faded(0.75f);
        return soot;
    }
}

/// He lands, and everybody around has to cough.
[Template("Prefabs/HixFx/HitFx_1046")]
internal static class SootCloudTemplate
{
    private const float Radius = 0.8f;

    private static SceneObject Build()
    {
        var cloud = OneShot("SootCloud", 1.2f);
        var ring = cloud.Ground("Range", Radius, 0, 0.4f);
        (ring.From, ring.FadeOut, ring.Color) = (0.3f, 0.3f, Color.Hex("#6B6076"));
        cloud.Air("Sooty Puff", 2.6f);
        // Four smaller puffs round the big one, 0.08 seconds later, so the cloud seems to spread.
        // x and y are named because the next place in the call is the duration.
        foreach (var (x, y) in ((float, float)[])[(-0.45f, 0.1f), (0.45f, 0.05f), (0, -0.3f), (0.1f, 0.35f)]) cloud.Air("Sooty Puff", 1.3f, 0.08f, x: x, y: y);
        cloud.Ground("Scorch", 0.5f, 0, 1.2f).FadeOut = 0.6f;
        return cloud;
    }
}

[Template("Prefabs/FX/StolenFlame")]
internal static class StolenFlameTemplate
{
    private static SceneObject Build()
    {
        var flame = OneShot("StolenFlame", 0.3f);
        flame.Air("Fire", 0.5f);
        // The trail turns from yellow to orange and to alpha 0 at its end, so it has no hard edge.
        flame.Trail(Color.Hex("#FFB12E").Faded(0.8f), 0.12f, 0.18f).EndColor = Color.Hex("#FF6A1F").Faded(0);
        return flame;
    }
}

/// As wide as her blow reaches.
[Template("Prefabs/FX/WeaverWhirls")]
internal static class WeaverWhirlsTemplate
{
    private const float Radius = 0.72f;

    private static SceneObject Build()
    {
        var whirl = OneShot("WeaverWhirls", 0.6f);
        // Drawn at 0.72 * 1.6, about 1.15; change Radius, not the product, when the reach of the
        // blow changes.
        var threads = whirl.Ground("Swirl", Radius * 1.6f);
        (threads.Figure.SortingLayer, threads.Color) = (SortingLayer.Shadows, Color.Hex("#FFB3D1"));
        return whirl;
    }
}
