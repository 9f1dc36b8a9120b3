/*
 * Checks for which card ids HasEntityInRange reports a hit, given a single attacking unit whose
 * position is left unset and a query at the default point with range 0.1.
 */
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public class GameToolsTests
{
    [Theory]
    [InlineData(1000, true)]
    [InlineData(1005, true)]
    [InlineData(10003, false)]
    [InlineData(10000, false)]
    [InlineData(1028, false)]
    public void A_missile_stops_at_people_and_houses_but_not_at_lenses_lamps_and_spells(int cardId, bool stops)
    {
        using var run = new GameRun();
        List<BaseGameEntity> units = [new() { CardId = cardId, TeamId = 1, CurrentState = CharacterState.Attack }];
        run.Enter();
        Assert.Equal(stops, GameTools.HasEntityInRange(units, 1, default, 0.1f));
    }
}
