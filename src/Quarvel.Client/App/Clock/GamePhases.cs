namespace Quarvel.Client.App;

public enum GamePhases
{
    EarlyGame,
    MidGame,
    LateGame,
    Burndown,
    EndGame,
}
