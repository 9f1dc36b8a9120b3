/*
 * Checks on the long castle field that effects and facing match where a hall or lantern is really
 * struck. Each test lets the battle run for a second, spawns units in the simulator and watches
 * the client's scene frame by frame through Pass. The watchers keep the extremes or a flag,
 * because what they look for may last only a few frames.
 */
using System.Numerics;
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public sealed class LongFieldTests() : FieldBattle(GameplayMode.LongCastle)
{
    private const int Cheese = 1028, Lantern = 10002;

    [Fact]
    public void A_cheese_crashes_into_the_hall_wherever_it_meets_it()
    {
        Pass(1, () => { });
        var cheese = Spawn(0, Cheese, new(2.4f, 1.5f));
        var crashes = 0;
        Pass(6, () =>
        {
            // Counting while the cheese still exists and keeping the maximum means that 1 stands
            // for a crash that was shown and never doubled at any one moment.
            if (Contexts.sharedInstance.game.GetEntityWithEntityUID(cheese) is not null) crashes = Math.Max(crashes, Shown("1028_fx").Count());
        });
        Assert.Equal(1, crashes);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_lantern_that_falls_at_the_first_blow_sends_its_lights_to_whoever_struck(int team)
    {
        Pass(1, () => { });
        var lantern = Spawn(1 - team, Lantern, default);
        Pass(2, () => { });
        // The lantern belongs to the other team and the blow comes from uid 4 + team, with damage
        // large enough to fell it at once.
        battle.GetEntity(lantern)!.OnTakenDamage(new(4 + team, 100000, 0));
        var (lowest, highest) = (0f, 0f);
        Pass(5, () =>
        {
            foreach (var light in Shown("ManaDrop"))
                (lowest, highest) = (Math.Min(lowest, light.Transform.Position.Y), Math.Max(highest, light.Transform.Position.Y));
        });
        // Lights for team 0 must go further towards negative Y, those for team 1 towards positive
        // Y. With lowest -3 and highest 0.5, -lowest is 3 and the comparison is true, as team 0
        // needs. The next check makes sure that they really travelled.
        Assert.Equal(team == 0, -lowest > highest);
        Assert.True(Math.Max(-lowest, highest) > 2);
    }

    [Theory]
    [InlineData(1009, "Crumbs")]
    [InlineData(1037, "RayBurns")]
    [InlineData(1016, "Area")]
    public void A_hall_shows_where_it_is_hit_also_far_from_its_middle(int card, string mark)
    {
        const float Far = 2.4f, Steps = 3.5f;
        Pass(1, () => { });
        Spawn(0, card, new(Far, 2.2f));
        var isMarked = false;
        // The flag stays set once a mark was seen beyond Y 3.5 and within 0.6 of the attacker's X.
        // A mark at the hall's middle, X 0, would be 2.4 off and not count.
        Pass(8, () => isMarked |= Shown(mark).Any(hit => hit.Transform.Position.Y > Steps && MathF.Abs(hit.Transform.Position.X - Far) < 0.6f));
        Assert.True(isMarked);
    }

    [Theory]
    [InlineData(0, CharacterSide.Back)]
    [InlineData(1, CharacterSide.Front)]
    public void Whoever_strikes_a_hall_at_its_end_faces_it(int team, CharacterSide side)
    {
        Pass(1, () => { });
        var guard = Spawn(team, 1007, new(2.4f, team == 0 ? 2.6f : -2.6f));
        var isStriking = false;
        Pass(4, () =>
        {
            if (Contexts.sharedInstance.game.GetEntityWithEntityUID(guard) is not { hasCharacterState: true, characterState.value: CharacterState.Attack } unit) return;
            // The first frame seen in the attack state is let pass, and the side is checked from
            // the next one on.
            if (isStriking) Assert.Equal(side, unit.characterSide.value);
            isStriking = true;
        });
        // Without this the test would also pass if the guard never attacked, since the check in
        // the watcher would not have run.
        Assert.True(isStriking);
    }

    /// <summary>
    /// Looks only at active root objects with exactly this name, so an effect hanging under another
    /// object is not found.
    /// </summary>
    private static IEnumerable<SceneObject> Shown(string name) => Scenes.Running.GetRoots().Where(root => root.Active && root.Name == name);
}
