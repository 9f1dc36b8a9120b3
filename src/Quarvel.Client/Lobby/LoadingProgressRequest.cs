namespace Quarvel.Client;

/// <summary>The start came one step further.</summary>
public readonly struct LoadingProgressRequest;
