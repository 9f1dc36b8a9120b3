namespace Quarvel.Client;

public enum GamePhases
{
    EarlyGame,
    MidGame,
    LateGame,
    Burndown,
    EndGame,
}
