namespace Quarvel.Client.App;

/// Holds what is built in.
public sealed class GameConfigDatabase : PersistentSingleton<GameConfigDatabase>
{
    public GameConfigDatabaseRef GameConfigDatabaseRef { get; set; } = new();
}
