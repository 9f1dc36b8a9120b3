/*
 * Builds the scene objects for the effects that cards show in battle, one static class for each
 * effect. A class is found by the path in its Template attribute, which is what a block's
 * objectPath names, so the path has to stay the same even where it differs from the class name.
 * Each Build makes a root with OneShot, which takes a number of seconds, or with Lasting, which
 * takes none, hangs pieces on it and returns it. BeamParts makes the lines that the two beams
 * share. The classes keep no state between calls.
 */
using static Quarvel.Client.EffectParts;

namespace Quarvel.Client;

/// <summary>The jack is out of its box.</summary>
[Template("Prefabs/FX/Explode_1015")]
internal static class JackSpringsTemplate
{
    private static SceneObject Build()
    {
        // Lasting is given no seconds, so nothing in this method says when the toy's remains go;
        // that is up to whoever spawned them.
        var burst = Lasting("JackSprings");
        burst.Air("Springs", 1.5f);
        // Comes 0.08 seconds after the springs and the dust, so that the confetti seems thrown out
        // by them.
        burst.Air("Confetti", 0.9f, 0.08f);
        burst.Air("Dust", 1.4f);
        return burst;
    }
}

[Template("Prefabs/FX/NutcrackerBreaks")]
internal static class NutcrackerBreaksTemplate
{
    private static SceneObject Build()
    {
        // The root's one second is the time for all three pieces; a piece that is given a longer
        // time needs a longer root too.
        var burst = OneShot("NutcrackerBreaks", 1);
        burst.Air("Splinters", 1.9f, y: 0.15f);
        burst.Air("Great Hit", 1.2f, y: 0.25f);
        burst.Air("Dust", 1.5f);
        return burst;
    }
}

[Template("Prefabs/FX/DollOpens")]
internal static class DollOpensTemplate
{
    private static SceneObject Build()
    {
        var burst = OneShot("DollOpens", 1);
        burst.Air("Doll Halves", 1.2f);
        burst.Air("Spark", 1.6f, y: 0.2f);
        burst.Air("Dust", 1.2f);
        return burst;
    }
}

[Template("Prefabs/FX/HammerBlow")]
internal static class HammerBlowTemplate
{
    private static SceneObject Build()
    {
        var blow = OneShot("HammerBlow", 1.4f);
        // The cracks get the same 1.4 seconds as the root. With a FadeOut of 0.6 they stay at full
        // strength until about 0.8, so change both times together.
        var cracks = blow.Ground("Cracks", 0.34f, 0, 1.4f);
        (cracks.FadeIn, cracks.FadeOut, cracks.Color) = (0.04f, 0.6f, Color.White.Faded(0.6f));
        // A single burst of nine embers at the start, without Loops. The longest Life is 0.5
        // seconds, so the embers are gone long before the cracks. SizeOverLife ends at 0, which
        // lets them shrink away instead of vanishing at full size.
        blow.Sparks(new(Sprites("Ember")) { Duration = 0.1f, Bursts = [(0, 9)], Life = (0.25f, 0.5f), Speed = (1, 2.2f), Drag = 1.5f, Gravity = new(0, -4), Size = (0.05f, 0.09f), Spread = 150, SizeOverLife = [1, 0.7f, 0] });
        return blow;
    }
}

[Template("Prefabs/FX/HedgeRustles")]
internal static class HedgeRustlesTemplate
{
    private static SceneObject Build()
    {
        var leaves = OneShot("HedgeRustles", 0.8f);
        leaves.Air("Leaves", 1.3f, y: 0.05f);
        return leaves;
    }
}

/// <summary>The tailor's coat doesn't fit the wolf.</summary>
[Template("Prefabs/FX/HumanToWolf")]
internal static class WolfComesTemplate
{
    private static SceneObject Build()
    {
        var change = Lasting("WolfComes");
        change.Air("Wool", 1.5f, y: 0.05f);
        // Air returns the piece it has added, so the tint falls on the swirl alone and the wool
        // keeps its own colours.
        change.Air("Swirl", 1.1f, y: 0.25f).Color = Color.Hex("#FFD3A0");
        return change;
    }
}

[Template("Prefabs/FX/WolfToHuman")]
internal static class TailorReturnsTemplate
{
    private static SceneObject Build()
    {
        var change = Lasting("TailorReturns");
        change.Air("Wool", 1.1f, y: 0.05f);
        return change;
    }
}

/// <summary>What is left of the pumpkin lad, until it grows again.</summary>
[Template("Prefabs/FX/1032_Die")]
internal static class FallenPumpkinTemplate
{
    private static SceneObject Build()
    {
        var pumpkin = Lasting("FallenPumpkin");
        // The body is a child with its own scale, so the root stays unscaled. The child is given
        // the root's Layer by hand, as are the other children made with With here.
        var body = pumpkin.With(new("Body") { Layer = pumpkin.Layer }).Add<BaseAnimationServiceV2>();
        body.Transform.LocalScale = new(FigureScale);
        // Reading Figure is what creates the renderer, through GetOrAdd in BaseAnimationServiceV2,
        // so the layer can be set at once. No look is put on here: that takes a later Dress or
        // SetSkin.
        body.Figure.SortingLayer = SortingLayer.Default;
        // The controller works on this very body. Hand it over before the root is returned, as
        // nothing else in this method connects the two.
        pumpkin.Add<Troop1032DieFxController>()._animationService = body;
        return pumpkin;
    }
}

[Template("Prefabs/FX/2032_Revival")]
internal static class SproutRisesTemplate
{
    private static SceneObject Build()
    {
        var rise = OneShot("SproutRises", 0.8f);
        rise.Air("Leaves", 1.1f);
        rise.Air("Dust", 1.1f);
        return rise;
    }
}

/// <summary>One of the team somersaults off the field.</summary>
[Template("Prefabs/FX/AcrobatLeaves")]
internal static class AcrobatLeavesTemplate
{
    private static SceneObject Build()
    {
        var leap = OneShot("AcrobatLeaves", 0.9f);
        leap.Air("Farewell", 0.9f);
        leap.Air("Confetti", 0.5f);
        return leap;
    }
}

/// <summary>Soot in the air shows which way the sweep went.</summary>
[Template("Prefabs/FX/1046_trail")]
internal static class SootTrailTemplate
{
    private static SceneObject Build()
    {
        var soot = Lasting("SootTrail");
        // At a rate of 40 and a life of 0.4 to 0.9 seconds, about 16 to 36 puffs hang in the air
        // at once. InWorld leaves them where they came out while the root moves on, which is what
        // draws the trail; without it the soot would travel along with him.
        var smoke = soot.Sparks(new(Sprites("Glow"))
        {
            Loops = true, Rate = 40, Life = (0.4f, 0.9f), Speed = (0.05f, 0.2f), Gravity = new(0, 0.5f), Size = (0.2f, 0.4f), Shape = ParticleShape.Disc, Radius = new(0.08f, 0.08f), InWorld = true, SizeOverLife = [0.5f, 1, 0.8f],
        }, SortingLayer.Air);
        smoke.StartColor = Color.Hex("#4A4152").Faded(0.75f);
        return soot;
    }
}

[Template("Prefabs/FX/1046_teleport_fx")]
internal static class SootSwirlTemplate
{
    private static SceneObject Build()
    {
        var swirl = OneShot("SootSwirl", 0.7f);
        swirl.Air("Sooty Swirl", 0.9f, y: 0.2f);
        return swirl;
    }
}

/// <summary>He lands, and everybody around has to cough.</summary>
[Template("Prefabs/HixFx/HitFx_1046")]
internal static class SootCloudTemplate
{
    /// <summary>
    /// Sizes only the ring on the ground. The puffs and the scorch have numbers of their own and
    /// don't grow with it.
    /// </summary>
    private const float Radius = 0.8f;

    private static SceneObject Build()
    {
        var cloud = OneShot("SootCloud", 1.2f);
        // Lasts 0.4 seconds of the cloud's 1.2, and 0.3 of those go into fading, so the range is
        // seen only for a moment.
        var ring = cloud.Ground("Range", Radius, 0, 0.4f);
        (ring.From, ring.FadeOut, ring.Color) = (0.3f, 0.3f, Color.Hex("#6B6076"));
        cloud.Air("Sooty Puff", 2.6f);
        // Four smaller puffs around the big one, 0.08 seconds after it, so the cloud seems to
        // spread. They are placed unevenly by hand, up to 0.45 to either side.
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
        // A trail shows only behind something that moves, and nothing here moves the flame:
        // whoever spawns it must carry it to its goal within the root's 0.3 seconds. Each bit of
        // the trail lives 0.18 seconds and fades to nothing at its end.
        var trail = flame.With(new("Trail") { Layer = flame.Layer }).Add<TrailRenderer>();
        (trail.StartWidth, trail.Life, trail.SortingLayer) = (0.12f, 0.18f, SortingLayer.Air);
        (trail.StartColor, trail.EndColor) = (Color.Hex("#FFB12E").Faded(0.8f), Color.Hex("#FF6A1F").Faded(0));
        return flame;
    }
}

/// <summary>As wide as her blow reaches.</summary>
[Template("Prefabs/FX/WeaverWhirls")]
internal static class WeaverWhirlsTemplate
{
    private const float Radius = 0.72f;

    private static SceneObject Build()
    {
        var whirl = OneShot("WeaverWhirls", 0.6f);
        // The picture is asked for at 0.72 * 1.6 = 1.152, not at the radius itself. Change Radius
        // when the blow's reach changes, and the factor only when the picture does.
        var threads = whirl.Ground("Swirl", Radius * 1.6f);
        (threads.Figure.SortingLayer, threads.Color) = (SortingLayer.Shadows, Color.Hex("#FFB3D1"));
        return whirl;
    }
}

/// <summary>At the end of the glassblower's pipe.</summary>
[Template("Prefabs/FX/GrowingGlass")]
internal static class GrowingGlassTemplate
{
    private static SceneObject Build()
    {
        var ball = Lasting("GrowingGlass");
        // Glow and ball are both put on the Default layer, the one that FallenPumpkinTemplate uses
        // for its figure. Each piece has its own Figure, so each has to be set.
        var glow = ball.Air("Glow", 0.36f);
        (glow.Color, glow.Figure.SortingLayer) = (Color.Hex("#FFB12E").Faded(0.5f), SortingLayer.Default);
        // No size is given, so Air's own default holds.
        ball.Air("Glass Ball").Figure.SortingLayer = SortingLayer.Default;
        return ball;
    }
}

[Template("Prefabs/FX/LightGathers")]
internal static class LightGathersTemplate
{
    private static SceneObject Build()
    {
        var light = OneShot("LightGathers", 0.5f);
        // Grows for 0.4 of its 0.45 seconds. InQuad starts slowly: after 0.2 seconds only a
        // quarter of the growth is done, and the rest comes in a rush. The fade of 0.08 begins at
        // about 0.37, just before the glow is full.
        var glow = light.Air("Glow", 0.6f, 0, 0.45f);
        (glow.From, glow.GrowSeconds, glow.Growth, glow.FadeOut, glow.Color) = (0.1f, 0.4f, Ease.InQuad, 0.08f, Color.Hex("#FFF3B0"));
        return light;
    }
}

[Template("Prefabs/FX/GrinderRay")]
internal static class GrinderRayTemplate
{
    private static SceneObject Build()
    {
        var ray = Lasting("GrinderRay");
        // Three lines, one over another, make one ray: the narrower the line, the paler its colour
        // and the higher its opacity, from a wide amber shimmer to a thin white core. Only width
        // and colour are set here; the ends are left to the controller, which holds the lines.
        ray.Add<LazerParticleController>().lines = [BeamParts.Line(ray, 0.3f, "#FFC23E", 0.45f), BeamParts.Line(ray, 0.15f, "#FFE98A", 0.85f), BeamParts.Line(ray, 0.06f, "#FFFFFF", 1)];
        return ray;
    }
}

[Template("Prefabs/FX/RayBurns")]
internal static class RayBurnsTemplate
{
    private static SceneObject Build()
    {
        var burn = OneShot("RayBurns", 0.6f);
        burn.Air("Spark", 1.4f);
        // Starts at 0.05 and lasts 0.5 seconds, so it is over at 0.55, just within the root's 0.6.
        burn.Air("Smoke", 0.35f, 0.05f, 0.5f).FadeOut = 0.3f;
        return burn;
    }
}

[Template("Prefabs/FX/LighthouseBeam")]
internal static class LighthouseBeamTemplate
{
    private static SceneObject Build()
    {
        var beam = Lasting("LighthouseBeam");
        var controller = beam.Add<LazerController>();
        (controller.glow, controller.core) = (BeamParts.Line(beam, 0.2f, "#FFF3C2", 0.5f), BeamParts.Line(beam, 0.07f, "#FFFFFF", 1));
        // Lamp and burn are objects of their own, not pieces of the root, so that the controller
        // can handle each end of the beam apart from the other.
        controller.originSpark = beam.With(new("Lamp") { Layer = beam.Layer });
        controller.originSpark.Air("Glow", 0.6f).Color = Color.Hex("#FFF3C2");
        controller.targetSpark = beam.With(new("Burn") { Layer = beam.Layer });
        controller.targetSpark.Air("Glow", 0.5f).Color = Color.Hex("#FFB12E");
        // With Rate 30 and a life of 0.2 to 0.4 seconds, some 6 to 12 embers are in the air.
        // InWorld lets them fall where they were struck, even when the burn moves on with the
        // beam.
        controller.targetSpark.Sparks(new(Sprites("Ember")) { Loops = true, Rate = 30, Life = (0.2f, 0.4f), Speed = (0.6f, 1.6f), Gravity = new(0, -2), Size = (0.04f, 0.08f), Spread = 200, InWorld = true, SizeOverLife = [1, 0] });
        return beam;
    }
}

/// <summary>The mice are out of the mill.</summary>
[Template("Prefabs/FX/DeployFX_1018")]
internal static class MillOpensTemplate
{
    private static SceneObject Build()
    {
        var puff = OneShot("MillOpens", 0.7f);
        puff.Air("Flour", 0.9f);
        return puff;
    }
}

[Template("Prefabs/FX/DeployFX_1019")]
internal static class HenHouseOpensTemplate
{
    private static SceneObject Build()
    {
        var feathers = OneShot("HenHouseOpens", 0.9f);
        feathers.Air("Feathers", 1.1f);
        return feathers;
    }
}

/// <summary>Looks to the right; whoever casts it turns it.</summary>
[Template("Prefabs/FX/FireFX_1005")]
internal static class KettleSpitsTemplate
{
    private static SceneObject Build()
    {
        var steam = Lasting("KettleSpits");
        steam.Air("Steam Jet", 0.9f);
        return steam;
    }
}

[Template("Prefabs/FX/OrganNote")]
internal static class OrganNoteTemplate
{
    private static SceneObject Build()
    {
        var note = OneShot("OrganNote", 0.9f);
        foreach (var x in (float[])[-0.12f, 0.02f, 0.16f])
        {
            // The delay grows with the distance from the middle: 0.06 seconds for -0.12, 0.01 for
            // 0.02 and 0.08 for 0.16. So the middle pipe blows first and the right one last.
            var steam = note.Air("Steam Jet", 0.55f, MathF.Abs(x) * 0.5f, x: x, y: -0.1f);
            // The jet's picture looks to the right, as in KettleSpitsTemplate; a quarter turn
            // stands it upright.
            steam.Transform.LocalAngles = new(0, 0, 90);
        }
        return note;
    }
}

/// <summary>The sound that pushes.</summary>
[Template("Prefabs/FX/OrganWave")]
internal static class OrganWaveTemplate
{
    private const float Radius = 0.5f;

    private static SceneObject Build()
    {
        var wave = OneShot("OrganWave", 0.8f);
        // The same ring twice: the second follows 0.12 seconds later at 0.6 opacity, like an echo.
        foreach (var (delay, opacity) in ((float, float)[])[(0, 1), (0.12f, 0.6f)])
        {
            var ring = wave.Ground("Bell Wave", Radius, delay);
            (ring.Color, ring.Figure.SortingLayer) = (Color.White.Faded(opacity), SortingLayer.Effects);
        }
        wave.Air("Flour", 0.9f);
        return wave;
    }
}

/// <summary>The organ's boiler goes with a chord.</summary>
[Template("Prefabs/FX/LastNote")]
internal static class LastNoteTemplate
{
    private const float Radius = 0.6f;

    private static SceneObject Build()
    {
        var chord = OneShot("LastNote", 1.3f);
        // Each ring is wider, later and paler than the last: 0.6 at once in full white, 0.75 after
        // 0.12 seconds at 0.75 opacity, 0.9 after 0.24 at 0.5. A fifth ring would have an opacity
        // of 0.
        for (var ring = 0; ring < 3; ring++) chord.Ground("Bell Wave", Radius * (1 + ring * 0.25f), ring * 0.12f).Color = Color.White.Faded(1 - ring * 0.25f);
        chord.Air("Blast", 1.2f, y: 0.1f).Color = Color.Hex("#E8F2FF");
        chord.Air("Splinters", 1.6f, 0.05f, y: 0.2f);
        return chord;
    }
}

/// <summary>
/// Shared by GrinderRayTemplate and LighthouseBeamTemplate, so a change here alters both beams.
/// </summary>
internal static class BeamParts
{
    /// <summary>
    /// Every call hangs a new child on the beam, so several lines can lie side by side. Both ends
    /// get the same width and colour, which keeps the beam even along its length.
    /// </summary>
    public static LineRenderer Line(SceneObject beam, float width, string color, float opacity)
    {
        var line = beam.With(new("Line") { Layer = beam.Layer }).Add<LineRenderer>();
        (line.SortingLayer, line.StartWidth, line.EndWidth) = (SortingLayer.Effects, width, width);
        line.StartColor = line.EndColor = Color.Hex(color).Faded(opacity);
        return line;
    }
}
