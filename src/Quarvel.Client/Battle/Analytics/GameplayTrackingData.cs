namespace Quarvel.Client.Battle;

/// What is counted during a battle for its reports.
public sealed class GameplayTrackingData
{
    public GameState gameState = GameState.Draw;
    public int matchTime;

    /// Lamps that the player began to light.
    public int manaBonusUseCount;

    /// Units of each card and team, as the server counted them.
    public PlayerUseCardAnalyticData serverCardUse = new();

    /// The same, as they came to this screen.
    public readonly Dictionary<int, int> offlineUserCardUse = [], offlineBotCardUse = [];

    /// Shots of each team's lens.
    public readonly int[] crystalArcanaHitCount = new int[2];
}
