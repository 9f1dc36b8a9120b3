namespace Quarvel.Client.App;

/// <summary>The game's scenes; the engine knows them by these names.</summary>
public enum SceneName
{
    LobbyScene,
    Gameplay,
    FirstScene,
    FirstLoading,
}
