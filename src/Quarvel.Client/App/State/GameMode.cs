namespace Quarvel.Client;

public enum GameMode
{
    PlayWithStranger,
    PlayWithFriend,
}

public enum GameplayScoreMode
{
    Ranking,
    Playground,
}
