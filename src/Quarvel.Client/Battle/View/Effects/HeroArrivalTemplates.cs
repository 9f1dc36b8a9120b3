/*
 * Builds the effect shown when a hero enters, one method for each kind of entrance. Build matches
 * the short entrance name, without the HeroDeploy prefix, and returns null for a name it doesn't
 * know. Each method opens a one-shot object with a total time, then hangs ground pictures, air
 * pictures and sparks on it, with delays that set their order. The parts with a set time end
 * within that total, so lengthening one may mean lengthening the whole.
 */
using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

/// Each hero has an entrance of his own.
[Template("Prefabs/FX/HeroDeploy*")]
internal static class HeroArrivalTemplates
{
    private const float BurnRadius = 0.8f, BurnSeconds = 3, BellRadius = 0.9f, TeaRadius = 1;

    private static SceneObject? Build(string entrance) => entrance switch
    {
        "Castle" => OntoTheHall(),
        "WithThunder" => Thunder(),
        "Gumiho" => Foxes(),
        "Monk" => Tea(),
        "Dragon" => Fire(),
        "WithLight" => Light(),
        _ => null,
    };

    private static SceneObject OntoTheHall()
    {
        var effect = OneShot("HeroOnHall", 1.2f);
        effect.Air("Dust", 1.7f, y: 0.55f);
        effect.Air("Confetti", 1.6f, y: 0.5f);
        return effect;
    }

    /// Brona's bell calls the lightning; it strikes when the rules do, a moment after she has come.
    private static SceneObject Thunder()
    {
        // Two bolts 0.18 seconds apart, the second smaller, shifted and mirrored so that it
        // doesn't look like a repeat. The waves follow at 0.1 and 0.32, the later one at 60%
        // opacity.
        var effect = OneShot("Thunder", 1.5f);
        effect.Flash(BellRadius * 1.5f, 0, 0.4f, layer: SortingLayer.Shadows);
        effect.Air("Lightning", 1.1f);
        effect.Air("Lightning", 0.8f, 0.18f, x: 0.12f).Figure.FlipX = true;
        effect.Ground("Bell Wave", BellRadius, 0.1f);
        effect.Ground("Bell Wave", BellRadius, 0.32f).Color = Color.White.Faded(0.6f);
        effect.Air("Great Hit", 1.5f, 0.1f, y: 0.15f);
        return effect;
    }

    private static SceneObject Foxes()
    {
        var effect = OneShot("FoxLight", 1.5f);
        var circle = effect.Ground("Summoning Circle", 0.55f, 0, 1.2f);
        (circle.From, circle.FadeIn, circle.FadeOut) = (0.2f, 0.1f, 0.4f);
        effect.Air("Fox Light", 1);
        effect.Sparks(new(Sprites("Fox Fire"))
        {
            Duration = 0.5f, Bursts = [(0.1f, 9)], Life = (0.5f, 0.9f), Speed = (0.7f, 1.5f), Drag = 1.6f, Size = (0.12f, 0.2f), Direction = 90, Spread = 220, Spin = (-200, 200), SizeOverLife = [1, 1, 0],
        });
        return effect;
    }

    private static SceneObject Tea()
    {
        var effect = OneShot("TeaSteam", 1.5f);
        // Grows from small to TeaRadius in 0.35 seconds and is gone at 1.3, shortly after the
        // healing picture, which ends at 0.15 + 1.1 = 1.25.
        var circle = effect.Ground("Healing Circle", TeaRadius, 0, 1.3f);
        (circle.From, circle.GrowSeconds, circle.FadeOut) = (0.15f, 0.35f, 0.5f);
        effect.Air("Tea", 1.8f, 0.1f);
        effect.Air("Healing", 1.5f, 0.15f, 1.1f).FadeOut = 0.3f;
        return effect;
    }

    /// The ground burns for as long as it hurts, with a new wave at every hit.
    private static SceneObject Fire()
    {
        // The extra 0.8 leaves room for the soot, which outlasts the flames: it starts at 0.1 and
        // ends at 3.7 of 3.8 seconds.
        var effect = OneShot("BurningGround", BurnSeconds + 0.8f);
        var soot = effect.Ground("Scorch", BurnRadius * 1.05f, 0.1f, BurnSeconds + 0.6f);
        (soot.FadeIn, soot.FadeOut) = (0.3f, 0.6f);
        var embers = effect.Ground("Candle Circle", BurnRadius, 0.05f, BurnSeconds);
        (embers.From, embers.FadeOut) = (0.2f, 0.3f);
        // With BurnSeconds at 3 the waves start at 0.3, 1.3 and 2.3.
        for (var wave = 0; wave < BurnSeconds; wave++) effect.Air("Flames", 2, wave + 0.3f);
        const int fires = 7;
        for (var i = 0; i < fires; i++)
        {
            // Seven fires evenly round an ellipse at 80% of the burn radius, y being scaled for
            // the tilted ground. The quarter step turns the ring, so the first stands about 13
            // degrees off the vertical. The remainders by 3 and 4 vary size (0.75, 0.87, 0.99) and
            // delay (0.2 to 0.35), so that they don't flare up in step.
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + 0.25f) / fires);
            var fire = effect.Air("Fire", 0.75f + i % 3 * 0.12f, 0.2f + i % 4 * 0.05f, BurnSeconds - 0.3f, sin * BurnRadius * 0.8f, cos * BurnRadius * 0.8f * BattleConfigs.Cir2EllipseScaleValue);
            (fire.From, fire.FadeOut, fire.Figure.SortingLayer) = (0.2f, 0.3f, SortingLayer.Default);
            fire.Owner.Add<SmartSortingLayer>();
        }
        return effect;
    }

    private static SceneObject Light()
    {
        var effect = OneShot("LampLight", 1.5f);
        var halo = effect.Ground("Halo", 0.75f, 0.05f, 1.1f);
        (halo.From, halo.FadeOut) = (0.2f, 0.5f);
        effect.Air("Lamp Light", 1.15f);
        // All 16 embers leave at 0.15 and live at most 1 second, so the last is gone at 1.15;
        // gravity bends them down again.
        effect.Sparks(new(Sprites("Ember"))
        {
            Duration = 0.5f, Bursts = [(0.15f, 16)], Life = (0.5f, 1), Speed = (0.8f, 2.1f), Drag = 2, Gravity = new(0, -1.2f), Size = (0.05f, 0.1f), Direction = 90, Spread = 160, SizeOverLife = [1, 1, 0],
        });
        return effect;
    }
}
