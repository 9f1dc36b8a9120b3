namespace Quarvel.Client.Lobby;

/// An arena on the trophy road, with the steps between its first trophy and the next arena.
public sealed class ArenaTabData
{
    public int arenaID;
    public int checkPointTrophy;
    public int arena;
    public List<RoadmapRewardConfigData> listRewardData = [];
    public int trophyStartArena;
    public int trophyEndArena;
}
