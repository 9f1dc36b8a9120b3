/*
 * Carries card ids and play counts for two teams, as separate arrays for each team.
 */
namespace Quarvel.Protocol;

/// The cards that both teams played in a battle, and how often.
public sealed class PlayerUseCardAnalyticData
{
    public int[] cardId_Team0 { get; set; } = [];
    public int[] cardId_Team1 { get; set; } = [];
    public int[] spawnCardCount_Team0 { get; set; } = [];
    public int[] spawnCardCount_Team1 { get; set; } = [];

    /// <summary>
    /// The JSON reader starts from this constructor, so arrays that the text lacks stay empty
    /// instead of null.
    /// </summary>
    public PlayerUseCardAnalyticData() { }

    /// <summary>
    /// Keeps the given arrays, not copies.
    /// </summary>
    public PlayerUseCardAnalyticData(int[] cardId_Team0, int[] cardId_Team1, int[] spawnCardCount_Team0, int[] spawnCardCount_Team1)
    {
        this.cardId_Team0 = cardId_Team0;
        this.cardId_Team1 = cardId_Team1;
        this.spawnCardCount_Team0 = spawnCardCount_Team0;
        this.spawnCardCount_Team1 = spawnCardCount_Team1;
    }
}
