namespace Quarvel.Client.App;

/// <summary>How the server rates both decks of the match; a bot has 0.</summary>
public sealed class UserScoreLocalData
{
    public float myScore;
    public float rivalScore;
}
