namespace Quarvel.Client.App;

/// Covers the screen while something takes its time, `seconds` at the longest.
/// `textKey`: What is going on.
public readonly record struct RequestProgress(float seconds, string textKey = "");

/// It didn't take that long.
public readonly struct ProgressOver;
