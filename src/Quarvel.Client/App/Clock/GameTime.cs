using System.Globalization;

namespace Quarvel.Client.App;

/// The battle's clock, and how times are stored and shown.
public static partial class GameTime
{
    public const int FramesPerSecond = BattleConfigs.SERVER_FPS;

    private const string StampFormat = "d/M/yyyy HH:mm:ss";
    private static readonly int[] ShortBattle = [12, 24, 30, 36];

    public static float GetCurrentTimeSecondByFrameID(int frameID) => (frameID + 1f) / FramesPerSecond;

    public static int GetTotalTimeSecond() => GetPhaseTimeline()[3];

    /// When the middle game, the late game, the burndown and the end begin.
    public static int[] GetPhaseTimeline()
    {
        // A server's battle lasts as long as the server says.
        if (TestConfig.Instance.BurningSimulate && (!BattleSetup.IsRunning || BattleSetup.Now.IsOffline)) return [.. ShortBattle];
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

    /// In the player's language.
    public static string GetTimeString(float timeSecond, TimeFormat format) => GetTimeString(TimeSpan.FromMilliseconds(Math.Round(timeSecond * 1000.0)), format);

    /// How long something still lasts: days and hours, hours and minutes, or minutes.
    public static string GetTimeLeft(TimeSpan left) => left switch
    {
        { Days: > 0 } => GetTimeString(left, TimeFormat.DayAndHour),
        { Hours: > 0 } => GetTimeString(left, TimeFormat.HourAndMinute),
        _ => Minutes(Math.Max(left.Minutes, 0)),
    };

    /// A host's "10 min", "2 h" or "1 d". Whatever else he says stays as he wrote it.
    public static string Translate(string duration)
    {
        var unit = duration.TrimStart([.. "0123456789 "]);
        if (!int.TryParse(duration[..^unit.Length], out var count)) return duration;
        return unit switch { "min" => Minutes(count), "h" => Hours(count), "d" => Days(count), _ => duration };
    }

    private static string GetTimeString(TimeSpan time, TimeFormat format) => format switch
    {
        TimeFormat.MinuteAndSecond => $"{time.Minutes:D2}:{time.Seconds:D2}",
        TimeFormat.JustSecond => Seconds((int)time.TotalSeconds),
        TimeFormat.HourAndMinute => $"{Hours(time.Hours)} {Minutes(time.Minutes)}",
        TimeFormat.Auto => Shortest(time),
        TimeFormat.HourMinuteSecond => $"{Hours(time.Hours)} {Minutes(time.Minutes)} {Seconds(time.Seconds)}",
        TimeFormat.DayHourMinutes => $"{Days(time.Days)} {Hours(time.Hours)} {Minutes(time.Minutes)}",
        TimeFormat.DayAndHour => $"{Days(time.Days)} {Hours(time.Hours)}",
        TimeFormat.DayHourMinuteSecond => $"{Days(time.Days)} {Hours(time.Hours)} {Minutes(time.Minutes)} {Seconds(time.Seconds)}",
        _ => "",
    };

    /// The present moment as the game stores it, in UTC: local clocks leap twice a year.
    public static string Stamp(int secondsAgo = 0) => DeviceUtc.AddSeconds(-secondsAgo).ToString(StampFormat, CultureInfo.InvariantCulture);

    /// Seconds from a stamp to now, whole days included; 0 without a stamp.
    public static int GetSecondSubtract(string? timeTrack) =>
        string.IsNullOrEmpty(timeTrack) ? 0 : (int)(DeviceUtc - DateTime.ParseExact(timeTrack, StampFormat, CultureInfo.InvariantCulture)).TotalSeconds;

    public static DateTime UnixTimeStampToDateTime(double unixTimeStamp) => DateTime.UnixEpoch.AddSeconds(unixTimeStamp).ToLocalTime();

    private static string Shortest(TimeSpan time) => (time.Hours, time.Minutes, time.Seconds) switch
    {
        ( > 0, _, _) when time.Days > 0 => GetTimeString(time, TimeFormat.DayAndHour),
        _ when time.Days > 0 => Days(time.Days),
        (var hours and > 0, var minutes and > 0, _) => $"{Hours(hours)} {Minutes(minutes)}",
        (var hours and > 0, _, _) => Hours(hours),
        ( < 0, _, _) => "",
        (_, var minutes and > 0, var seconds and > 0) => $"{Minutes(minutes)} {Seconds(seconds)}",
        (_, var minutes and > 0, _) => Minutes(minutes),
        (_, _, var seconds and > 0) => Seconds(seconds),
        _ => "0",
    };

    private static string Days(int days) => Text("TIME_DAYS", days);
    private static string Hours(int hours) => Text("TIME_HOURS", hours);
    private static string Minutes(int minutes) => Text("TIME_MINUTES", minutes);
    private static string Seconds(int seconds) => Text("TIME_SECONDS", seconds);
    private static string Text(string key, int count) => GameSingleton.Instance.GameConfigManager.GetText(key, count);
}
