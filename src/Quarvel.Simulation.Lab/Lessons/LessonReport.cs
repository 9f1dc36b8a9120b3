namespace Quarvel.Simulation.Lab;

/// Whether the trainers of the first hour can be beaten by a child and still look like opponents.
public static class LessonReport
{
    private static readonly int[] First = [1001, 1007, 1005, 1042], Second = [1007, 2001, 1000, 1007, 1042, 1042, 1001];

    private static readonly Lesson[] Lessons =
    [
        new("Zen", AIBotId.TutBot1_fourthVer, 1, First),
        new("Kounter", AIBotId.TutBot2_fourthVer, 2, Second, HasSteps: true),
        new("Master", AIBotId.TutBot3, 3, []),
    ];

    /// False when a battle logged an error.
    public static bool Print(int battles, string trainer)
    {
        var isSound = true;
        Console.WriteLine($"{"",-28}{"",-13}{"won %",7}{"drawn",7}   seconds: half, nine of ten");
        foreach (var lesson in Lessons.Where(lesson => lesson.Name.StartsWith(trainer)))
            foreach (var learner in Enum.GetValues<Learner>())
                foreach (var hero in new[] { 0, 1 })
                {
                    var results = ParallelEnumerable.Range(1, battles).Select(seed => new LessonBattle().Play(lesson, learner, hero, seed)).ToList();
                    var won = results.Where(result => result.IsWon == true).Select(result => result.Seconds).Order().ToList();
                    Console.WriteLine($"{lesson.Name,-28}{learner,-11}{hero,2}{100.0 * won.Count / battles,7:0.0}{100.0 * results.Count(result => result.IsWon is null) / battles,7:0.0}{At(won, 0.5),10:0}{At(won, 0.9),6:0}{Steps(results)}");
                    foreach (var error in results.SelectMany(result => result.Errors).Take(1))
                    {
                        Console.WriteLine(error);
                        isSound = false;
                    }
                }
        return isSound;
    }

    private static string Steps(List<LessonResult> results)
    {
        var pupils = results.Select(result => result.Pupil).OfType<Pupil>().ToList();
        return pupils.Count == 0 ? "" : $"   all steps {100.0 * pupils.Count(pupil => pupil.IsDone) / pupils.Count:0.0} %, longest wait {pupils.SelectMany(pupil => pupil.Waits).DefaultIfEmpty().Max():0} s, answers that won {string.Join(" ", Enumerable.Range(0, 5).Select(step => $"{100.0 * pupils.Count(pupil => pupil.Beaten.GetValueOrDefault(step)) / pupils.Count:0}"))} %";
    }

    private static float At(List<float> sorted, double share) => sorted.Count == 0 ? 0 : sorted[(int)((sorted.Count - 1) * share)];
}
