namespace Quarvel.Simulation;

public sealed class TutorialCardPackSearchHelper(TutorialCardPackConfigData[] dataArray)
{
    /// The rows of the lessons follow each other from here.
    public const int FirstLesson = 100;

    private readonly Dictionary<int, TutorialCardPackConfigData> rowsById = dataArray.FirstById(row => row.Id);

    public TutorialCardPackConfigData? GetData(int id) => rowsById.GetValueOrDefault(id);
}
