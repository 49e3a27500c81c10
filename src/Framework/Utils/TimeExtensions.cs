namespace Brightloom.Framework.Utils;

/// <summary>Dates as whole seconds since 1970, as saves and notifications keep them.</summary>
public static class TimeExtensions
{
    public static readonly DateTime BaseDateTime = DateTime.UnixEpoch;

    /// <summary>Dates that an int can't reach, from 2038 on, give the last one that it can.</summary>
    public static int UnixTime(this DateTime date) =>
        (int)Math.Clamp((date.ToUniversalTime() - BaseDateTime).TotalSeconds, int.MinValue, int.MaxValue);

    public static DateTime FromUnixTime(this int seconds) => BaseDateTime.AddSeconds(seconds);
}
