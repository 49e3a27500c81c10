/*
 * Writes a length of time as numbers with localized unit letters. The public methods choose the
 * pair of units by how much time is left, and Two and One build the text; smaller units are cut
 * off, not rounded. The units are looked up at the call, so a string that is kept stays in the
 * language of that moment.
 */
using System.Globalization;

namespace Brightloom.Framework.Localization;

/// <summary>What is left on a clock, in two units: "04h 30m".</summary>
public static class TimerTextExtensions
{
    public const string DayKey = "timer.d";
    public const string HourKey = "timer.h";
    public const string MinuteKey = "timer.m";
    public const string SecondKey = "timer.s";

    public static string ToMinutesSecondsString(this TimeSpan time) =>
        time == TimeSpan.Zero ? Nothing() : MinutesAndSeconds(time);

    /// <summary>
    /// 59 min 59 s still shows seconds; 1 h 0 min 59 s gives 01 and 00, in hours and minutes.
    /// </summary>
    public static string ToHoursMinutesSecondsString(this TimeSpan time) =>
        time == TimeSpan.Zero ? Nothing()
        : time.TotalHours < 1 ? MinutesAndSeconds(time)
        : HoursAndMinutes(time);

    /// <summary>A time that is over counts as none left.</summary>
    public static string ToDaysHoursMinutesSecondsString(this TimeSpan time) =>
        time <= TimeSpan.Zero ? Nothing()
        : time.TotalHours < 1 ? MinutesAndSeconds(time)
        : time.TotalDays < 1 ? HoursAndMinutes(time)
        : Two(time.Days, DayKey, time.Hours, HourKey);

    public static string ToHours(this TimeSpan time) => One(time.Hours, HourKey);

    /// <summary>
    /// A single digit, unlike the two zero pairs that half a second gives.
    /// </summary>
    private static string Nothing() => "0" + Localize.Key(SecondKey);

    private static string MinutesAndSeconds(TimeSpan time) => Two(time.Minutes, MinuteKey, time.Seconds, SecondKey);

    private static string HoursAndMinutes(TimeSpan time) => Two(time.Hours, HourKey, time.Minutes, MinuteKey);

    private static string Two(int first, string firstKey, int second, string secondKey) => $"{One(first, firstKey)} {One(second, secondKey)}";

    /// <summary>
    /// Pads to two digits, so 5 becomes 05, but 120 days stay 120.
    /// </summary>
    private static string One(int number, string key) => number.ToString("00", CultureInfo.InvariantCulture) + Localize.Key(key);
}
