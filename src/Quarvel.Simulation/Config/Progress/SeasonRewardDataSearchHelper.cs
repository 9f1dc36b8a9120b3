/*
 * Serves the season reward rows and the medal threshold kept in the constants. Distinct compares
 * rows by reference, as the row class defines no equality, so two separate rows with equal
 * contents both stay.
 */
namespace Quarvel.Simulation;

public sealed class SeasonRewardDataSearchHelper(SeasonRewardConfigData[] dataArray, ConstantSearchValueHelper constants)
{
    public readonly List<SeasonRewardConfigData> listData = [.. dataArray.Distinct()];

    /// <summary>
    /// Callers get the helper's own list, so a change to it shows in later lookups.
    /// </summary>
    public List<SeasonRewardConfigData> GetListData() => listData;

    /// The medals from which on a new season takes some away.
    public int GetTrophyDownGrade() => constants.Seasonmedalthreshold;

    public bool isUserReachedDowngradeableTrophy(int trophies) => trophies >= GetTrophyDownGrade();

    /// <summary>
    /// The first range that holds the count wins; a count in no range gives 0.
    /// </summary>
    public int GetChampionPackThickness(int currentTrophy) =>
        listData.Find(row => row.Minmedal <= currentTrophy && currentTrophy <= row.Maxmedal)?.Championpackthickness ?? 0;
}
