using Quarvel.Client.App;

namespace Quarvel.Client.Net;

/// <summary>What the run remembers of the players.</summary>
public static class PlayerRecords
{
    private static readonly PerRun<ServerPlayerBriefData> Mine = new(() => new()), Opponents = new(() => new());

    extension(CacheTool)
    {
        public static ref ServerPlayerBriefData myData => ref Mine.Value;

        /// <summary>In the coming or running battle.</summary>
        public static ref ServerPlayerBriefData opponentData => ref Opponents.Value;

        public static bool IsPlayerInforAvailable() => CacheTool.myData is not null && CacheTool.opponentData is not null;
    }
}
