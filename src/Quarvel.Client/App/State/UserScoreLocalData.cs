namespace Quarvel.Client.App;

/// How the server rates both decks of the match; a bot has 0.
public sealed record UserScoreLocalData(float myScore = 0, float rivalScore = 0);
