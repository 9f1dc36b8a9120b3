using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

/// The jack is out of its box.
[Template("Prefabs/FX/Explode_1015")]
internal static class JackSpringsTemplate
{
    private static SceneObject Build()
    {
        var burst = Lasting("JackSprings");
        burst.Air("Springs", 1.5f);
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
        var cracks = blow.Ground("Cracks", 0.34f, 0, 1.4f);
        (cracks.FadeIn, cracks.FadeOut, cracks.Color) = (0.04f, 0.6f, Color.White.Faded(0.6f));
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

/// The tailor's coat doesn't fit the wolf.
[Template("Prefabs/FX/HumanToWolf")]
internal static class WolfComesTemplate
{
    private static SceneObject Build()
    {
        var change = Lasting("WolfComes");
        change.Air("Wool", 1.5f, y: 0.05f);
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

/// What is left of the pumpkin lad, until it grows again.
[Template("Prefabs/FX/1032_Die")]
internal static class FallenPumpkinTemplate
{
    private static SceneObject Build()
    {
        var pumpkin = Lasting("FallenPumpkin");
        var body = pumpkin.With(new("Body") { Layer = pumpkin.Layer }).Add<BaseAnimationServiceV2>();
        body.Figure.SortingLayer = SortingLayer.Default;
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

/// One of the team somersaults off the field.
[Template("Prefabs/FX/AcrobatLeaves")]
internal static class AcrobatLeavesTemplate
{
    private static SceneObject Build()
    {
        var leap = OneShot("AcrobatLeaves", 0.9f);
        leap.Air("Flour", 0.9f);
        leap.Air("Confetti", 0.5f);
        return leap;
    }
}

/// Soot in the air shows which way the sweep went.
[Template("Prefabs/FX/1046_trail")]
internal static class SootTrailTemplate
{
    private static SceneObject Build()
    {
        var soot = Lasting("SootTrail");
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
        var threads = whirl.Ground("Swirl", Radius * 1.6f);
        (threads.Figure.SortingLayer, threads.Color) = (SortingLayer.Shadows, Color.Hex("#FFB3D1"));
        return whirl;
    }
}
