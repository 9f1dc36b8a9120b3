/*
 * Checks how units push, pass and displace one another, on a fresh TestBattle for each test, since
 * xUnit creates the class anew every time. The first two tests call the movement adjustment
 * directly through Adjust and read the planned step it leaves in preferredMoveVector. The others
 * place units and run whole ticks, then look at where they stand.
 */
using System.Numerics;

namespace Quarvel.Simulation.Tests;

public class CrowdTests
{
    private readonly TestBattle battle = new();

    [Fact]
    public void The_lighter_unit_gives_way()
    {
        var light = Unit(0, 1);
        var heavy = Unit(0.3f, 3);
        Adjust(light, heavy);
        // Overlap 0.1: three quarters of it for the light one, dampened, and a nudge for the heavy one.
        AssertMoved(light, -0.05f, 0.015f);
        // The radii add up to 0.4 and the centres are 0.3 apart. Each unit's share is the other's
        // weight out of 4, so the light one would move 0.075 undampened, which is outside the
        // range allowed above.
        AssertMoved(heavy, 0.01f, 0.015f);
    }

    [Fact]
    public void Nobody_leaves_the_field()
    {
        var unit = Unit(2.9f, 1);
        // From (2.9, 0) this step would end at (3.2, 9); it must be shortened to end on the border
        // at (3, 4.7).
        unit.EntityStat.moveData.preferredMoveVector = new Vector2(0.3f, 9);
        Adjust(unit);
        var next = unit.Position + unit.EntityStat.moveData.preferredMoveVector;
        Assert.Equal(3, next.X, 0.001f);
        Assert.Equal(4.7f, next.Y, 0.001f);
    }

    [Fact]
    public void Units_on_one_spot_part()
    {
        // Equal positions give no direction in which to push, so the simulation has to find one
        // itself.
        for (var i = 0; i < 12; i++)
            battle.Place(1000, 0, 0.5f, -1).EntityStat.moveData.freezeCount = 1;
        battle.Tick(40);
        var units = battle.Simulator.EntityDataList.FindAll(unit => unit.CardId == 1000);
        foreach (var unit in units)
            Assert.All(units, other => Assert.True(unit == other || Vector2.Distance(unit.Position, other.Position) > 0.1f));
    }

    [Fact]
    public void A_troop_walks_around_a_tower_in_its_lane()
    {
        battle.Place(1005, 0, 0.5f, -1.5f).EntityStat.canAttackCharateristic = 0;
        var walker = battle.Place(1000, 0, 0.5f, -2.7f);
        // Leaves off as soon as the walker is 0.8 past the tower's centre, or after 40 ticks if it
        // is stuck.
        for (var i = 0; i < 40 && walker.Position.Y < -0.7f; i++)
            battle.Tick();
        Assert.True(walker.Position.Y >= -0.7f, $"stuck at {walker.Position}");
    }

    [Fact]
    public void A_push_moves_a_troop_and_no_building()
    {
        var troop = battle.Place(1000, 0, 0, -1);
        var tower = battle.Place(1005, 0, 1.5f, -1);
        // One tick passes before the positions are noted, so that any settling after placement
        // isn't taken for the push.
        battle.Tick();
        var (troopWas, towerWas) = (troop.Position, tower.Position);
        foreach (var unit in new[] { troop, tower })
            unit.TakeEffect(new KnockbackEffect(unit, unit, 1, new Vector2(-1, 0), 1, 0.6f));
        battle.Tick(3);
        Assert.InRange(troopWas.X - troop.Position.X, 0.5f, 1);
        Assert.Equal(towerWas, tower.Position);
    }

    private BaseGameEntity Unit(float x, int weight)
    {
        var unit = battle.Place(1000, 0, x, 0);
        // The copy gives each unit its own config. On a shared object, the second call would
        // overwrite the first unit's weight.
        unit.EntityStat.configData = Cloner.DeepClone(unit.EntityStat.configData)!;
        (unit.EntityStat.configData.Collisionradius, unit.EntityStat.configData.Weight) = (0.2f, weight);
        return unit;
    }

    private void Adjust(params List<BaseGameEntity> units) => battle.Simulator.gameMovement.AdjustEntityMovement(units);

    private static void AssertMoved(BaseGameEntity unit, float x, float tolerance) =>
        Assert.InRange(unit.EntityStat.moveData.preferredMoveVector.X, x - tolerance, x + tolerance);
}
