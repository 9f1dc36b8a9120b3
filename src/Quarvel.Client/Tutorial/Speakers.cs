using Quarvel.Client.App;

namespace Quarvel.Client.Tutorial;

/// Who speaks in the lessons, by the cards of their figures.
internal static class Speakers
{
    /// The Lens Grinder explains, Kounter sells ribbons, the Paper Girl knows tomorrow's news.
    public const int Nana = 1037, Zen = 2, Kounter = 3, PaperGirl = 2004;

    private const int Master = 5;

    /// The trainer, who greets the player before the battle, and who else comes in one battle only; Nana and the puppets are always there.
    private static readonly string[][] Casts = [[GamePictures.Stage(Zen, false)], [GamePictures.Stage(Kounter, false)], [GamePictures.Stage(Master, false), GamePictures.Stage(PaperGirl)]];

    private static readonly string[] Everywhere = [GamePictures.Stage(Nana), GamePictures.Stage(1007), GamePictures.Stage(1000), GamePictures.Stage(1016)];

    /// Nobody waits for his cue unpainted.
    public static void Prepare(int battle)
    {
        if (battle >= Casts.Length) return;
        foreach (var figure in Casts[battle].Concat(Everywhere)) Resources.LoadInBackground<FigureSheet>(figure);
    }
}
