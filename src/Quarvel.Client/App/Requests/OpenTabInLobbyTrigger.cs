namespace Quarvel.Client.App;

/// <summary>Asks the lobby to show a tab.</summary>
public readonly record struct OpenTabInLobbyTrigger(LobbyTabCode lobbyTabCode);
