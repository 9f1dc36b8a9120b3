/*
 * Builds effects for heroes on the move or using their powers: arrivals, a cut, an aura and a
 * halo. Those made with OneShot carry their own total time. Those made with Lasting have none and
 * stay until somebody takes them back, so whoever spawns the lamp aura or the halo has to end it.
 */
using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

/// A fox leaps out of the light.
[Template("Prefabs/FX/HeroGumihoSummon")]
internal static class FoxArrivalTemplate
{
    private static SceneObject Build()
    {
        var effect = OneShot("FoxArrival", 0.9f);
        // Ends at 0.8 of the effect's 0.9 seconds, with the last 0.3 spent fading.
        var circle = effect.Ground("Summoning Circle", 0.26f, 0, 0.8f);
        (circle.From, circle.FadeOut) = (0.2f, 0.3f);
        effect.Air("Dust", 0.8f, 0.15f);
        effect.Air("Fox Fire", 1.2f, 0, 0.35f, y: 0.15f).FadeOut = 0.2f;
        return effect;
    }
}

/// The ribbons' cut, for Silk's dash and her skill.
[Template("Prefabs/HixFx/Hero3_Skill_Hit")]
internal static class RibbonHitTemplate
{
    private static SceneObject Build()
    {
        var effect = OneShot("RibbonHit", 0.6f);
        effect.Air("Swirl", 0.8f, y: 0.2f);
        effect.Air("Great Hit", 0.9f, y: 0.2f);
        return effect;
    }
}

/// Under whoever grows stronger by Aurel's light.
[Template("Prefabs/FX/Hero5_fx")]
internal static class LampAuraTemplate
{
    private static SceneObject Build()
    {
        var aura = Lasting("LampAura");
        var glow = aura.Ground("Halo", 0.36f);
        (glow.Color, glow.FadeIn) = (Color.White.Faded(0.8f), 0.3f);
        // Five a second, each living 0.7 to 1.1 seconds, keeps about four or five in view. They
        // swell from nothing and shrink back, so none pops in or out.
        var stars = aura.Sparks(new(Sprites("Ember"))
        {
            Loops = true, Rate = 5, Life = (0.7f, 1.1f), Speed = (0.25f, 0.5f), Size = (0.04f, 0.08f), Shape = ParticleShape.Box, Radius = new(0.2f, 0.06f), Spread = 20, SizeOverLife = [0, 1, 0],
        });
        var effect = aura.Add<Hero5FXController>();
        // The same emitter goes into both lists, as it stands for the particles and for their
        // renderer.
        effect.listParticle.Add(stars);
        effect.listParticleRenderer.Add(stars);
        return aura;
    }
}

/// Silk unwinds out of the air.
[Template("Prefabs/FX/SilkArrives")]
internal static class SilkArrivesTemplate
{
    private static SceneObject Build()
    {
        var effect = OneShot("SilkArrives", 1.2f);
        effect.Air("Swirl", 1.7f, y: 0.3f);
        // Mirrored, smaller, pink and 0.14 seconds late, so that the two swirls read as separate
        // ribbons.
        var second = effect.Air("Swirl", 1.2f, 0.14f, y: 0.35f);
        (second.Figure.FlipX, second.Color) = (true, Color.Hex("#FF9FC4"));
        effect.Air("Ribbons", 1.6f, 0.05f, 0.4f, y: 0.3f).FadeOut = 0.25f;
        effect.Air("Dust", 1.1f, 0.15f);
        return effect;
    }
}

/// Behind Odo's head.
[Template("Prefabs/FX/OdosHalo")]
internal static class OdosHaloTemplate
{
    private static SceneObject Build()
    {
        var halo = Lasting("OdosHalo");
        // Moved to the Default layer, like the fires on the burning ground, instead of the layer
        // Air gives it.
        var light = halo.Air("Halo", 0.75f);
        (light.Spin, light.Figure.SortingLayer, light.Color) = (30, SortingLayer.Default, Color.White.Faded(0.85f));
        return halo;
    }
}
