using Quarvel.Client.App;

namespace Quarvel.Client.Tutorial;

/// <summary>What the run remembers of the lessons.</summary>
public static class TutorialRecords
{
    extension(CacheTool)
    {
        public static TutorialLocalData tutorialLocalData => Run.Get<TutorialLocalData>();
    }
}
