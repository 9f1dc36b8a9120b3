using System.Text.RegularExpressions;
using Quarvel.Engine;
using Quarvel.Simulation;

namespace Quarvel.Client.Tests;

public partial class TextTests
{
    [Theory]
    [InlineData("pt-PT", LANGUAGE_KEY.PTBR, "br")]
    [InlineData("de-DE", LANGUAGE_KEY.EN, "de")]
    [InlineData("vi-VN", LANGUAGE_KEY.VI, "vn")]
    [InlineData("xx", LANGUAGE_KEY.EN, "us")]
    public void The_first_start_speaks_the_devices_language(string locale, LANGUAGE_KEY language, string region)
    {
        using var run = new GameRun(() => DeviceLanguage.Current = DeviceLanguage.Of(locale));

        Assert.Equal((int)language, run.Game.ReadWriteDataSetting.GetCurrentLanguageSetting());
        Assert.Equal(region, run.Game.ReadWriteDataSetting.GetRegionSetting());
    }

    [Theory]
    [InlineData(77)]
    [InlineData(-5)]
    [InlineData(int.MaxValue)]
    public void A_stored_language_that_does_not_exist_gives_way_to_the_devices(int stored)
    {
        using var run = new GameRun(() =>
        {
            DeviceLanguage.Current = DeviceLanguage.Of("vi-VN");
            Preferences.SetInt(ReadWriteDataSetting.LANGUAGE_SETTING, stored);
            Preferences.SetString(ReadWriteDataSetting.REGION_SETTING, "../..");
        });

        Assert.Empty(run.Errors);
        Assert.Equal((int)LANGUAGE_KEY.VI, run.Game.ReadWriteDataSetting.GetCurrentLanguageSetting());
        Assert.Equal("vn", run.Game.ReadWriteDataSetting.GetRegionSetting());
    }

    [Fact]
    public void Texts_follow_the_language_at_once()
    {
        using var run = new GameRun();
        run.Game.ReadWriteDataSetting.SetLanguageSetting((int)LANGUAGE_KEY.FR);

        Assert.Equal("Annuler", run.Config.GetLocalization("TITLE_Cancel", ""));
        Assert.Equal("", run.Config.GetLocalization("  ", "default"));
        Assert.Equal("default", run.Config.GetLocalization("title_cancel", "default"));

        var row = Array.Find(texts, row => row.Key == "LETTER_WELCOME_BACK")!;
        foreach (var language in Enum.GetValues<LANGUAGE_KEY>())
        {
            run.Game.ReadWriteDataSetting.SetLanguageSetting((int)language);
            Assert.Equal(In(row, language), run.Config.GetLocalization(row.Key, ""));
        }
    }

    [Theory]
    [InlineData(LANGUAGE_KEY.EN, "12,609.5")]
    [InlineData(LANGUAGE_KEY.ESES, "12.609,5")]
    [InlineData(LANGUAGE_KEY.FR, "12\u00A0609,5")]
    public void Numbers_are_written_as_people_write_them(LANGUAGE_KEY language, string expected)
    {
        using var run = new GameRun();
        run.Game.ReadWriteDataSetting.SetLanguageSetting((int)language);

        Assert.Equal(expected, $"{12609.5:N1}");
    }

    [Fact]
    public void Every_language_fills_in_the_same_places()
    {
        var wrong =
            from row in texts
            from language in Enum.GetValues<LANGUAGE_KEY>()
            where !Places(In(row, language)).SetEquals(Places(row.EN))
            select $"{row.Key}, {language}";
        Assert.Empty(wrong);

        static HashSet<string> Places(string text) => [.. Place().Matches(text).Select(match => match.Value)];
    }

    private static readonly LocalizationConfigData[] texts = new GameSheets().Get<LocalizationConfig>().dataArray;

    private static string In(LocalizationConfigData row, LANGUAGE_KEY language) => (string)typeof(LocalizationConfigData).GetProperty(language.ToString())!.GetValue(row)!;

    [GeneratedRegex(@"\{\d+\}|<[^>]+>")]
    private static partial Regex Place();
}
