/*
 * Pins down how GameTime writes durations, measures the age of a time stamp and finds the phase of
 * a battle. Each test opens a GameRun first, and the tests of language and phase also change or
 * read the state of that run.
 */
using System.Globalization;

namespace Quarvel.Client.Tests;

public class GameTimeTests
{
    /// <summary>
    /// MinuteAndSecond drops whole hours: 3725 is 1 h 2 min 5 s and reads 02:05. JustSecond rounds
    /// 59.9999 up without carrying into a minute. Auto shows at most two neighbouring units, so the
    /// 5 minutes in 86700 vanish beside the day.
    /// </summary>
    [Theory]
    [InlineData(3725, TimeFormat.MinuteAndSecond, "02:05")]
    [InlineData(3725, TimeFormat.HourMinuteSecond, "1h 2m 5s")]
    [InlineData(90061, TimeFormat.DayHourMinuteSecond, "1d 1h 1m 1s")]
    [InlineData(59.9999f, TimeFormat.JustSecond, "60s")]
    [InlineData(0, TimeFormat.Auto, "0")]
    [InlineData(45, TimeFormat.Auto, "45s")]
    [InlineData(60, TimeFormat.Auto, "1m")]
    [InlineData(61, TimeFormat.Auto, "1m 1s")]
    [InlineData(3600, TimeFormat.Auto, "1h")]
    [InlineData(86700, TimeFormat.Auto, "1d")]
    [InlineData(93600, TimeFormat.Auto, "1d 2h")]
    public void Durations_read_as_players_expect(float seconds, TimeFormat format, string text)
    {
        using var run = new GameRun();
        Assert.Equal(text, GameTime.GetTimeString(seconds, format));
    }

    /// <summary>
    /// Time that has already run out reads as zero minutes, not as a negative.
    /// </summary>
    [Theory]
    [InlineData(LANGUAGE_KEY.EN, 6 * 24 + 22, "6d 22h")]
    [InlineData(LANGUAGE_KEY.RU, 6 * 24 + 22, "6д 22ч")]
    [InlineData(LANGUAGE_KEY.JP, 3.5, "3時間 30分")]
    [InlineData(LANGUAGE_KEY.FR, 0.25, "15min")]
    [InlineData(LANGUAGE_KEY.EN, -1, "0m")]
    public void What_is_left_reads_in_the_players_language(LANGUAGE_KEY language, double hours, string text)
    {
        using var run = new GameRun();
        run.Game.ReadWriteDataSetting.SetLanguageSetting((int)language);
        Assert.Equal(text, GameTime.GetTimeLeft(TimeSpan.FromHours(hours)));
    }

    [Fact]
    public void A_stamp_of_yesterday_is_more_than_a_day_old()
    {
        var stamp = DateTime.UtcNow.AddHours(-25).ToString("d/M/yyyy HH:mm:ss", CultureInfo.InvariantCulture);
        // 25 hours are 90000 seconds; two more are allowed for the time the test itself takes.
        Assert.InRange(GameTime.GetSecondSubtract(stamp), 90000, 90002);
        Assert.Equal(0, GameTime.GetSecondSubtract(""));
    }

    [Fact]
    public void The_phase_that_views_read_stays_at_the_late_game()
    {
        using var run = new GameRun();
        TestConfig.Instance.BurningSimulate = true;

        // A phase begins exactly at its bound: 11.9 is still early, 12 is already the middle.
        Assert.Equal([GamePhases.EarlyGame, GamePhases.MidGame, GamePhases.LateGame, GamePhases.Burndown, GamePhases.EndGame],
            new[] { 11.9f, 12, 24, 30, 36 }.Select(GameTime.GetCurrentGamePhase));
        // Must come after the comparison above, which makes the calls as it runs through the lazy
        // Select; the last of them returned EndGame.
        Assert.Equal((int)GamePhases.LateGame, run.Game.CurrentGamePhase);
    }
}
