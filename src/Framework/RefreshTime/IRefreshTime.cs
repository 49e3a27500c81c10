namespace Brightloom.Framework.RefreshTime;

/// <summary>The game's day, which changes for every player at the same hour. Daily features keep the last day they saw.</summary>
public interface IRefreshTime
{
    /// <summary>The year times 1000 plus the day of the year: 2026001 is the first day of 2026.</summary>
    int CurrentDay { get; }

    TimeSpan TimeTillRefresh { get; }

    /// <summary>When the current day began, in UTC.</summary>
    DateTime LastRefreshTime { get; }

    /// <summary>From now on the actions of <see cref="IRefreshTimeScheduler"/> run when a day begins.</summary>
    void Initialize();
}
