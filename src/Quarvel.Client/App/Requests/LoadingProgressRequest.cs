namespace Quarvel.Client.App;

/// <summary>The start came one step further.</summary>
public readonly struct LoadingProgressRequest;
