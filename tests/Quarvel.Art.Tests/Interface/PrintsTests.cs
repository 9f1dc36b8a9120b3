/*
 * Checks that Prints.Draw finds a picture for the paths it is asked for, gives none for unknown
 * ones, and doesn't depend on the culture of the thread. Nothing is shared between the tests but
 * the culture, which one of them changes for a moment.
 */
using System.Globalization;
using Quarvel.Art.Figures;
using Quarvel.Art.Interface;

namespace Quarvel.Art.Tests.Interface;

public class PrintsTests
{
    /// <summary>
    /// A path counts as painted only if a picture comes back and has a byte above zero; null and a
    /// blank picture both count as false.
    /// </summary>
    [Theory]
    [InlineData("GUI/Resource-Square-Avatar/Gold", true)]
    [InlineData("GUI/CardPackPNG/PackPNG_14", true)]
    [InlineData("GUI/CardPackPNG/PackPNG_99", false)]
    [InlineData("GUI/PackReward/GiantPack", true)]
    [InlineData("GUI/ArenaBadges/badge_arena_10", true)]
    [InlineData("GUI/CountryFlags/fr", true)]
    [InlineData("GUI/CountryFlags/xx", false)]
    [InlineData("GUI/GamePlay/castle hp yellow", true)]
    [InlineData("GUI/RoadmapVer2/arena3/ground", true)]
    [InlineData("Troops/Castle/LongCastle/CastleVisual_Enemy_Destroyed", true)]
    [InlineData("Troops/Castle/Classic/CastleShadow", true)]
    [InlineData("Troops/Castle/Moon/CastleVisual_Ally_Normal", false)]
    [InlineData("GUI/LobbyBackground/Arena10", true)]
    [InlineData("GUI/LobbyBackground/Arena99", false)]
    [InlineData("GUI/Sights/view_0", true)]
    [InlineData("GUI/Leaders/1007_5", true)]
    [InlineData("GUI/Kit/Way_Left_Sewn", true)]
    [InlineData("nowhere", false)]
    public void PathsLeadToTheirPictures(string path, bool painted) => Assert.Equal(painted, Prints.Draw(path, 0.2f)?.Pixels.Any(value => value > 0) ?? false);

    /// Where people write 0,4.
    [Fact]
    public void PicturesAreTheSameInEveryLanguage()
    {
        var usual = Prints.Draw("GUI/CountryFlags/jp", 1)!.Pixels;
        // InvariantCulture itself is read-only, so its separators can be changed only on a clone.
        var (spoken, spanish) = (CultureInfo.CurrentCulture, (CultureInfo)CultureInfo.InvariantCulture.Clone());
        (spanish.NumberFormat.NumberDecimalSeparator, spanish.NumberFormat.NumberGroupSeparator) = (",", ".");
        // The usual picture is drawn before this switch, and the finally block restores the
        // culture even when the comparison fails, so later tests on this thread aren't affected.
        CultureInfo.CurrentCulture = spanish;
        try { Assert.Equal(usual, Prints.Draw("GUI/CountryFlags/jp", 1)!.Pixels); }
        finally { CultureInfo.CurrentCulture = spoken; }
    }

    [Fact]
    public void EveryCardHasItsPortrait() => Parallel.ForEach(Roster.All, card => Assert.NotNull(Prints.Draw($"GUI/Troop-Rectangle-Avatar/card_{card.Id}", 0.3f)));
}
