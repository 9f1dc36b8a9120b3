using Quarvel.Client.App;

namespace Quarvel.Client.Lobby;

/// <summary>Asks the lobby to show a tab.</summary>
public readonly record struct OpenTabInLobbyTrigger(LobbyTabCode lobbyTabCode);
