/*
 * Checks that films hold the clips that are called by name, and that their frames point at real,
 * visible regions. Card and stage films come from a PictureStore on a temporary folder, effects
 * straight from Repertoire. xUnit builds a new instance for each test, so no test sees another's
 * folder.
 */
using Quarvel.Art.Effects;
using Quarvel.Art.Film;
using Quarvel.Art.Light;

namespace Quarvel.Art.Tests.Film;

public sealed class FilmTests : IDisposable
{
    private static readonly (int Card, string Clips)[] Called =
    [
        (0, "Front_Run Back_Idle Side_Stun Side_Attack_4 Cheer Deploy None"), (2, "Front_Idle_1 Back_Stun_1"), (3003, "Front_Pre_Dash Side_Dash"), (1002, "Front_Run Back_Attack Side_Idle"),
        (1018, "Idle Summon OutOfSummon"), (1020, "boom_drop boom_blink boom_end None"), (1024, "Front_Idle Bush_Back_Run Bush_Stun Side_Show"), (1029, "Front_Run_Human Side_Idle_Wolf Front_Attack2 Side_Attack_0 Cheer_Human Cheer_Wolf Deploy"),
        (1032, "1032die_Side 2032Revival_Back"), (1046, "Back_teleport"), (10000, "Neutral Blue Red Dual"),
    ];

    private readonly string _folder = Directory.CreateTempSubdirectory("films").FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    [Fact]
    public void CardsMoveUnderTheNamesTheBattleCalls()
    {
        var store = new PictureStore(_folder);
        Parallel.ForEach(Called, called =>
        {
            var film = store.Figure(called.Card, Team.Blue, 0.3f);
            // Except leaves the called names that the film lacks; clips beyond those listed are
            // allowed.
            Assert.Empty(called.Clips.Split(' ').Except(film.Clips.Keys));
            Assert.All(film.Clips.Values.SelectMany(clip => clip.Frames), frame => Assert.InRange(frame, 0, film.Regions.Count - 1));
        });
    }

    [Fact]
    public void LargeHeroesWalkSideways()
    {
        var clips = new PictureStore(_folder).Stage("Brona", Team.Red, 0.3f).Clips;
        // Idle is a single frame, while running needs eight different ones; Distinct keeps
        // repeated frames from filling the count.
        Assert.Equal((1, 8), (clips["Side_Idle"].Frames.Length, clips["Side_Run"].Frames.Distinct().Count()));
    }

    [Fact]
    public void EverythingThatFliesOrBurstsCanBeSeenAndTakesNoSide()
    {
        var atlas = Repertoire.Shoot(0.4f);
        // Dye that is zero throughout is what makes an atlas the same for both teams.
        Assert.All(atlas.Pages, page => Assert.False(page.Dye.AsSpan().ContainsAnyExcept((byte)0)));
        foreach (var (name, clip) in atlas.Clips)
            Assert.True(clip.Frames.All(frame => Seen(atlas, atlas.Regions[frame])), name);
    }

    private static bool Seen(Atlas atlas, Region region)
    {
        var page = atlas.Pages[region.Page];
        return Enumerable.Range(0, region.Height).Any(line => page.Pixels.AsSpan(((region.Y + line) * page.Width + region.X) * 4, region.Width * 4).ContainsAnyExcept((byte)0));
    }
}
