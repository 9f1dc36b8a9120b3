/*
 * Checks how entity ids are handed out, first on the id module alone and then through a running
 * battle. Parity gives the team, and 116 splits the lower range from the one that the last
 * argument of GetUids selects.
 */
using System.Numerics;

namespace Quarvel.Simulation.Tests;

public class UnitIdTests
{
    [Fact]
    public void Ids_carry_their_team_and_rest_before_they_return()
    {
        var uids = new GenerateTroopUidModule(null, 116);
        Assert.Equal([5, 7, 9], uids.GetUids(1, 3, false)!);
        uids.OnRemoveUnit(5);
        // Id 5 has just been freed, yet the next one is 11, so a late reference to 5 cannot meet a
        // new unit at once.
        Assert.Equal([11], uids.GetUids(1, 1, false)!);
        Assert.Equal([116], uids.GetUids(0, 1, true)!);
    }

    [Fact]
    public void A_range_that_is_nearly_full_gives_nothing_and_keeps_nothing()
    {
        var uids = new GenerateTroopUidModule(null, 116);
        // Team 0 has the even ids from 4 to 114, which makes 56. After 54 are taken, a request for
        // three must fail without using up the remaining two.
        Assert.NotNull(uids.GetUids(0, 54, false));
        Assert.Null(uids.GetUids(0, 3, false));
        Assert.Equal(2, uids.GetUids(0, 2, false)!.Length);
    }

    [Fact]
    public void Refused_summons_cost_no_ids()
    {
        var battle = new TestBattle();
        var block = new SpawnEntityBlock();
        var castle = battle.Simulator.GetCastlePosition(0);
        // The castle's own place is taken, so these 200 summons of a tower fail; if each kept an
        // id, the 50 below would not be left.
        for (var i = 0; i < 200; i++)
            block.SpawnSummon(battle.Simulator, 1005, 1, 1, 0, castle, true);
        Assert.NotNull(battle.Simulator.GetFreeUid(0, 50, true));
    }

    [Fact]
    public void A_player_cannot_take_the_ids_of_others()
    {
        var battle = new TestBattle();
        battle.Simulator.GetPlayerResourceses()[0].Mana = 10;
        // The input asks for id 253, which is odd and above the split, but the units must get even
        // ids below 116.
        battle.Simulator.OnGetUserInput(new DeployTroop(UserInputType.SpawnTroop, 0, 1003, 253, new Vector2(0, -2)));
        battle.Tick();
        var units = battle.Simulator.EntityDataList.FindAll(unit => unit.CardId == 1003);
        Assert.NotEmpty(units);
        Assert.All(units, unit => Assert.Equal((0, true), (unit.EntityId & 1, unit.EntityId < 116)));
    }
}
