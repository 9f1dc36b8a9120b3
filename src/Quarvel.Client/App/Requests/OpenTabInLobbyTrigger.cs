namespace Quarvel.Client.App;

/// <summary>Asks the lobby to show a tab.</summary>
public readonly record struct OpenTabInLobbyTrigger(LobbyTabCode lobbyTabCode);

/// A tab of the lobby is shown.
public readonly record struct OpenTabEvent(LobbyTabCode tabCode);
