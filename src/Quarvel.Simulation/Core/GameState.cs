namespace Quarvel.Simulation;

public enum GameState
{
    Ready = 0,
    Playing = 1,
    GameOver = 2,
    Win = 3,
    Lose = 4,
    Draw = 5,
}

public enum GameStateTrigger
{
    TPlay = 0,
    TGameOver = 1,
    TWin = 2,
    TLose = 3,
    TDraw = 4,
}
