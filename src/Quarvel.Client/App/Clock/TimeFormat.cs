namespace Quarvel.Client;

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
