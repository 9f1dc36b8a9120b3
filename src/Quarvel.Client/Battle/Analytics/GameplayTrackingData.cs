namespace Quarvel.Client.Battle;

/// What is counted during a battle for its reports.
public sealed class GameplayTrackingData
{
    /// Retreats that the player ordered.
    public int retreatUseCount;

    public GameState gameState = GameState.Draw;
    public int matchTime;

    /// Lamps that the player began to light.
    public int manaBonusUseCount;

    /// Each team's cards and, at the same place, their units, as the server counted them.
    public int[] listCardID_team0 = [], listCardUse_team0 = [], listCardID_team1 = [], listCardUse_team1 = [];

    /// The same by cards, as they came to this screen.
    public readonly Dictionary<int, int> offlineUserCardUse = [], offlineBotCardUse = [];

    /// Shots of each team's lens.
    public readonly int[] crystalArcanaHitCount = new int[2];
}
