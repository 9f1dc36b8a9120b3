namespace Quarvel.Client.App;

/// How the server rates both decks of the match; a bot has 0.
public sealed class UserScoreLocalData
{
    public float myScore;
    public float rivalScore;
}
