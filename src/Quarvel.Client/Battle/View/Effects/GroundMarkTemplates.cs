using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

/// What a strike leaves on the ground for a while.
[Template("Prefabs/FX/BurnMarkType*")]
internal static class BurnMarkTemplate
{
    private static SceneObject Build(string type)
    {
        var mark = OneShot("BurnMark", 5);
        var soot = mark.Ground(type == "0" ? "Cracks" : "Scorch", 0.7f, 0, 5);
        (soot.FadeIn, soot.FadeOut) = (0.08f, 1.5f);
        return mark;
    }
}

/// How far a blast reached: it is scaled to its radius by whoever casts it.
[Template("Prefabs/FX/aoeIndicator")]
internal static class AreaTemplate
{
    private static SceneObject Build()
    {
        var area = OneShot("Area", 0.5f);
        var ring = area.Ground("Range", 1, 0, 0.45f);
        (ring.From, ring.GrowSeconds, ring.Growth, ring.FadeOut, ring.Color) = (0.5f, 0.15f, Ease.OutQuad, 0.3f, Color.Hex("#FFD88A"));
        return area;
    }
}
