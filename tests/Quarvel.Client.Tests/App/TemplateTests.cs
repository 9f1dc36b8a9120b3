using Quarvel.Art.Film;
using Quarvel.Engine;

namespace Quarvel.Client.Tests;

public class TemplateTests
{
    /// One of each family.
    private static readonly string[] Members =
    [
        "Prefabs/IconOffer/IconOffer_offer_kit", "Prefabs/ArenaIcons/Arena7", "Prefabs/Popups/CasualMode/FogOfWarMode", "Prefabs/CharacterPrefabs/1007Prefab", "Prefabs/FX/DustOnGround", "Prefabs/FX/BurnMarkType1", "Prefabs/FX/HeroDeployCastle", "Prefabs/FX/MapDeco/Fx_1", "Prefabs/FX/SkillRangePreview_500",
        "Prefabs/Hits/Hit", "Prefabs/Maps/Classic/map_1", "Prefabs/Missiles/Arrow", "Prefabs/Test/HealthBar_Ally",
        "TutorialGeneral/Prefabs/Step 20", "TutorialV1/Prefabs/Step 3", "TutorialV4/Prefabs/Step 31", "TutorialV5/Prefabs/Step 3",
    ];

    [Fact]
    public void EveryTemplateFindsItsPicturesAndItsTextsInEveryLanguage()
    {
        using var run = new GameRun(() => GamePictures.Register(new PictureStore(Path.Combine(AppContext.BaseDirectory, "pictures"))));
        // Other tests leave templates of their own.
        var paths = Templates.Paths.Where(path => !path.StartsWith("Test/")).ToArray();
        var families = paths.Where(path => path.EndsWith('*')).Select(path => path.TrimEnd('*')).ToArray();
        Assert.DoesNotContain(families, start => !Members.Any(member => member.StartsWith(start)));
        run.Errors.Clear();
        foreach (var path in paths.Where(path => !path.EndsWith('*')).Concat(Members))
        {
            if (Templates.Build(path) is not { } thing)
            {
                run.Errors.Add($"Nothing is built for {path}.");
                continue;
            }
            foreach (var language in Enum.GetValues<LANGUAGE_KEY>())
            {
                run.Game.ReadWriteDataSetting.SetLanguageSetting((int)language);
                foreach (var text in thing.GetAllInChildren<GameLocalizedContentSetter>(true).Where(text => text.KEY != ""))
                {
                    text.SetText();
                    if (text.Get<Label>() is { Text: "" }) run.Errors.Add($"{path} is silent about {text.KEY} in {language}.");
                }
            }
        }
        Assert.Empty(run.Errors.Distinct());
    }
}
