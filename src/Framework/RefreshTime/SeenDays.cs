namespace Brightloom.Framework.RefreshTime;

/// <summary>
/// Tells a daily feature how many game days have begun since it last asked, by the calendar and not by the numbers of
/// <see cref="IRefreshTime.CurrentDay"/>, which leap at the turn of a year.
/// </summary>
public sealed class SeenDays(IRefreshTime refreshTime)
{
    /// <summary>
    /// A clock that was set back by less may be wrong now: the days that were counted are not counted again. After more it
    /// was wrong before, and nobody shall wait for the day that it showed.
    /// </summary>
    private const int MostDaysAhead = 7;

    /// <summary>The last day that was counted. Keep it in the save.</summary>
    public int Last { get; set; }

    /// <summary>
    /// How many days are new, today included. Below zero when the clock had been ahead: the count goes on from today, as if
    /// today had been counted.
    /// </summary>
    public int Count()
    {
        int days = ToDate(refreshTime.CurrentDay).DayNumber - ToDate(Last).DayNumber;
        if (days is <= 0 and >= -MostDaysAhead)
        {
            return 0;
        }

        Last = refreshTime.CurrentDay;
        return days;
    }

    private static DateOnly ToDate(int day) => new DateOnly(Math.Clamp(day / 1000, 1, 9998), 1, 1).AddDays(Math.Max(day % 1000, 1) - 1);
}
