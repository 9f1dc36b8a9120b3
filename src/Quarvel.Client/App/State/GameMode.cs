/*
 * Two separate choices for a battle, which CacheTool keeps side by side.
 */
namespace Quarvel.Client.App;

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
