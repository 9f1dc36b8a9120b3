/*
 * Checks the lookups on small rows made here, so that changes to the game's sheets leave the
 * expected numbers alone.
 */
namespace Quarvel.Simulation.Tests;

public class ProgressTests
{
    [Fact]
    public void Trophies_lead_through_the_arenas()
    {
        var arenas = new ArenaConfigDataSearchHelper(
        [
            new() { Arena = 1, Upthreshold = 400 },
            new() { Arena = 2, Upthreshold = 1000 },
            new() { Arena = 3, Upthreshold = 10000000 },
        ]);

        // Reaching a threshold counts as passing it: 399 gives 0, 400 already arena 2, and 1000
        // arena 3.
        Assert.Equal([0, 2, 2, 3], new[] { 399, 400, 999, 1000 }.Select(arenas.GetArenaIDByTrophy));
        Assert.Equal(3, arenas.GetCurrentMaxArenaID());
        Assert.Equal(0, arenas.GetArenaUpThreshold(7));
    }

    [Fact]
    public void The_trophy_road_knows_its_neighbouring_checkpoints()
    {
        var road = new RoadmapRewardSearchHelper([new() { Trophy = 100 }, new() { Trophy = 200 }, new() { Trophy = 300 }]);

        // At the last checkpoint, 300, both sides give -1, while 50 has 0 on its left.
        Assert.Equal([0, 200, -1], new[] { 50, 250, 300 }.Select(road.GetNearstLeftTrophyCheckpoint));
        Assert.Equal([100, 300, -1], new[] { 50, 250, 300 }.Select(road.GetNearstRightTrophyCheckpoint));
        // The lower bound is left out and the upper one included: 100 to 300 covers 200 and 300.
        Assert.Equal(200, road.GetUpcomingReward(100, 300)!.Trophy);
        Assert.Equal([200, 300], road.GetListRewardData(100, 300).Select(row => row.Trophy));
    }

    [Fact]
    public void A_season_without_a_challenge_for_a_mode_takes_the_first_one()
    {
        var seasons = new SeasonConfigDataSearchHelper(
        [
            new() { Season = 1, Gameplaymode = ["Classic", "FogOfWar"], Modechallengecards = [1010, 1020] },
            new() { Season = 2, Gameplaymode = ["LongCastle", "Classic"], Modechallengecards = [1030] },
        ]);

        Assert.Equal(1020, seasons.GetChallengeCardID(1, GameplayMode.FogOfWar));
        Assert.Equal(1010, seasons.GetChallengeCardID(1, GameplayMode.LongCastle));
        // Classic is second in season 2, which has only one card. The answer is the first card of
        // season 1, not 1030.
        Assert.Equal(1010, seasons.GetChallengeCardID(2, GameplayMode.Classic));
        // Seasons beyond the two rows go round: 9 takes the modes of season 1, and 10 those of
        // season 2.
        Assert.Equal(["Classic", "FogOfWar"], seasons.GetListGameplayModes(9));
        Assert.Equal(["LongCastle", "Classic"], seasons.GetListGameplayModes(10));
    }
}
