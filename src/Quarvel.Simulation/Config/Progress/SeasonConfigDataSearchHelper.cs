/*
 * Looks up a season's mode names and challenge cards. GetRow picks the row, and the public methods
 * turn a missing one into an empty array or a fallback card.
 */
namespace Quarvel.Simulation;

/// The casual modes of a season. After the last row the first one comes again.
public sealed class SeasonConfigDataSearchHelper(SeasonConfigData[] dataArray)
{
    public string[] GetListGameplayModes(int seasonID) => GetRow(seasonID)?.Gameplaymode ?? [];

    public int[] GetListModeChallengeCardsID(int seasonID) => GetRow(seasonID)?.Modechallengecards ?? [];

    public int GetChallengeCardID(int seasonID, GameplayMode gameplayMode)
    {
        var name = gameplayMode.ToString();
        // Takes the season of the row found, not seasonID itself, so that a season that has
        // wrapped around matches too.
        var season = GetRow(seasonID)?.Season;
        foreach (var row in dataArray)
        {
            var place = row.Season == season ? Array.IndexOf(row.Gameplaymode, name) : -1;
            if (place >= 0 && place < row.Modechallengecards.Length)
                return row.Modechallengecards[place];
        }
        // No row of the season has a card for the mode: the first row's first card is used, or 0
        // if there is none.
        return dataArray.FirstOrDefault()?.Modechallengecards.FirstOrDefault() ?? 0;
    }

    /// <summary>
    /// With rows for seasons 1 to 4, season 6 gives (6 - 1) % 4 = 1, the second row; a season
    /// before the first row's gets the first row.
    /// </summary>
    private SeasonConfigData? GetRow(int seasonID) =>
        dataArray.Length == 0 ? null
            : Array.Find(dataArray, row => row.Season == seasonID) ?? dataArray[Math.Max(seasonID - dataArray[0].Season, 0) % dataArray.Length];
}
