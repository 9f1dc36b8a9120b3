namespace Quarvel.Client.App;

/// Asks the lobby to show a tab.
public readonly record struct OpenTabInLobbyTrigger(LobbyTabCode lobbyTabCode);

/// A tab of the lobby is shown.
public readonly record struct OpenTabEvent(LobbyTabCode tabCode);
