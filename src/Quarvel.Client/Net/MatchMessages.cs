using Quarvel.Client.App;

namespace Quarvel.Client.Net;

/// The player wants an opponent.
public sealed class FindMatchEvent(GameplayMode gameMode, GameplayScoreMode scoreMode, float findMatchTime)
{
    public GameplayMode GameMode { get; } = gameMode;
    public GameplayScoreMode GameplayScoreMode { get; } = scoreMode;

    /// Only servers for developers heed another wish than the mode's own.
    public bool HasFog { get; init; } = gameMode == GameplayMode.FogOfWar;

    /// Seconds that the server may look for a person before it sends a bot.
    public float FindMatchTime { get; } = findMatchTime;
}
