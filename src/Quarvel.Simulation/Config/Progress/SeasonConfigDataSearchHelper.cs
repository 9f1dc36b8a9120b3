namespace Quarvel.Simulation;

/// The casual modes of a season; a season without a row has those of the first.
public sealed class SeasonConfigDataSearchHelper(SeasonConfigData[] dataArray)
{
    public string[] GetListGameplayModes(int seasonID) => GetRow(seasonID)?.Gameplaymode ?? [];

    public int[] GetListModeChallengeCardsID(int seasonID) => GetRow(seasonID)?.Modechallengecards ?? [];

    public int GetChallengeCardID(int seasonID, GameplayMode gameplayMode)
    {
        var name = gameplayMode.ToString();
        foreach (var row in dataArray)
        {
            var place = row.Season == seasonID ? Array.IndexOf(row.Gameplaymode, name) : -1;
            if (place >= 0 && place < row.Modechallengecards.Length)
                return row.Modechallengecards[place];
        }
        return dataArray.FirstOrDefault()?.Modechallengecards.FirstOrDefault() ?? 0;
    }

    private SeasonConfigData? GetRow(int seasonID) =>
        Array.Find(dataArray, row => row.Season == seasonID) ?? dataArray.FirstOrDefault();
}
