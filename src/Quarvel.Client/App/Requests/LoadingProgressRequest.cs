namespace Quarvel.Client.App;

/// The start came one step further.
public readonly struct LoadingProgressRequest;
