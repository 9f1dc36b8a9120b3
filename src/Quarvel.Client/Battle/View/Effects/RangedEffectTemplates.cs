/*
 * Builds the lights of those who fight from afar: a glowing ball of glass, a gathering light and a
 * ray. Only the gathering light ends by itself; the other two last until they are taken back.
 */
using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

/// At the end of the glassblower's pipe.
[Template("Prefabs/FX/GrowingGlass")]
internal static class GrowingGlassTemplate
{
    private static SceneObject Build()
    {
        var ball = Lasting("GrowingGlass");
        var glow = ball.Air("Glow", 0.36f);
        (glow.Color, glow.Figure.SortingLayer) = (Color.Hex("#FFB12E").Faded(0.5f), SortingLayer.Default);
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
        // InQuad starts slowly and ends fast, as if the light were drawn in. The fade begins at
        // 0.37, just before full size at 0.4.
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
        // Three beams over one another, each narrower and more opaque than the last, give a white
        // core with a golden rim.
        ray.Add<LazerParticleController>().lines = [ray.Beam(0.3f, "#FFC23E", 0.45f), ray.Beam(0.15f, "#FFE98A", 0.85f), ray.Beam(0.06f, "#FFFFFF", 1)];
        return ray;
    }
}
