namespace Quarvel.Client;

/// <summary>What depends on the kind of battle.</summary>
public sealed class GameplayModeLocalData
{
    public void SetGameMode(GameMode mode) => CacheTool.GameMode = mode;
    public void SetGameplayMode(GameplayMode mode) => CacheTool.GameplayMode = mode;
    public void SetGameplayScoreMode(GameplayScoreMode mode) => CacheTool.GameplayScoreMode = mode;
}
