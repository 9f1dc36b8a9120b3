/*
 * Gives the current arena its drifting particles. Each time the component is enabled, it takes the
 * arena's entry from a table of factories, calls it, and hands the new recipe to the `drift`
 * effect that the template filled in. The factories describe four kinds of movement, which share
 * one base recipe and override lifetime, speed, size and colour on it.
 */
using System.Numerics;
using Quarvel.Client.App;
using static Quarvel.Client.Battle.EffectParts;

namespace Quarvel.Client.Battle;

/// What drifts through each arena: petals, embers, fireflies. It stays behind the units.
public sealed class ArenaAir : Component
{
    private static readonly Vector2 Field = new(3.9f, 6.4f);

    /// <summary>
    /// The position is the arena number less one, so a new arena goes at the end, or the others
    /// change their air.
    /// </summary>
    private static readonly Func<ParticleRecipe>[] Arenas =
    [
        () => Falling("Petal", 3), // Market Square
        () => Falling("Leaf", 4), // Mill Lane
        () => Drifting("#FFFFFF", (0.08f, 0.14f)), // Harbour
        () => Falling("Petal", 5), // Orchard
        () => Rising("#FF8A3A", 5), // Foundry
        () => Twinkling("#D6FFF6"), // Glassworks
        () => Rising("#5CF5E0", 4), // Night Fair
        () => Falling("Leaf", 4), // Old Wall
        () => Drifting("#FFFFFF", (0.9f, 1.6f)), // Cloud Bridge
        () => Drifting("#EAF8FF", (0.07f, 0.12f)), // Lighthouse
    ];

    // Piece of the template
    public ParticleEffect drift = null!;

    /// <summary>
    /// Arena numbers start at 1. Past the end of the table they begin again: with ten entries,
    /// arena 11 takes index 0.
    /// </summary>
    protected override void OnEnabled() => drift.Recipe = Arenas[(BattleSetup.Now.Arena - 1) % Arenas.Length]();

    private static ParticleRecipe Falling(string clip, float rate) => Everywhere(clip, rate) with
    {
        Life = (6, 9), Speed = (0.25f, 0.45f), Direction = -60, Spread = 40, Size = (0.14f, 0.2f), Spin = (-90, 90), Angle = (0, 360), ColorOverLife = Seen("#FFFFFF", 0.8f),
    };

    private static ParticleRecipe Rising(string colour, float rate) => Everywhere("Glow", rate) with
    {
        Life = (3, 6), Speed = (0.12f, 0.35f), Direction = 80, Spread = 60, Size = (0.1f, 0.18f), ColorOverLife = Seen(colour, 0.9f),
    };

    /// <summary>
    /// The size runs from nothing to full and back, which does the fading, so one colour is enough.
    /// </summary>
    private static ParticleRecipe Twinkling(string colour) => Everywhere("Glow", 3) with
    {
        Life = (0.8f, 1.6f), Speed = 0, Size = (0.14f, 0.26f), SizeOverLife = [0, 1, 0], ColorOverLife = [Color.Hex(colour).Faded(0.8f)],
    };

    /// <summary>
    /// The size decides the rest: above 0.5, as with (0.9, 1.6), the puffs come seldom and faint
    /// (0.5, 0.28); small ones like (0.08, 0.14) come at 2.5 and 0.75.
    /// </summary>
    private static ParticleRecipe Drifting(string colour, Span size) => Everywhere("Glow", size.To > 0.5f ? 0.5f : 2.5f) with
    {
        Life = (7, 10), Speed = (0.3f, 0.5f), Direction = 8, Spread = 14, Size = size, ColorOverLife = Seen(colour, size.To > 0.5f ? 0.28f : 0.75f),
    };

    private static ParticleRecipe Everywhere(string clip, float rate) => new(Sprites(clip)) { Loops = true, Rate = rate, Shape = ParticleShape.Box, Radius = Field };

    /// <summary>
    /// Clear at both ends of its life, so that nothing pops in or out.
    /// </summary>
    private static Color[] Seen(string colour, float clear)
    {
        var full = Color.Hex(colour);
        return [full.Faded(0), full.Faded(clear), full.Faded(clear), full.Faded(0)];
    }
}
