namespace Quarvel.Client.App;

/// <summary>Holds what is built in.</summary>
public sealed class GameConfigDatabase : PersistentSingleton<GameConfigDatabase>
{
    public GameConfigDatabaseRef GameConfigDatabaseRef { get; set; } = new();
}
