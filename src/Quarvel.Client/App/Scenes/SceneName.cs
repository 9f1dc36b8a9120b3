namespace Quarvel.Client.App;

/// The game's scenes; the engine knows them by these names.
public enum SceneName
{
    LobbyScene,
    Gameplay,
    FirstScene,
    FirstLoading,
}
