using System.Globalization;

namespace Quarvel.Client.App;

/// The battle's clock, and how times are stored and shown.
public static partial class GameTime
{
    public const int FramesPerSecond = 5;

    private const string StampFormat = "d/M/yyyy HH:mm:ss";
    private static readonly int[] ShortBattle = [12, 24, 30, 36];

    public static float GetCurrentTimeSecondByFrameID(int frameID) => (frameID + 1f) / FramesPerSecond;

    public static int GetTotalTimeSecond() => GetPhaseTimeline()[3];

    /// When the middle game, the late game, the burndown and the end begin.
    public static int[] GetPhaseTimeline()
    {
        if (TestConfig.Instance.BurningSimulate) return [.. ShortBattle];
        var config = GameSingleton.Instance.GameConfigManager;
        var starts = config.GetGamephaseStartTime();
        return [starts[1], starts[2], config.GetBurndownTime(), starts[3]];
    }

    public static GamePhases GetCurrentGamePhase(int frameID) => GetCurrentGamePhase(GetCurrentTimeSecondByFrameID(frameID));

    public static GamePhases GetCurrentGamePhase(float currentTimeBySecond)
    {
        var phase = (GamePhases)GetPhaseTimeline().Count(start => currentTimeBySecond >= start);
        // The views look mana profiles up by the stored phase, and the late game's is the last one.
        if (phase <= GamePhases.LateGame) GameSingleton.Instance.CurrentGamePhase = (int)phase;
        return phase;
    }

    public static string GetTimeString(float timeSecond, TimeFormat format)
    {
        var time = TimeSpan.FromMilliseconds(Math.Round(timeSecond * 1000.0));
        var (days, hours, minutes, seconds) = (time.Days, time.Hours, time.Minutes, time.Seconds);
        return format switch
        {
            TimeFormat.MinuteAndSecond => $"{minutes:D2}:{seconds:D2}",
            TimeFormat.JustSecond => $"{(int)time.TotalSeconds}s",
            TimeFormat.HourAndMinute => $"{hours}h {minutes}m",
            TimeFormat.Auto => Shortest(hours, minutes, seconds),
            TimeFormat.HourMinuteSecond => $"{hours}h {minutes}m {seconds}s",
            TimeFormat.DayHourMinutes => $"{days}d {hours}h {minutes}m",
            TimeFormat.DayAndHour => $"{days}d {hours}h",
            TimeFormat.DayHourMinuteSecond => $"{days}d {hours}h {minutes}m {seconds}s",
            _ => "",
        };
    }

    /// The present local time as the game stores it.
    public static string Stamp() => Now.ToString(StampFormat, CultureInfo.InvariantCulture);

    /// Seconds from a stamp to now, whole days included; 0 without a stamp.
    public static int GetSecondSubtract(string? timeTrack) =>
        string.IsNullOrEmpty(timeTrack) ? 0 : (int)(Now - DateTime.ParseExact(timeTrack, StampFormat, CultureInfo.InvariantCulture)).TotalSeconds;

    public static DateTime UnixTimeStampToDateTime(double unixTimeStamp) => DateTime.UnixEpoch.AddSeconds(unixTimeStamp).ToLocalTime();

    private static string Shortest(int hours, int minutes, int seconds) => (hours, minutes, seconds) switch
    {
        ( > 0, > 0, _) => $"{hours}h {minutes}m",
        ( > 0, _, _) => $"{hours}h",
        ( < 0, _, _) => "",
        (_, > 0, > 0) => $"{minutes}m {seconds}s",
        (_, > 0, _) => $"{minutes}m",
        (_, _, > 0) => $"{seconds}s",
        _ => "0",
    };
}
