using Quarvel.Client.App;

namespace Quarvel.Client.Lobby;

/// <summary>What the run remembers of the road, seasons and modes.</summary>
public static class LobbyRecords
{
    extension(CacheTool)
    {
        public static RoadmapLocalData roadmapLocalData => Run.Get<RoadmapLocalData>();
        public static SeasonLocalData seasonLocalData => Run.Get<SeasonLocalData>();
        public static PickHeroLocalData pickHeroLocalData => Run.Get<PickHeroLocalData>();
        public static CasualModeLocalData casualModeLocalData => Run.Get<CasualModeLocalData>();
    }
}
