/*
 * Builds the bell's shadow and landing, Silk's flying blade, the tea aura and the brazier's fire.
 * The shadow and the landing are separate effects, so the caller has to time the second to the end
 * of the first one's growth. The blade and the aura last until they are taken back; the others end
 * by themselves. Constants such as Falls and Stillness tie several parts to one moment and should
 * be changed there.
 */
using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

/// Something large comes down here.
[Template("Prefabs/FX/BellShadow")]
internal static class BellShadowTemplate
{
    private const float Falls = 0.4f;

    private static SceneObject Build()
    {
        var effect = OneShot("BellShadow", 1);
        // Grows and darkens over the same 0.4 seconds, slowly and then fast like something
        // falling. It then holds until 0.8 and fades by 1.
        var shadow = effect.Ground("Shadow", 1.5f, 0, 1);
        (shadow.From, shadow.GrowSeconds, shadow.Growth, shadow.FadeIn, shadow.FadeOut) = (0.25f, Falls, Ease.InQuad, Falls, 0.2f);
        return effect;
    }
}

/// The great bell on the ground: what it rings is felt all around.
[Template("Prefabs/FX/BellLands")]
internal static class BellLandsTemplate
{
    private const float Radius = 0.9f, Stillness = 0.1f;

    private static SceneObject Build()
    {
        var effect = OneShot("BellLands", 1.7f);
        // Full for the 0.1 seconds of Stillness, then fades in 0.12 while the waves, dust and
        // sparks set out.
        var blink = effect.Ground("Glow", Radius * 1.5f, 0, Stillness + 0.12f);
        (blink.FadeOut, blink.Figure.SortingLayer) = (0.12f, SortingLayer.Effects);
        // Each ring is wider, later and fainter than the one before: radius 0.9, 1.215, 1.53,
        // 1.845; delay 0.1, 0.23, 0.36, 0.49; opacity 1, 0.8, 0.6, 0.4. A sixth ring would have
        // opacity 0.
        for (var ring = 0; ring < 4; ring++)
        {
            var wave = effect.Ground("Bell Wave", Radius * (1 + ring * 0.35f), Stillness + ring * 0.13f);
            (wave.Color, wave.Figure.SortingLayer) = (Color.White.Faded(1 - ring * 0.2f), SortingLayer.Air);
        }
        effect.Air("Dust", 4.2f, Stillness);
        effect.Air("Great Hit", 3, Stillness, y: 0.1f);
        effect.Sparks(new(Sprites("Ember")) { Delay = Stillness, Duration = 0.2f, Bursts = [(0, 30)], Life = (0.4f, 0.9f), Speed = (2, 4.5f), Drag = 2, Gravity = new(0, -3), Size = (0.06f, 0.12f), Spread = 170, SizeOverLife = [1, 1, 0] });
        return effect;
    }
}

/// Silk's thrown blade.
[Template("Prefabs/Projectile/Hero3_Skill")]
internal static class FlyingRibbonTemplate
{
    private static SceneObject Build()
    {
        var blade = Lasting("FlyingRibbon");
        var shadow = blade.Ground("Glow", 1.5f);
        shadow.Color = Color.Hex("#8A4FD8").Faded(0.6f);
        var wheel = blade.Air("Ribbons", 2.2f);
        (wheel.Spin, wheel.From) = (-900, 0.3f);
        // From wide and short to narrow and long: the violet is gone after 0.4 seconds, the white
        // streak stays for 0.75, so the tail thins out to a point.
        blade.Trail(Color.Hex("#B088F0").Faded(0.6f), 0.85f, 0.4f);
        blade.Trail(Color.Hex("#FF7FB0").Faded(0.75f), 0.42f, 0.6f);
        blade.Trail(Color.White.Faded(0.8f), 0.12f, 0.75f);
        blade.Sparks(new(Sprites("Star"))
        {
            Loops = true, Rate = 60, Life = (0.5f, 0.9f), Speed = (0.2f, 0.9f), Size = (0.06f, 0.14f), Spread = 360, SizeOverLife = [1, 1, 0],
        });
        return blade;
    }
}

/// Around Odo, wherever he goes.
[Template("Prefabs/FX/TeaAura")]
internal static class TeaAuraTemplate
{
    private static SceneObject Build()
    {
        var aura = Lasting("TeaAura");
        // Half transparent and faded in, as it stays under him the whole time.
        var circle = aura.Ground("Healing Circle", 0.4f);
        (circle.Color, circle.FadeIn) = (Color.White.Faded(0.5f), 0.3f);
        return aura;
    }
}

[Template("Prefabs/FX/BrazierLights")]
internal static class BrazierLightsTemplate
{
    private static SceneObject Build()
    {
        var effect = OneShot("BrazierLights", 1.6f);
        // Ends at 1.4 of 1.6 seconds; the 18 embers, thrown at 0.05, are gone by 1.05 at the
        // latest.
        var circle = effect.Ground("Candle Circle", 0.6f, 0, 1.4f);
        (circle.From, circle.FadeOut) = (0.2f, 0.5f);
        effect.Air("Flames", 1.5f, 0.05f);
        effect.Sparks(new(Sprites("Ember")) { Duration = 0.3f, Bursts = [(0.05f, 18)], Life = (0.5f, 1), Speed = (0.8f, 2), Drag = 1.5f, Gravity = new(0, -1), Size = (0.05f, 0.1f), Spread = 120, SizeOverLife = [1, 1, 0] });
        return effect;
    }
}
