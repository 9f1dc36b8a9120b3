namespace Quarvel.Simulation;

public sealed class TutorialCardPackSearchHelper(TutorialCardPackConfigData[] dataArray)
{
    private readonly Dictionary<int, TutorialCardPackConfigData> rowsById = dataArray.FirstById(row => row.Id);

    public TutorialCardPackConfigData? GetData(int id) => rowsById.GetValueOrDefault(id);
}
