namespace Quarvel.Client;

/// <summary>Asks the lobby to show a tab.</summary>
public readonly record struct OpenTabInLobbyTrigger(LobbyTabCode lobbyTabCode);
