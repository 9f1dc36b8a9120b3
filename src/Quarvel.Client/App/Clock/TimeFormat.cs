namespace Quarvel.Client.App;

public enum TimeFormat
{
    MinuteAndSecond,
    JustSecond,
    HourAndMinute,
    Auto,
    HourMinuteSecond,
    DayHourMinutes,
    DayAndHour,
    DayHourMinuteSecond,
}
