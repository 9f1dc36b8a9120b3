using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

/// Effects that are a few pictures in the air and nothing else.
[Template("Prefabs/FX/*")]
internal static class SimpleEffects
{
    /// `Delay`: Until it shows.
    /// `Seconds`: For which it shows, fading at the end; 0 for as long as its clip lasts.
    private sealed record Shown(string Clip, float Size = 1, float Delay = 0, float Seconds = 0, float Y = 0, string Color = "#FFFFFF");

    private const float FadeSeconds = 0.25f;

    /// After so many seconds it is over; 0 for those that somebody takes back.
    private static readonly Dictionary<string, (float Seconds, Shown[] Pictures)> Effects = new()
    {
        // What anybody can suffer
        ["DustOnGround"] = (0, [new("Dust")]),
        ["BeStunned"] = (0, [new("Stars")]),
        ["Frozen"] = (0, [new("Ice")]),
        ["Healing"] = (0, [new("Healing")]),
        ["BurnHpEffect"] = (0, [new("Fire", 0.8f)]),
        ["SpeedUpEffect"] = (0, [new("Rolling Dust", 1.2f)]),
        ["HealingFxOnTroop"] = (0.9f, [new("Healing", Seconds: 0.85f)]),

        // Heroes: Brona's blows call a little lightning, Odo throws his tea
        ["SingleLightningHit_0"] = (0.6f, [new("Lightning", 0.42f), new("Spark", 1.3f, 0.03f)]),
        ["TeaThrown"] = (0.6f, [new("Tea", 0.6f)]),

        // Workshops open their doors; the kettle's steam looks to the right, and whoever casts it turns it
        ["DeployFX_1018"] = (0.7f, [new("Flour", 0.9f)]),
        ["DeployFX_1019"] = (0.9f, [new("Feathers", 1.1f)]),
        ["FireFX_1005"] = (0, [new("Steam Jet", 0.9f)]),

        // Who bursts: the jack out of his box, the nutcracker, the doll
        ["Explode_1015"] = (0, [new("Springs", 1.5f), new("Confetti", 0.9f, 0.08f), new("Dust", 1.4f)]),
        ["NutcrackerBreaks"] = (1, [new("Splinters", 1.9f, Y: 0.15f), new("Great Hit", 1.2f, Y: 0.25f), new("Dust", 1.5f)]),
        ["DollOpens"] = (1, [new("Doll Halves", 1.2f), new("Spark", 1.6f, Y: 0.2f), new("Dust", 1.2f)]),

        // Who changes: the thief in his hedge, the tailor whose coat doesn't fit the wolf, the pumpkin's sprout, an acrobat who leaves the team
        ["HedgeRustles"] = (0.8f, [new("Leaves", 1.3f, Y: 0.05f)]),
        ["HumanToWolf"] = (0, [new("Wool", 1.5f, Y: 0.05f), new("Swirl", 1.1f, Y: 0.25f, Color: "#FFD3A0")]),
        ["WolfToHuman"] = (0, [new("Wool", 1.1f, Y: 0.05f)]),
        ["2032_Revival"] = (0.8f, [new("Leaves", 1.1f), new("Dust", 1.1f)]),
        ["AcrobatLeaves"] = (0.9f, [new("Flour", 0.9f), new("Confetti", 0.5f)]),

        // Who vanishes: by the magician's card, and into a chimney
        ["1033_teleport_fx"] = (0.9f, [new("Sooty Swirl")]),
        ["1046_teleport_fx"] = (0.7f, [new("Sooty Swirl", 0.9f, Y: 0.2f)]),

        // What hits: the cheese something that doesn't give way, the grinder's ray, the lighthouse lens
        ["1028_fx"] = (0.8f, [new("Great Hit", 1.7f, Y: 0.3f), new("Crumbs", 2, Y: 0.1f), new("Dust", 1.7f)]),
        ["RayBurns"] = (0.6f, [new("Spark", 1.4f), new("Smoke", 0.35f, 0.05f, 0.5f)]),
        ["LensFlash"] = (0.5f, [new("Spark", 2)]),
        ["LensHit"] = (0.8f, [new("Great Hit", 2), new("Flames", 1.1f, 0.05f)]),
    };

    private static SceneObject? Build(string name)
    {
        if (!Effects.TryGetValue(name, out var known)) return null;
        var effect = known.Seconds > 0 ? OneShot(name, known.Seconds) : Lasting(name);
        foreach (var shown in known.Pictures)
        {
            var picture = effect.Air(shown.Clip, shown.Size, shown.Delay, shown.Seconds, y: shown.Y);
            (picture.Color, picture.FadeOut) = (Color.Hex(shown.Color), shown.Seconds > 0 ? FadeSeconds : 0);
        }
        return effect;
    }
}
