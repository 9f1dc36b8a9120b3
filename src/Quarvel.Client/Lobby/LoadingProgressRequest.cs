namespace Quarvel.Client.Lobby;

/// <summary>The start came one step further.</summary>
public readonly struct LoadingProgressRequest;
