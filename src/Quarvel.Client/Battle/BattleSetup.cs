using Quarvel.Client.App;
using Quarvel.Client.Net;

namespace Quarvel.Client.Battle;

/// What battle this is: settled when its scene is on its way, and the same until it ends, whatever the lobby or the server say meanwhile.
public sealed record BattleSetup(GameplayMode Mode, GameplayScoreMode ScoreMode, GameMode GameMode, int Map, int Team, bool HasFog, bool IsOffline, int Arena)
{
    public static BattleSetup Now => Engine.Run.Get<Latest>().Setup ??= Read();

    public static void Settle() => Engine.Run.Get<Latest>().Setup = Read();

    private static BattleSetup Read() => new(
        CacheTool.GameplayMode, CacheTool.GameplayScoreMode, CacheTool.GameMode, CacheTool.mapId, CacheTool.teamId, CacheTool.isFOWTurnOn, CacheTool.runningOffline, CacheTool.myData.Arena);

    private sealed class Latest
    {
        public BattleSetup? Setup;
    }
}
